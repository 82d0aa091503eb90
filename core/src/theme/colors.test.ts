import { darkColors } from './colors';

const channels = (color: string) =>
  [1, 3, 5, 7].map((at) => Number.parseInt(color.slice(at, at + 2) || 'ff', 16) / 255);

/** How bright a colour is over another one. */
function brightness(color: string, ground: string): number {
  const [over, under] = [channels(color), channels(ground)];
  const linear = (part: number) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4);
  const mixed = [0, 1, 2].map((at) =>
    linear((over[at] ?? 0) * (over[3] ?? 1) + (under[at] ?? 0) * (1 - (over[3] ?? 1))),
  );
  return 0.2126 * (mixed[0] ?? 0) + 0.7152 * (mixed[1] ?? 0) + 0.0722 * (mixed[2] ?? 0);
}

const texts = [
  'secondaryVariant',
  'error',
  'icon',
  'dialogText',
  'itemTitleColor',
  'itemSubTitleColor',
  'itemContentColor',
  'itemHintColor',
  'quiet',
  'faint',
] as const;

test.each(texts)('in the dark %s stands out from pages and from cards', (name) => {
  for (const ground of [darkColors.page, darkColors.surface]) {
    const [text, behind] = [brightness(darkColors[name], ground), brightness(ground, ground)];
    expect((text + 0.05) / (behind + 0.05)).toBeGreaterThanOrEqual(4.5);
  }
});
