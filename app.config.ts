import type { ExpoConfig } from 'expo/config';

const version = '5.3.0';

/** Android installs an update only if its version code is higher: 5.3.0 has the code 50300. */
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
      // For installing updates, which the app downloads itself.
      'android.permission.REQUEST_INSTALL_PACKAGES',
      // For the delivery region. It doesn't need the exact position.
      'android.permission.ACCESS_COARSE_LOCATION',
    ],
    blockedPermissions: [
      // Only the developer menu of debug builds draws over other apps.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // expo-sensors adds it for its pedometer, but the app uses only the accelerometer.
      'android.permission.ACTIVITY_RECOGNITION',
      // Not needed, because users pick images in the system's own photo picker.
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
      // The Expo template adds it, but the app doesn't vibrate.
      'android.permission.VIBRATE',
      // A library of expo-secure-store adds these for fingerprint logins, which the app doesn't have.
      'android.permission.USE_BIOMETRIC',
      'android.permission.USE_FINGERPRINT',
      // A library of expo-application adds it for Google Play's install referrer, which the app doesn't use.
      'com.google.android.finsky.permission.BIND_GET_INSTALL_REFERRER_SERVICE',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './app/images/app/icon.png' },
  plugins: [
    // The app only takes and saves photos, so it needs no access to the microphone, videos or music.
    ['expo-image-picker', { microphonePermission: false }],
    ['expo-camera', { recordAudioAndroid: false }],
    ['expo-media-library', { granularPermissions: [] }],
    // Excludes the access token from Android's backups, because another device couldn't decrypt it.
    'expo-secure-store',
    // Builds the icon font into the app, so that it is available before the first icon renders.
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
