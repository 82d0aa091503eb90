/** Phones read the rows of a list by where they lie. */
export const ListCell = undefined;
