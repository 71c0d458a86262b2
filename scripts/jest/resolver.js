const resolveReactNative = require('@react-native/jest-preset/jest/resolver.js');
const resolveWorklets = require('react-native-worklets/jest/resolver.js');

/** react-native-worklets has no native side in Node: it resolves to its JavaScript build. */
module.exports = (request, options) =>
  resolveReactNative(request, {
    ...options,
    defaultResolver: (path, inner) =>
      resolveWorklets(path, { ...inner, defaultResolver: options.defaultResolver }),
  });
