import { readCheck } from './check_result';

const failed = (msg?: object) => readCheck(JSON.stringify({ succ: false, msg }));

test('words and pictures that were found several times show once, films each time', () => {
  const image = { catalog: 'image', url: 'a' };
  const video = { catalog: 'video', url: 'v' };
  const { findings } = failed({
    payload: [image, { catalog: 'text', result: { other: ['x', 'y'] } }, video, video],
    title: { catalog: 'text', result: { porn: ['y'] } },
    style: [image, { catalog: 'hologram', url: 'h' }],
  });
  expect(findings).toEqual({ words: ['y', 'x'], images: ['a'], videos: ['v', 'v'], audios: [] });
});

test.each([
  ['passed', readCheck('{"succ":true,"msg":{"title":{"catalog":"text"}}}'), { failed: false }],
  ['unreadable', readCheck('审核失败'), { failed: false }],
  ['absent', readCheck(null), { failed: false }],
  ['failed without a reason', failed(), { failed: true }],
  ['failed, but without words in the title', failed({ title: { catalog: 'text' } }), { failed: true }],
  ['without a result', readCheck('{}'), { failed: true }],
])('a check that is %s', (_, read, expected) => {
  expect(read).toEqual(expected);
});
