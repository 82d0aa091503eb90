/** Whether what others wrote names something on the web. Anything else counts as no address at all. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^https?:\/\//i.test(address);
