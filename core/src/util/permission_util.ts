import { S } from '~/core/src/texts/l10n';
import { showSureOrCancelIosDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import { askForMedia, openAppSettings, type PermissionAnswer } from '~/device/media/media_permissions';
import { askForStorage } from '~/device/storage/storage_permission';

/** Asks the user for a permission. If the system no longer shows its question, a dialog leads to the phone's settings. */
export const PermissionHelper = {
  /** For picking or taking pictures and videos. */
  initImagePermission: async (): Promise<boolean> => isGranted(await askForMedia()),

  /** For saving a file outside the app's own folders. */
  initStoragePermission: async (): Promise<boolean> => isGranted(await askForStorage()),
};

function isGranted(answer: PermissionAnswer): boolean {
  if (answer === 'settings') void offerSettings();
  return answer === 'granted';
}

async function offerSettings() {
  if (await showSureOrCancelIosDialog('请先至设置内开启相机/存储/麦克风权限', S.goOpen)) await openAppSettings();
}
