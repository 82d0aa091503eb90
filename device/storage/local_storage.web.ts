/** Browsers have `localStorage` already. */
export {};
