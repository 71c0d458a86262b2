import type { ExpoConfig } from 'expo/config';

const version = '5.3.0';

/** Android takes only what counts higher than the app it has: 5.3.0 counts as 50300. */
const versionCode = version.split('.').reduce((code, part) => code * 100 + Number(part), 0);

const config: ExpoConfig = {
  name: '曜岑商城',
  slug: 'yaocen-mall',
  version,
  orientation: 'portrait',
  primaryColor: '#00AAA6',
  platforms: ['android', 'web'],
  icon: './app/images/app/icon.png',
  android: {
    package: 'com.yaocen.mall',
    versionCode,
    adaptiveIcon: {
      foregroundImage: './app/images/app/adaptive-icon.png',
      monochromeImage: './app/images/app/adaptive-icon.png',
      backgroundColor: '#00AAA6',
    },
    permissions: [
      // The app brings its own updates.
      'android.permission.REQUEST_INSTALL_PACKAGES',
      // It asks for the region, not for the house.
      'android.permission.ACCESS_COARSE_LOCATION',
    ],
    blockedPermissions: [
      // The developers' menu draws over other apps; a release has none.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The app feels a shake, and not who walks.
      'android.permission.ACTIVITY_RECOGNITION',
      // People choose their pictures in the system's own window.
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      // The template asks for it.
      'android.permission.VIBRATE',
      // Added by a library of expo-secure-store, for logins by fingerprint, which the app doesn't have.
      'android.permission.USE_BIOMETRIC',
      'android.permission.USE_FINGERPRINT',
      // Added by a library of expo-application, for Google Play's install referrer, which the app doesn't read.
      'com.google.android.finsky.permission.BIND_GET_INSTALL_REFERRER_SERVICE',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './app/images/app/icon.png' },
  plugins: [
    // The app takes and keeps pictures: no sound, no films.
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-media-library', { granularPermissions: [] }],
    // Keeps the login's key out of backups, where another device couldn't read it.
    'expo-secure-store',
    // Built in, the font is there before the first icon.
    ['expo-font', { fonts: ['./app/images/iconfont.ttf'] }],
    [
      'expo-splash-screen',
      { image: './app/images/app/splash.png', imageWidth: 180, backgroundColor: '#FFFFFF' },
    ],
    './native/withRootProjectName.ts',
    './native/withLightColors.ts',
    './native/withPortraitTablets.ts',
    './native/withGradleSettings.ts',
    './native/withReleaseRules.ts',
    './native/withReliableNetwork.ts',
  ],
};

export default config;
