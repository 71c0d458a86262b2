const resolveReactNative = require('@react-native/jest-preset/jest/resolver.js');
const resolveWorklets = require('react-native-worklets/jest/resolver.js');

/** react-native-worklets has no native side in Node: it resolves to its JavaScript build. */
const resolve = (request, options) =>
  resolveReactNative(request, {
    ...options,
    defaultResolver: (path, inner) =>
      resolveWorklets(path, { ...inner, defaultResolver: options.defaultResolver }),
  });

/** Pictures are asked for without the density that their files' names end with. */
module.exports = (request, options) => {
  if (!request.endsWith('.png')) return resolve(request, options);
  for (const density of ['@3x', '@2x']) {
    try {
      return resolve(request.replace('.png', `${density}.png`), options);
    } catch {}
  }
  return resolve(request, options);
};
