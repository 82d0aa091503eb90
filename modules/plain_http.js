const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Pages, pictures and films of others may lie at http addresses. For iPhones app.json says so, Android knows only one rule for all.
 * What the app itself asks the platform is encrypted in any case; see `origin`.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults).$['android:usesCleartextTraffic'] = 'true';
    return project;
  });
