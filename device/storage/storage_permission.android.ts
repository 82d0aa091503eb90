import { PermissionsAndroid, Platform } from 'react-native';
import type { PermissionAnswer } from '~/device/media/media_permissions';

const answers = { granted: 'granted', denied: 'denied', never_ask_again: 'settings' } as const;

/** Asks to write among the phone's shared files. From Android 11 on every app may, and from 13 on whoever asks is refused. */
export async function askForStorage(): Promise<PermissionAnswer> {
  if (Number(Platform.Version) >= 30) return 'granted';
  return answers[await PermissionsAndroid.request('android.permission.WRITE_EXTERNAL_STORAGE')];
}
