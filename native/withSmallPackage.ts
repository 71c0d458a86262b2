import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const SETTINGS = {
  // The processors that phones have.
  reactNativeArchitectures: 'armeabi-v7a,arm64-v8a',
  // Libraries lie packed in it; the phone keeps unpacked only its own processor's.
  'expo.useLegacyPackaging': 'true',
};

/** People load the whole package, at first and with each new version: no market makes it smaller for them. */
const withSmallPackage: ConfigPlugin = (config) =>
  withGradleProperties(config, (properties) => {
    const others = properties.modResults.filter((entry) => !('key' in entry && entry.key in SETTINGS));
    const own = Object.entries(SETTINGS).map(([key, value]) => ({ type: 'property' as const, key, value }));
    properties.modResults = [...others, ...own];
    return properties;
  });

export default withSmallPackage;
