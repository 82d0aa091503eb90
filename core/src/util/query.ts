/** Letters, digits and - . _ ~ stay, a space becomes a plus sign, all else percent escapes; half an emoji is no text. */
export const encodeQuery = (text: string): string =>
  encodeURIComponent(text.replace(/[\uD800-\uDFFF]/gu, '\uFFFD'))
    .replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`)
    .replace(/%20/g, '+');

export const decodeQuery = (text: string): string => decodeURIComponent(text.replace(/\+/g, ' '));

/** The texts behind a path's first "?". Of a name that stands twice the first counts. */
export function readQuery(address: string): Record<string, string> {
  const pairs = [...(address.split('?')[1] ?? '').matchAll(/([^&=]+)=?([^&]*)/g)];
  return Object.fromEntries(pairs.reverse().map(([, name = '', text = '']) => [decodeQuery(name), decodeQuery(text)]));
}
