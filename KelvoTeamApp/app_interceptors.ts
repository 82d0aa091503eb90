import { Global } from '~/core/src/configuration/global';
import type { HttpReply, HttpRequest, Interceptor } from '~/core/src/networking/http_client';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { UserService } from '~/core/src/services/ui/user_service';
import { unsavedIsKept } from './provider/doc/unsaved_manuscript';
import { Application } from './routers/application';
import { keptSignIn } from './ui/components/account/local_authentication_service';

/** Signs the user out if the platform has ended their session. Late replies to requests of an earlier session are ignored. */
function endSession(reply: HttpReply, { headers }: HttpRequest, message?: string) {
  const token = headers['Authorization'];
  if (!token || token !== Global.account.authorization) return;
  const code = reply.json?.['code'];
  if ((code !== 20012 && code !== 20006) || !UserService.logout()) return;
  // Later, so that it replaces the page's own message about the failed request.
  if (message) setTimeout(() => customTextSnackBar(message));
  const cleanUp = Promise.allSettled([keptSignIn.forget(token), unsavedIsKept()]);
  void cleanUp.then(() => Application.push('/login-Select', { replace: 'all' }));
}

/** Opens the sign-in page if a reply says that the session has ended. The reply itself is passed on unchanged. */
export const AppInterceptors: Interceptor = {
  reply: (reply, request) => endSession(reply, request),
  error({ reply }, request) {
    if (reply?.status === 401) endSession(reply, request, '登录信息过期或失效，重新登录');
    return undefined;
  },
};
