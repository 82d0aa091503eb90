/** A browser keeps pictures by itself, and shows those of servers that no script may read. */
export const UlvImageCacheManager = {
  known: (url: string): string | undefined => url,
  find: async (url: string): Promise<string> => url,
};
