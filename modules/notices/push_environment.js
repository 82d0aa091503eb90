const { withAppDelegate } = require('expo/config-plugins');

const SETTING = /let apsForProduction =\s+\(Bundle[^\n]+/;

/** Apple has two services for messages: one reaches the apps of a release build, the other those that developers build. */
module.exports = (config) =>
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
