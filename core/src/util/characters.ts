import { splitGraphemes } from 'unicode-segmenter/grapheme';

/** The first visible characters of a text, as many as fit into `length` and at least one: none is cut in half. */
export function firstCharacters(text: string, length: number): string {
  if (text.length <= length) return text;
  let fitting = '';
  for (const character of splitGraphemes(text)) {
    if (fitting && fitting.length + character.length > length) break;
    fitting += character;
  }
  return fitting;
}
