import { nativeApplicationVersion } from 'expo-application';

/** For instance "1.2.3". */
export const installedVersion = nativeApplicationVersion ?? '';
