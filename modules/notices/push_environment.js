const { withAppDelegate, withInfoPlist } = require('expo/config-plugins');

const SETTING = /let apsForProduction =\s+\(Bundle[^\n]+/;

/** Apple has two services for messages: one reaches the apps of a release build, the other those that developers build. */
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

/** The push plugin would have iPhones wake the app now and then, too, to fetch something. It has nothing to fetch. */
const withoutFetching = (config) =>
  withInfoPlist(config, (project) => {
    project.modResults.UIBackgroundModes = ['remote-notification'];
    return project;
  });

module.exports = (config) => withoutFetching(withOwnService(config));
