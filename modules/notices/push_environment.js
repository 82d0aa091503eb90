const { withAppDelegate, withInfoPlist } = require('expo/config-plugins');

const SETTING = /let apsForProduction =\s+\(Bundle[^\n]+/;

/** Apple has two push services: one for release builds, one for debug builds. */
const withOwnService = (config) =>
  withAppDelegate(config, (project) => {
    const { contents } = project.modResults;
    if (!SETTING.test(contents)) throw new Error('The push plugin sets up its service in another way');
    project.modResults.contents = contents.replace(
      SETTING,
      `#if DEBUG
    let apsForProduction = false
    #else
    let apsForProduction = true
    #endif`,
    );
    return project;
  });

/** The push plugin also turns on background fetch, which the app doesn't use. */
const withoutFetching = (config) =>
  withInfoPlist(config, (project) => {
    project.modResults.UIBackgroundModes = ['remote-notification'];
    return project;
  });

module.exports = (config) => withoutFetching(withOwnService(config));
