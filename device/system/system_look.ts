import { Appearance, type ColorSchemeName } from 'react-native';

/** Has the status bar, the keyboard, the system's dialogs and web pages drawn light or dark like the app. */
export const setSystemLook = (scheme: ColorSchemeName): void => Appearance.setColorScheme(scheme);
