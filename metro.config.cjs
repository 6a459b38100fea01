const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Our texts are mostly Cyrillic: escaped, each letter takes six bytes instead of two.
const { minifierConfig } = config.transformer;
minifierConfig.output = { ...minifierConfig.output, ascii_only: false };

module.exports = config;
