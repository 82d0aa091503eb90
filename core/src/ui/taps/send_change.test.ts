import { Global } from '~/core/src/configuration/global';
import { Account } from '~/core/src/models/user/account';
import { done, unanswered } from '~/core/src/networking/base_api';
import { useOverlay } from '~/core/src/router/overlay';
import * as dialogs from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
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

describe('after lost replies, a change that must not be made twice', () => {
  const asked = jest.spyOn(dialogs, 'showSureOrCancelDialog').mockResolvedValue(true);
  const send = jest.fn(async () => notYet);
  const attempt = (once: string, look: () => Promise<typeof done | undefined>) =>
    sendChange({ name: '江边灯会', once, send, look, tell: () => undefined });
  const nothing = async () => undefined;

  test('is not sent a third time if the first attempt has made it', async () => {
    let isOnline = false;
    await attempt('publish 1', async () => (isOnline ? done : undefined));
    await attempt('publish 1', nothing);
    isOnline = true;
    expect(await attempt('publish 1', nothing)).toMatchObject({ ok: true, isEarlier: true });
    expect(send).toHaveBeenCalledTimes(2);
  });

  test('is neither offered to the next user nor sent for them', async () => {
    Global.account = new Account({ authorization: 'a' });
    let nextToken = 'a';
    await attempt('publish 2', async () => {
      Global.account = new Account({ authorization: nextToken });
      return undefined;
    });
    send.mockClear();
    asked.mockClear();
    nextToken = 'b';
    await attempt('publish 2', nothing);
    expect(asked).not.toHaveBeenCalled();
    expect(send).not.toHaveBeenCalled();
  });
});
