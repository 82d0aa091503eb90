import { S } from '~/core/src/texts/l10n';
import { showSureOrCancelIosDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import { askForMedia, openAppSettings, type PermissionAnswer } from '~/device/media/media_permissions';
import { askForStorage } from '~/device/storage/storage_permission';

/** Each answers true when the user allows it. Whoever has refused for good is shown the way to the settings. */
export const PermissionHelper = {
  /** To pick or take pictures and videos. */
  initImagePermission: async (): Promise<boolean> => isGranted(await askForMedia()),

  /** To keep a file outside of the app's own folders, which need no permission. */
  initStoragePermission: async (): Promise<boolean> => isGranted(await askForStorage()),
};

function isGranted(answer: PermissionAnswer): boolean {
  if (answer === 'settings') void offerSettings();
  return answer === 'granted';
}

async function offerSettings() {
  if (await showSureOrCancelIosDialog('请先至设置内开启相机/存储/麦克风权限', S.goOpen)) await openAppSettings();
}
