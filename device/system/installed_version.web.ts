import app from '~/app.json';

/** In a file of its own, so that the start doesn't load all of app.json. */
export const installedVersion = app.expo.version;
