import { Global } from '~/core/src/configuration/global';
import type { UpdateLog } from '~/core/src/models/user/update_log';
import { UserService } from '~/core/src/services/ui/user_service';
import { installedVersion } from '~/device/system/installed_version';

const isVersion = (text: string) => /^\d+(\.\d+)*$/.test(text);

/** Compares versions number by number; 2.3 equals 2.3.0. False if `offered` is not a version. */
export function isNewer(offered: string, present: string): boolean {
  if (!isVersion(offered)) return false;
  const [news, olds] = [offered, present].map((version) => version.split('.').map(Number)) as [number[], number[]];
  for (let part = 0; part < Math.max(news.length, olds.length); part++) {
    const ahead = (news[part] ?? 0) - (olds[part] ?? 0);
    if (ahead !== 0) return ahead > 0;
  }
  return false;
}

/** Asks the platform for an update of the installed version. */
export async function offeredUpdate(): Promise<UpdateLog | undefined> {
  if (!isVersion(installedVersion)) return undefined;
  const { data } = await UserService.checkUpdate({ platform: Global.platform, version: installedVersion });
  return data?.update && isNewer(data.versionName ?? '', installedVersion) ? data : undefined;
}
