import { HttpClient, HttpError } from './http_client';

const SECOND = 1000;
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Sends a request. Its reply starts after `after` seconds, and then sends one character per second. */
function send({ after = 0, words = 0, isWhole = true, body = '' }) {
  const open = (answer: ReadableStreamDefaultController<Uint8Array>) => {
    for (let word = 1; word <= words; word++)
      setTimeout(() => answer.enqueue(new TextEncoder().encode('稿')), word * SECOND);
    if (isWhole) setTimeout(() => answer.close(), (words + 1) * SECOND);
  };
  const answer = () => new Response(new ReadableStream({ start: open }));
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_, { signal } = {}) =>
      new Promise((done, fail) => {
        setTimeout(() => done(answer()), after * SECOND);
        signal?.addEventListener('abort', fail);
      }),
  );
  return new HttpClient(15 * SECOND).send({ method: 'POST', url: 'https://news.test/', headers: {}, body });
}

test('a slow reply does not time out while data keeps arriving', async () => {
  const sent = send({ after: 14, words: 60 });
  await jest.advanceTimersByTimeAsync(80 * SECOND);
  expect((await sent).text).toBe('稿'.repeat(60));
});

test('a long text gets more time to be sent', async () => {
  const sent = send({ after: 30, body: '稿'.repeat(100_000) });
  await jest.advanceTimersByTimeAsync(35 * SECOND);
  expect((await sent).status).toBe(200);
});

test.each([
  ['that does not begin', { after: 16 }],
  ['whose body breaks off', { words: 3, isWhole: false }],
])('a reply %s counts as missing', async (_, answer) => {
  const refused = expect(send(answer)).rejects.toEqual(new HttpError());
  await jest.advanceTimersByTimeAsync(20 * SECOND);
  await refused;
});
