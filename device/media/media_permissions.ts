import { requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Linking } from 'react-native';

/** 'settings': the system doesn't ask any more; the user can allow it only in the phone's settings. */
export type PermissionAnswer = 'granted' | 'denied' | 'settings';

/** Asks for the camera and the album. */
export async function askForMedia(): Promise<PermissionAnswer> {
  const answers = [await requestCameraPermissionsAsync(), await requestMediaLibraryPermissionsAsync()];
  const refused = answers.filter(({ granted }) => !granted);
  if (refused.length === 0) return 'granted';
  return refused.every(({ canAskAgain }) => canAskAgain) ? 'denied' : 'settings';
}

export const openAppSettings = (): Promise<void> => Linking.openSettings();
