const path = require('node:path');
const expoPreset = require('jest-expo/android/jest-preset.js');

const [babelJest, options] = expoPreset.transform['\\.[jt]sx?$'];
const SOURCES = path.join(__dirname, '..', 'src') + path.sep;
const PACKAGES = `${path.sep}node_modules${path.sep}`;

const create = (overrides, supportsReactCompiler = false) =>
  require(babelJest).createTransformer({
    ...options,
    ...overrides,
    caller: { ...options.caller, supportsReactCompiler },
    plugins: [require.resolve('./importLater.cjs')],
  });

/** As Metro does for Android: a module is evaluated when it is first used. */
const ON_FIRST_USE = {
  presets: options.presets.map((preset) => [
    preset,
    { lazyImports: (source) => source !== 'expo' && source !== 'expo-asset' },
  ]),
};

module.exports = {
  createTransformer({ evaluates } = {}) {
    const overrides = evaluates === 'onFirstUse' ? ON_FIRST_USE : {};
    const compiled = create(overrides, true);
    const packaged = create(overrides);
    const plain = create();

    /** As in the app, React Compiler compiles our sources, but no package and no test. */
    function transformerOf(file) {
      if (file.includes(PACKAGES)) return packaged;
      return file.startsWith(SOURCES) && !/\.test(ing)?\.tsx?$/.test(file) ? compiled : plain;
    }
    return {
      canInstrument: true,
      getCacheKey: (code, file, config) => transformerOf(file).getCacheKey(code, file, config),
      process: (code, file, config) => transformerOf(file).process(code, file, config),
    };
  },
};
