import { Global, savedAccount } from '~/core/src/configuration/global';
import { UserService } from '~/core/src/services/ui/user_service';
import { unsavedIsKept } from './provider/doc/unsaved_manuscript';
import { Application } from './routers/application';
import { openHome } from './ui/components/account/sign_in';

/**
 * Another tab has signed somebody in or out. Here, too, that takes nothing from what the same person was writing; false when
 * this tab belongs to somebody else.
 */
export async function followOtherTab(): Promise<boolean> {
  const account = await savedAccount();
  const { isLoggedIn, userId } = Global.account;
  if (!account.isLoggedIn) {
    if (isLoggedIn && UserService.logout()) {
      await unsavedIsKept();
      void Application.push('/login-Select', { replace: 'all' });
    }
    return true;
  }
  if (account.userId !== userId) return false;
  Global.account = account;
  if (!isLoggedIn) await openHome();
  return true;
}
