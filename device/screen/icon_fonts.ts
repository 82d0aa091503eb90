/** On phones the fonts are part of the app. */
export const iconFonts: Promise<unknown> = Promise.resolve();
