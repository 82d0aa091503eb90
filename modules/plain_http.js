const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Allows http addresses on Android, because web pages, pictures and films of others may have them. For iOS, app.json does it. The
 * app's own requests to the platform always use https; see `origin`.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults).$['android:usesCleartextTraffic'] = 'true';
    return project;
  });
