const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const changes = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

/**
 * Android draws the app anew from its first page when a setting changes that its manifest doesn't name, and what was being
 * typed is lost. Other letters and another language leave the open pages as they are.
 */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...known, ...changes])].join('|');
    return project;
  });
