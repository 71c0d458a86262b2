/** Libraries that ship as ES modules: they are translated as our own code is. */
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
  // jest-expo maps app/*, design/* and mall/* as tsconfig.json has them.
  setupFiles: ['react-native-gesture-handler/jestSetup.js'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/setup.js'],
  // Fake timers would start at the machine's time.
  fakeTimers: { now: Date.parse(process.env.CLOCK_START) },
  // Only for what hangs: a file's first test also loads, and on a new machine translates, whatever it uses.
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
