/** Packages that ship as ES modules. Babel has to compile them, because Jest can't load them as they are. */
const ES_MODULES = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@shopify/flash-list',
  'redux',
  '@redux-saga',
  'react-redux',
  'cookie/',
];

require('./scripts/testClock');

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo/android',
  // jest-expo resolves app/*, cms/* and backend/* with the `paths` in tsconfig.json.
  setupFiles: ['react-native-gesture-handler/jestSetup.js'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/setup.js'],
  // By default, fake timers start at the machine's time instead of the test clock's.
  fakeTimers: { now: Date.parse(process.env.CLOCK_START) },
  // The limit is high, and only matters if a test hangs. The first test of a file also loads the modules, and compiles
  // them if there is no cache.
  testTimeout: 300_000,
  transformIgnorePatterns: [
    `/node_modules/(?!(${ES_MODULES.join('|')}))`,
    '/node_modules/@react-native/babel-preset/',
  ],
  testMatch: ['**/*.test.ts?(x)'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/', '<rootDir>/.cache/'],
  reporters: ['<rootDir>/scripts/jest/reporter.js'],
};
