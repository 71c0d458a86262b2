import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: '曜岑商城',
  slug: 'yaocen-mall',
  version: '5.3.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  icon: './app/images/app/icon.png',
  android: {
    package: 'com.yaocen.mall',
    adaptiveIcon: {
      foregroundImage: './app/images/app/adaptive-icon.png',
      monochromeImage: './app/images/app/adaptive-icon.png',
      backgroundColor: '#00AAA6',
    },
    // The app brings its own updates.
    permissions: ['android.permission.REQUEST_INSTALL_PACKAGES'],
  },
  web: { bundler: 'metro', output: 'single', favicon: './app/images/app/icon.png' },
  plugins: [
    // Built in, the font is there before the first icon.
    ['expo-font', { fonts: ['./app/images/iconfont.ttf'] }],
    [
      'expo-splash-screen',
      { image: './app/images/app/splash.png', imageWidth: 180, backgroundColor: '#FFFFFF' },
    ],
  ],
};

export default config;
