import { Global } from '~/core/src/configuration/global';
import type { HttpReply, HttpRequest, Interceptor } from '~/core/src/networking/http_client';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { UserService } from '~/core/src/services/ui/user_service';
import { unsavedIsKept } from './provider/doc/unsaved_manuscript';
import { Application } from './routers/application';
import { keptSignIn } from './ui/components/account/local_authentication_service';

/**
 * The platform no longer knows this sign-in: the next one starts from a clean device. A late answer to an earlier
 * sign-in says nothing about the present one.
 */
function endSession(reply: HttpReply, { headers }: HttpRequest, message?: string) {
  const token = headers['Authorization'];
  if (!token || token !== Global.account.authorization) return;
  const code = reply.json?.['code'];
  if ((code !== 20012 && code !== 20006) || !UserService.logout()) return;
  // After what the page itself has to say of its failure.
  if (message) setTimeout(() => customTextSnackBar(message));
  const isLeft = Promise.allSettled([keptSignIn.forget(token), unsavedIsKept()]);
  void isLeft.then(() => Application.push('/login-Select', { replace: 'all' }));
}

/** Takes the user to the sign-in page when the platform has ended the session. Callers still get their reply. */
export const AppInterceptors: Interceptor = {
  reply: (reply, request) => endSession(reply, request),
  error({ reply }, request) {
    if (reply?.status === 401) endSession(reply, request, '登录信息过期或失效，重新登录');
    return undefined;
  },
};
