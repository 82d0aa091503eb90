import { AiProcess } from './detail_models';

test.each([
  '',
  '{"terrorism":null,"porn":null,"political":null,"promotion":{"words":["加微信"],"images":null,"videos":null},"disgusting":null,"other":null,"correct":null}',
])('the result of an automatic check is written as it was sent: %s', (message) => {
  const sent = { status: 2, message };
  expect(AiProcess.fromJson(sent).toJson()).toEqual(sent);
});
