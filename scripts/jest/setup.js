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
  // The limit is high, because a screen's files are compiled when it first opens, which may be slow on a busy machine.
  library.configure({ asyncUtilTimeout: 60_000 });
  return library;
});

// Native modules, which Jest can't run.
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
    deletePickedImages: jest.fn(),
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

// Fills `pageRegistry`, as at the start of the app.
beforeAll(() => void require('app/pages'));

// Use the settings of a local build. `openTestApp` handles the requests to this host.
process.env.EXPO_PUBLIC_BACKEND_URL ??= 'http://server.test';

// Clear all timers of the app after each test, because they could affect the next one.
const timers = new Set();
for (const name of ['setTimeout', 'setInterval']) {
  const startTimer = globalThis[name];
  globalThis[name] = (...args) => {
    const timer = startTimer(...args);
    timers.add(timer);
    return timer;
  };
}
afterEach(() => {
  timers.forEach(clearTimeout);
  timers.clear();
});
