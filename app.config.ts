import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest, withAndroidStyles, withMainActivity } from 'expo/config-plugins';

const config: ExpoConfig = {
  name: '曜岑商城',
  slug: 'yaocen-mall',
  version: '5.3.0',
  orientation: 'portrait',
  primaryColor: '#00AAA6',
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
    blockedPermissions: [
      // The app asks for the region, not for the house.
      'android.permission.ACCESS_FINE_LOCATION',
      // The developers' menu draws over other apps; a release has none.
      'android.permission.SYSTEM_ALERT_WINDOW',
      // The app feels a shake, and not who walks.
      'android.permission.ACTIVITY_RECOGNITION',
      // People choose their pictures in the system's own window.
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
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
  ],
};

/** The generated activity asks for a root component named "main". */
const withRootName = (given: ExpoConfig) =>
  withMainActivity(given, (activity) => {
    const { contents } = activity.modResults;
    activity.modResults.contents = contents.replace('"main"', '"trovMobile"');
    if (activity.modResults.contents === contents) throw new Error('MainActivity names no root component');
    return activity;
  });

/** The app has light colours only: a phone's dark mode would write white on white, or turn the colours round itself. */
const withLightColours = (given: ExpoConfig) =>
  withAndroidStyles(given, (styles) => {
    const theme = styles.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('There is no AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    theme.item.push({ $: { name: 'android:forceDarkAllowed', 'tools:targetApi': '29' }, _: 'false' });
    return styles;
  });

/** A phone may ask the mall on this machine without TLS; a release never does. */
const withLocalMall = (given: ExpoConfig) =>
  withAndroidManifest(given, (manifest) => {
    const [application] = manifest.modResults.manifest.application ?? [];
    if (process.env.EXPO_PUBLIC_MALL?.startsWith('http:'))
      application.$['android:usesCleartextTraffic'] = 'true';
    return manifest;
  });

export default withLocalMall(withLightColours(withRootName(config)));
