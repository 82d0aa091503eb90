/** Browsers have their own cache. And they show pictures from servers whose files no script may read (CORS). */
export const UlvImageCacheManager = {
  known: (url: string): string | undefined => url,
  find: async (url: string): Promise<string> => url,
};
