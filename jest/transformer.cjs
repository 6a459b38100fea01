const path = require('node:path');
const expoPreset = require('jest-expo/android/jest-preset.js');

const [babelJest, options] = expoPreset.transform['\\.[jt]sx?$'];
const SOURCES = path.join(__dirname, '..', 'src') + path.sep;

const create = (supportsReactCompiler) =>
  require(babelJest).createTransformer({
    ...options,
    caller: { ...options.caller, supportsReactCompiler },
    plugins: [require.resolve('./importLater.cjs')],
  });
const compiled = create(true);
const plain = create(false);

/** As in the app, React Compiler compiles our sources, but no package and no test. */
const transformerOf = (file) =>
  file.startsWith(SOURCES) && !/\.test(ing)?\.tsx?$/.test(file) ? compiled : plain;

module.exports = {
  canInstrument: true,
  getCacheKey: (code, file, config) => transformerOf(file).getCacheKey(code, file, config),
  process: (code, file, config) => transformerOf(file).process(code, file, config),
};
