const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

const { minifierConfig } = config.transformer;
minifierConfig.output = {
  ...minifierConfig.output,
  // Our texts are mostly Cyrillic: escaped, each letter takes six bytes instead of two.
  ascii_only: false,
  // V8 compiles a function in parentheses while its script downloads, off the main thread. Without them, every
  // module of the start is compiled on the main thread when it is first required.
  wrap_func_args: true,
};

module.exports = config;
