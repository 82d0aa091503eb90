type Entry = { text: string; stored: number };

const NAME = 'replies';
const STORED = 'x-stored';
const addressOf = (key: string) => `/${NAME}/${encodeURIComponent(key)}`;

/** Replies of the platform, kept by key in the browser's own cache. */
export function createReplyStore(oldest: () => number) {
  return {
    async read(key: string): Promise<Entry | null> {
      const found = await (await caches.open(NAME)).match(addressOf(key));
      const stored = Number(found?.headers.get(STORED));
      return found && stored >= oldest() ? { text: await found.text(), stored } : null;
    },
    async write(key: string, { text, stored }: Entry): Promise<void> {
      const entry = new Response(text, { headers: { [STORED]: String(stored) } });
      await (await caches.open(NAME)).put(addressOf(key), entry);
    },
    async clear(): Promise<void> {
      await caches.delete(NAME);
    },
  };
}
