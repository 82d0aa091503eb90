import { HttpClient, HttpError } from './http_client';

test('a reply whose body never ends is no reply', async () => {
  const endless = { status: 200, text: () => new Promise(() => undefined) };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(endless as Response);
  const sent = new HttpClient(20).send({ method: 'GET', url: 'https://news.test/', headers: {} });
  await expect(sent).rejects.toEqual(new HttpError());
});
