const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A file runs when something in it is first used: screens and controls cost nothing at start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

module.exports = config;
