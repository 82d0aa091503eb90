/** A browser keeps databases in a place of its own. */
export const cachesFolder: string | undefined = undefined;
