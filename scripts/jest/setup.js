import { advanceTime } from 'backend/advanceTime';
import { clockStart } from '../clockStart';

// Each test file starts at the same date and time.
advanceTime(clockStart() - Date.now());

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  // On a new machine a screen's first use also translates its files, and a busy one takes its time over that.
  library.configure({ asyncUtilTimeout: 60_000 });
  return library;
});

// Parts of the device that only a device has.
jest.mock('app/core/device/cookies', () => ({
  areCookiesEnabled: () => true,
  clearCookies: jest.fn(async () => {}),
  getCookie: jest.fn(async () => ''),
  storeCookie: jest.fn(async () => {}),
}));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn(async () => ({ resultCode: -1 })) }));
jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  Asset: { create: jest.fn(async () => ({})) },
}));
jest.mock('expo-network', () => ({
  ...jest.requireActual('expo-network'),
  getNetworkStateAsync: jest.fn(async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true })),
  addNetworkStateListener: jest.fn(() => ({ remove: jest.fn() })),
}));
jest.mock('app/core/device/nativePhone', () => ({
  nativePhone: {
    getPlaceNames: jest.fn(async () => []),
    canOpenStorage: () => true,
    forgetPictures: jest.fn(),
  },
}));
jest.mock('expo-application', () => ({
  nativeApplicationVersion: '5.3.0',
  nativeBuildVersion: '1',
  getAndroidId: () => 'device',
}));
jest.mock('expo-video', () => {
  const player = { play: jest.fn(), pause: jest.fn(), addListener: () => ({ remove: () => {} }) };
  return { useVideoPlayer: () => player, VideoView: 'VideoView' };
});
jest.mock('react-native-get-location', () => ({ getCurrentPosition: jest.fn() }));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// The pages are listed, as after the app's start.
beforeAll(() => void require('app/pages'));

// Tests run as the local build does; app/testing answers for this address.
process.env.EXPO_PUBLIC_MALL ??= 'http://mall.test';

// What the app does later or again and again ends with its test: it would reach into the next one.
const timers = new Set();
for (const name of ['setTimeout', 'setInterval']) {
  const begin = globalThis[name];
  globalThis[name] = (...given) => {
    const timer = begin(...given);
    timers.add(timer);
    return timer;
  };
}
afterEach(() => {
  timers.forEach(clearTimeout);
  timers.clear();
});
