import { Global } from '~/core/src/configuration/global';
import { Account } from '~/core/src/models/user/account';
import { done, unanswered } from '~/core/src/networking/base_api';
import { useOverlay } from '~/core/src/router/overlay';
import { notYet, sendChange } from './send_change';

test.each([
  ['taken', done, 'a', '发布成功'],
  ['refused, or not sent at all', unanswered, 'a', '发布失败'],
  ['not answered', notYet, 'a', '没有收到回应，可能已经成功'],
  ['taken after the sign-out', done, 'b', undefined],
])('a change that is %s', async (_, reply, nextToken, said) => {
  useOverlay.setState({ snackBar: undefined });
  Global.account = new Account({ authorization: 'a' });
  const send = async () => {
    Global.account = new Account({ authorization: nextToken });
    return reply;
  };
  await sendChange({ name: '江边灯会', send, tell: ({ ok }) => (ok ? '发布成功' : '发布失败') });
  expect(useOverlay.getState().snackBar?.text).toBe(said);
});
