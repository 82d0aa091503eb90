import { PermissionsAndroid } from 'react-native';

/** From Android 13 on, notifications need the user's permission. */
export const askForNotices = (): Promise<unknown> =>
  PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
