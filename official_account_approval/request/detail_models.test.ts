import { AiProcess } from './detail_models';

test.each([
  '',
  '{"terrorism":null,"porn":null,"political":null,"promotion":{"words":["加微信"],"images":null,"videos":null},"disgusting":null,"other":null,"correct":null}',
])('what an automatic check says is written as it came: %s', (message) => {
  const sent = { status: 2, message };
  expect(AiProcess.fromJson(sent).toJson()).toEqual(sent);
});
