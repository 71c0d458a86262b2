import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const SETTINGS = {
  // Leave out the native libraries for emulators and compress the others, because users download the whole APK.
  reactNativeArchitectures: 'armeabi-v7a,arm64-v8a',
  'expo.useLegacyPackaging': 'true',
  // The template's 2 GB may not be enough to lint and package a release.
  'org.gradle.jvmargs': '-Xmx4g -XX:MaxMetaspaceSize=1g',
};

/** Sets properties in the generated `gradle.properties`. */
const withGradleSettings: ConfigPlugin = (config) =>
  withGradleProperties(config, (properties) => {
    const others = properties.modResults.filter((entry) => !('key' in entry && entry.key in SETTINGS));
    const own = Object.entries(SETTINGS).map(([key, value]) => ({ type: 'property' as const, key, value }));
    properties.modResults = [...others, ...own];
    return properties;
  });

export default withGradleSettings;
