import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/** Adds `release.gradle` to the generated project. It signs releases and checks their settings. */
const withReleaseRules: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += "\napply from: '../../native/release.gradle'\n";
    return gradle;
  });

export default withReleaseRules;
