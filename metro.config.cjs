const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Our texts are mostly Cyrillic: escaped, each letter takes six bytes instead of two.
const { minifierConfig, getTransformOptions } = config.transformer;
minifierConfig.output = { ...minifierConfig.output, ascii_only: false };

/** What changes the runtime when it is evaluated, and React, which every module needs. */
const EVALUATED_AT_ONCE = [
  'expo',
  'expo-asset',
  'react',
  'react-compiler-runtime',
  'react-native',
  'react/jsx-dev-runtime',
  'react/jsx-runtime',
];

// On Android a module is evaluated when it is first used. The browser's chunks have the same effect.
config.transformer.getTransformOptions = async (entryPoints, options, getDependenciesOf) => {
  const { transform, ...rest } = await getTransformOptions(entryPoints, options, getDependenciesOf);
  if (options.platform !== 'android') return { transform, ...rest };
  const onFirstUse = { inlineRequires: true, nonInlinedRequires: EVALUATED_AT_ONCE };
  return { ...rest, transform: { ...transform, ...onFirstUse } };
};

module.exports = config;
