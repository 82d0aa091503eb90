/** The lists behind the tabs of the home page. The page of an item gets the one that has opened it as `source`. */
export const Source = { waiting: 1, processed: 2, copied: 3 } as const;
