/** Browsers have a `localStorage`. */
export {};
