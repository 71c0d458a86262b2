import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: '曜岑商城',
  slug: 'yaocen-mall',
  version: '5.3.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  android: {
    package: 'com.yaocen.mall',
    // The app brings its own updates.
    permissions: ['android.permission.REQUEST_INSTALL_PACKAGES'],
  },
  web: { bundler: 'metro', output: 'single' },
};

export default config;
