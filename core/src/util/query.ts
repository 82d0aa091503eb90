/** A part of a path. Half an emoji, which is no text, does no harm. */
export const encodeSegment = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/** Letters, digits and - . _ ~ stay, a space becomes a plus sign, all else percent escapes. */
export const encodeQuery = (text: string): string =>
  encodeSegment(text)
    .replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`)
    .replace(/%20/g, '+');

/** What has broken escapes, from outside, stays as it came. */
function decodeQuery(text: string): string {
  try {
    return decodeURIComponent(text.replace(/\+/g, ' '));
  } catch {
    return text;
  }
}

/** The texts behind a path's first "?". Of a name that stands twice the first counts. */
export function readQuery(address: string): Record<string, string> {
  const pairs = [...(address.split('?')[1] ?? '').matchAll(/([^&=]+)=?([^&]*)/g)];
  return Object.fromEntries(pairs.reverse().map(([, name = '', text = '']) => [decodeQuery(name), decodeQuery(text)]));
}
