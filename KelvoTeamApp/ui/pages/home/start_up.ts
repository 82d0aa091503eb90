import { Global } from '~/core/src/configuration/global';
import type { Account } from '~/core/src/models/user/account';
import { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import { UserService } from '~/core/src/services/ui/user_service';
import { log } from '~/core/src/util/log';
import { registrationId } from '~/device/system/push';
import { changeAccount } from '~/KelvoTeamApp/util/account';
import { initWorkAppData } from '~/KelvoTeamApp/util/work_app_util';

/** Pages that show the account are drawn again. */
const addToAccount = (facts: Partial<Account>) => changeAccount(facts, 'fontRefreshSetup');

/** The phone number may have been changed on another phone, and a sign-in by face brings back an earlier one. */
export async function loadProfile(): Promise<void> {
  const { data } = await UserService.getUserInfo();
  if (!data) return;
  const { repositoryId, tel } = Global.account;
  await addToAccount({ repositoryId: data.repositoryId ?? repositoryId, tel: data.tel ?? tel });
}

async function loadMemorySpace(): Promise<void> {
  const { data } = await UserService.getMemorySpace({ type: 'private' });
  if (!data) return;
  const { name, mail, spaceInfo } = data;
  await addToAccount({ name, mail, ...(spaceInfo && { total: spaceInfo.total, used: spaceInfo.used }) });
}

/** Called when the home page opens. Failed requests are not repeated until it opens again. */
export function startUp(): void {
  initWorkAppData();
  void loadProfile();
  void loadMemorySpace();
}

/** Registers the phone for push messages, which arrive while the app is closed. */
export async function initJPush(): Promise<void> {
  try {
    const id = await registrationId(log);
    log('推送id:', id);
    await SubscribeService.bindJPushId({ registration_id: id });
  } catch (error) {
    log('push:', error);
  }
}
