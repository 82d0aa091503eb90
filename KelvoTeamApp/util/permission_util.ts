import { askForMedia, openAppSettings } from '~/device/media_permissions';
import { showSureOrCancelIosDialog } from '~/KelvoTeamApp/ui/components/dialog/sure_or_cancel_dialog';

export const PermissionHelper = {
  /** True when the user may pick or take pictures and videos. Whoever refused for good is shown the way to the settings. */
  async initImagePermission(): Promise<boolean> {
    const answer = await askForMedia();
    if (answer === 'settings') void offerSettings();
    return answer === 'granted';
  },
};

async function offerSettings() {
  if (await showSureOrCancelIosDialog('请先至设置内开启相机/存储/麦克风权限', '去开启')) await openAppSettings();
}
