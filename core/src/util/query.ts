/** Encodes one segment of a path. Half an emoji, for which `encodeURIComponent` throws, becomes a replacement character. */
export const encodeSegment = (text: string): string => encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'));

/** Encodes a value of a query: a space becomes "+", everything but letters, digits and - . _ ~ is percent-encoded. */
export const encodeQuery = (text: string): string =>
  encodeSegment(text)
    .replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`)
    .replace(/%20/g, '+');

/** Returns a text with invalid percent-encoding unchanged. */
function decodeQuery(text: string): string {
  try {
    return decodeURIComponent(text.replace(/\+/g, ' '));
  } catch {
    return text;
  }
}

/** The parameters after the first "?" of a path. If a name occurs twice, the first value is used. */
export function readQuery(address: string): Record<string, string> {
  const pairs = [...(address.split('?')[1] ?? '').matchAll(/([^&=]+)=?([^&]*)/g)];
  return Object.fromEntries(pairs.reverse().map(([, name = '', text = '']) => [decodeQuery(name), decodeQuery(text)]));
}
