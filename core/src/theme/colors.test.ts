import { darkColors, lightColors } from './colors';

const channels = (color: string) =>
  [1, 3, 5, 7].map((at) => Number.parseInt(color.slice(at, at + 2) || 'ff', 16) / 255);

/** The relative luminance of a colour, which may be transparent, on a background. */
function brightness(color: string, ground: string): number {
  const [over, under] = [channels(color), channels(ground)];
  const linear = (part: number) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4);
  const mixed = [0, 1, 2].map((at) =>
    linear((over[at] ?? 0) * (over[3] ?? 1) + (under[at] ?? 0) * (1 - (over[3] ?? 1))),
  );
  return 0.2126 * (mixed[0] ?? 0) + 0.7152 * (mixed[1] ?? 0) + 0.0722 * (mixed[2] ?? 0);
}

function contrast(color: string, ground: string): number {
  const [bright = 0, dark = 0] = [brightness(color, ground), brightness(ground, ground)].sort((a, b) => b - a);
  return (bright + 0.05) / (dark + 0.05);
}

const greys = ['itemTitleColor', 'itemSubTitleColor', 'faint'] as const;

test.each([
  { colors: lightColors, texts: greys },
  { colors: darkColors, texts: [...greys, 'secondaryVariant'] as const },
])('texts have enough contrast on pages and cards (%#)', ({ colors, texts }) => {
  const weak = texts.filter((name) =>
    [colors.page, colors.surface].some((ground) => contrast(colors[name], ground) < 4.5),
  );
  expect(weak).toEqual([]);
});

test.each([lightColors, darkColors])(
  'tones have enough contrast on tags, pages and cards (%#)',
  ({ tones, page, surface }) => {
    const weak = Object.entries(tones).filter(([, { color, backgroundColor }]) =>
      [backgroundColor, page, surface].some((ground) => contrast(color, ground) < 4.5),
    );
    expect(weak).toEqual([]);
  },
);
