/** Phones carry the fonts within the app. */
export const iconFonts: Promise<unknown> = Promise.resolve();
