import type { ColorSchemeName } from 'react-native';

/** Makes the browser's own controls and the pages inside the app light or dark, like the app. */
export const setSystemLook = (scheme: ColorSchemeName): void => {
  document.documentElement.style.colorScheme = scheme === 'unspecified' ? 'light dark' : `${scheme}`;
};
