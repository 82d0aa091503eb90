import { Appearance, type ColorSchemeName } from 'react-native';

/** Makes the status bar, the keyboard, system dialogs and web pages light or dark, like the app. */
export const setSystemLook = (scheme: ColorSchemeName): void => Appearance.setColorScheme(scheme);
