import { splitGraphemes } from 'unicode-segmenter/grapheme';

/** The start of a text, at most `length` code units long. It never cuts an emoji in half, and has at least one character. */
export function firstCharacters(text: string, length: number): string {
  if (text.length <= length) return text;
  let fitting = '';
  for (const character of splitGraphemes(text)) {
    if (fitting && fitting.length + character.length > length) break;
    fitting += character;
  }
  return fitting;
}

/** Lets an e-mail address that is too long for one line continue after its @, and not inside a word. */
export const breakable = (address: string | null): string | undefined => address?.replace('@', '@\u200B');

/** The name of an item inside a sentence or label: “江边灯会”. A long one is cut after 20 characters. */
export function quoted(name: string): string {
  const shown = firstCharacters(name, 20);
  return `“${shown === name ? name : `${shown}…`}”`;
}
