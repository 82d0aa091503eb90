/** Whether a value from outside the app is an http or https address. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);

/** Whether a web view can open the address. */
export const isPageAddress = (address: string): boolean => /^(https?|about|blob|data):/i.test(address);

/** A phone number, mail address or place. Any web page may open these in other apps without asking the user. */
export const isContact = (address: string): boolean => /^(tel|mailto|sms|geo):/i.test(address);
