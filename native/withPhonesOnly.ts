import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

/** The processors that phones have. Code for the others would double the package. */
const PHONES = 'armeabi-v7a,arm64-v8a';

const withPhonesOnly: ConfigPlugin = (config) =>
  withGradleProperties(config, (properties) => {
    const others = properties.modResults.filter(
      (entry) => !('key' in entry && entry.key === 'reactNativeArchitectures'),
    );
    properties.modResults = [...others, { type: 'property', key: 'reactNativeArchitectures', value: PHONES }];
    return properties;
  });

export default withPhonesOnly;
