const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A file runs when something in it is first used: screens and controls cost nothing at start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Settings of the build are written into the files that read them, which are kept for the next build.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
