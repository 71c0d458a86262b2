jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

// Tests run as the local build does; app/testing answers for this address.
process.env.EXPO_PUBLIC_MALL ??= 'http://mall.test';

// The app repeats some calls for as long as it runs; that must not keep a finished test alive.
const startInterval = globalThis.setInterval;
globalThis.setInterval = (...given) => {
  const interval = startInterval(...given);
  interval.unref?.();
  return interval;
};
