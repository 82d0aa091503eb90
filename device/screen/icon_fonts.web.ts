const files: Record<string, string> = {
  icons_regular: require('~/assets/icons_regular.ttf'),
  icons_solid: require('~/assets/icons_solid.ttf'),
};

/** Resolves when the icon fonts are loaded. */
export const iconFonts: Promise<unknown> = Promise.all(
  Object.entries(files).map(([family, file]) => {
    const font = new FontFace(family, `url(${file})`, { display: 'block' });
    document.fonts.add(font);
    return font.load();
  }),
);
