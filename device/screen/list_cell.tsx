/** Only browsers need this: on phones, screen readers read rows in the order of their positions. */
export const ListCell = undefined;
