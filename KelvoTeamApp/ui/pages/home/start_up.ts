import { Global } from '~/core/src/configuration/global';
import type { Account } from '~/core/src/models/user/account';
import { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import { UserService } from '~/core/src/services/ui/user_service';
import { log } from '~/core/src/util/log';
import { registrationId } from '~/device/system/push';
import { initWorkAppData } from '~/KelvoTeamApp/util/work_app_util';

/** Adds what the platform says to the account. */
async function addToAccount(asked: Promise<Partial<Account> | undefined>): Promise<void> {
  const facts = await asked;
  if (!facts) return;
  Object.assign(Global.account, facts);
  void Global.saveAccountInfo();
}

async function loadRepositoryId() {
  const { data } = await UserService.getUserInfo();
  return data?.repositoryId == null ? undefined : { repositoryId: data.repositoryId };
}

async function loadMemorySpace() {
  const { data } = await UserService.getMemorySpace({ type: 'private' });
  if (!data) return undefined;
  const { name, mail, spaceInfo } = data;
  return spaceInfo ? { name, mail, total: spaceInfo.total, used: spaceInfo.used } : { name, mail };
}

/** What a sign-in sets off. Nothing waits for it, and what fails is tried again by the next home page only. */
export function startUp(): void {
  initWorkAppData();
  void addToAccount(loadRepositoryId());
  void addToAccount(loadMemorySpace());
}

/** Binds this phone to the account, so that notices reach it while the app is closed. */
export async function initJPush(): Promise<void> {
  try {
    const id = await registrationId(log);
    log('推送id:', id);
    await SubscribeService.bindJPushId({ registration_id: id });
  } catch (error) {
    log('push:', error);
  }
}
