import { PermissionsAndroid } from 'react-native';

/** From Android 13 on nothing shows before the person has agreed. */
export const askForNotices = (): Promise<unknown> =>
  PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
