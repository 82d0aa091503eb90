/** Whether what others wrote names something on the web. Anything else counts as no address at all. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

/** Whether a web view can show what an address names. */
export const isPageAddress = (address: string): boolean => /^(https?|about|blob|data):/i.test(address);

/** Somebody to call or write to, or a place on the map. Any web page may open these in other apps by itself. */
export const isContact = (address: string): boolean => /^(tel|mailto|sms|geo):/i.test(address);
