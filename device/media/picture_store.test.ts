import { createPictureStore } from './picture_store';

const DAY = 86_400_000;
let now = Date.now();
jest.spyOn(Date, 'now').mockImplementation(() => now);

/** A simple phone. The content of its files is the address from which they were downloaded. */
function phone() {
  const folder = new Map<string, string>();
  let index: Parameters<Parameters<typeof createPictureStore>[1]['index']['write']>[0] | undefined;
  const server = { downloads: [] as string[], running: 0, most: 0, answers: true };
  const services = {
    files: {
      exists: async (_: string, name: string) => folder.has(name),
      address: async (_: string, name: string) => `file:///${folder.get(name)}`,
      remove: async (_: string, name: string) => void folder.delete(name),
      download: async (url: string, _: string, name: string) => {
        server.downloads.push(url);
        server.most = Math.max(server.most, ++server.running);
        await new Promise((done) => setTimeout(done, 1));
        server.running--;
        if (server.answers) folder.set(name, url);
        return server.answers;
      },
    },
    index: {
      read: () => structuredClone(index),
      write: (pictures: typeof index) => {
        index = structuredClone(pictures);
      },
    },
  };
  return { folder, server, start: () => createPictureStore('libUlvCachedImageData', services).find };
}

test('a picture is downloaded only once, also after a restart', async () => {
  const { server, start } = phone();
  const picture = start();
  expect(await Promise.all([picture('a.png'), picture('a.png')])).toEqual(['file:///a.png', 'file:///a.png']);
  await picture('a.png');
  await start()('a.png');
  expect(server.downloads).toEqual(['a.png']);
});

test('after seven days a picture is downloaded again; if that fails, the old file is used', async () => {
  const { folder, server, start } = phone();
  const picture = start();
  await picture('a.png');
  now += 8 * DAY;
  server.answers = false;
  expect(await picture('a.png')).toBe('file:///a.png');
  server.answers = true;
  await picture('a.png');
  await picture('a.png');
  expect(server.downloads).toHaveLength(3);
  expect(folder.size).toBe(1);
});

test('a failed download is tried again at the next request', async () => {
  const { server, start } = phone();
  const picture = start();
  server.answers = false;
  await expect(picture('a.png')).rejects.toThrow();
  server.answers = true;
  expect(await picture('a.png')).toBe('file:///a.png');
});

test('the store keeps the 200 latest pictures, for 30 days, and downloads ten at a time', async () => {
  const { folder, server, start } = phone();
  const picture = start();
  await picture('first.png');
  now += 1;
  await Promise.all(Array.from({ length: 199 }, (_, index) => picture(`${index}.png`)));
  expect(server.most).toBe(10);
  now += 1;
  await picture('first.png');
  await picture('one more.png');
  expect(folder.size).toBe(200);
  expect([...folder.values()]).toContain('first.png');
  now += 31 * DAY;
  await picture('late.png');
  expect([...folder.values()]).toEqual(['late.png']);
});
