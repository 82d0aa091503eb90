const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins');

/**
 * Android draws the app anew from its first page when a setting changes that its manifest doesn't name, and what was being
 * typed is lost. Other letters and another language leave the open pages as they are.
 */
const changes = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection'];

const withChanges = (config) =>
  withAndroidManifest(config, (project) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    const known = activity['android:configChanges'].split('|');
    activity['android:configChanges'] = [...new Set([...known, ...changes])].join('|');
    return project;
  });

const START = '    super.onCreate(null)';
/** Where the system has ended the app meanwhile, it starts it with the link that opened it then: each time, all day long. */
const forgetLink = `    if (savedInstanceState != null) intent = android.content.Intent()\n`;

const withLinksOnce = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(START)) throw new Error('The main activity starts in another way');
    project.modResults.contents = contents.replace(forgetLink, '').replace(START, forgetLink + START);
    return project;
  });

module.exports = (config) => withLinksOnce(withChanges(config));
