import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

/** Releases are built as `release.gradle` says. */
const withReleaseRules: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (gradle) => {
    gradle.modResults.contents += "\napply from: '../../native/release.gradle'\n";
    return gradle;
  });

export default withReleaseRules;
