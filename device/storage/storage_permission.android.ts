import { PermissionsAndroid, Platform } from 'react-native';
import type { PermissionAnswer } from '~/device/media/media_permissions';

const answers = { granted: 'granted', denied: 'denied', never_ask_again: 'settings' } as const;

/** Asks for permission to save shared files. From Android 11 on none is needed; from 13 on the request is always denied. */
export async function askForStorage(): Promise<PermissionAnswer> {
  if (Number(Platform.Version) >= 30) return 'granted';
  return answers[await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE')];
}
