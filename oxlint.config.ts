import { defineConfig, type OxlintOverride } from 'oxlint';
import { LAYERS } from './layers.ts';

/** What a file of `folder` may not import, whatever its own depth. */
function forbidden(folders: string[], message: string) {
  return {
    group: [
      ...folders.flatMap((folder) => [
        `@/${folder}/**`,
        `../${folder}/**`,
        `../**/../${folder}/**`,
      ]),
      // Texts made from the web pages' sources, not the sources themselves.
      '!**/web/bundled/*',
    ],
    message,
  };
}

// Device packages are touched by the platform layer alone; the drawing kits below are not device facilities.
const DEVICE_PACKAGES = [
  '@expo/ui',
  '@expo/ui/*',
  '@react-native-async-storage/*',
  'expo-application',
  'expo-audio',
  'expo-clipboard',
  'expo-constants',
  'expo-document-picker',
  'expo-file-system',
  'expo-file-system/*',
  'expo-haptics',
  'expo-image-manipulator',
  'expo-image-picker',
  'expo-intent-launcher',
  'expo-linking',
  'expo-localization',
  'expo-notifications',
  'expo-print',
  'expo-secure-store',
  'expo-sharing',
  'expo-splash-screen',
  'expo-store-review',
  'expo-updates',
  'expo/fetch',
  'posthog-react-native',
  'react-native-keyboard-controller',
  'react-native-view-shot',
  'react-native-webview',
];

const devicePattern = {
  group: DEVICE_PACKAGES,
  message: 'Reach device facilities through src/platform.',
};

const layerRules = LAYERS.map((folder, place): OxlintOverride => ({
  files: [`src/${folder}/**`],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          forbidden(
            [...LAYERS.slice(place + 1), 'web', '../service', '../e2e'],
            `src/${folder} may import only from the folders before it in layers.ts.`,
          ),
          ...(folder === 'platform' ? [] : [devicePattern]),
        ],
      },
    ],
  },
}));

export default defineConfig({
  plugins: ['typescript', 'import', 'react', 'unicorn', 'oxc', 'promise'],
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': ['error', { ignoreTypes: false }],
    'typescript/no-explicit-any': 'error',
    'typescript/consistent-type-imports': 'error',
    'react/rules-of-hooks': 'error',
    'no-console': 'error',
    eqeqeq: ['error', 'always', { null: 'ignore' }],
  },
  overrides: [
    ...layerRules,
    {
      // What only newer browsers have; `lib` in tsconfig.web.json does the same for the language itself.
      files: ['src/**'],
      excludeFiles: ['**/*.{native,android,test}.{ts,tsx}'],
      jsPlugins: ['eslint-plugin-compat'],
      rules: { 'compat/compat': 'error' },
    },
    {
      files: ['src/**'],
      excludeFiles: ['**/*.{web,test}.{ts,tsx}'],
      rules: {
        'no-restricted-properties': [
          'error',
          { property: 'toSorted', message: 'Android’s engine has no toSorted: sort a copy.' },
        ],
      },
    },
    {
      files: ['src/web/**'],
      rules: {
        'no-restricted-imports': [
          'error',
          {
            patterns: [
              forbidden(
                LAYERS.filter((folder) => folder !== 'lib'),
                'Pages shown in web views import only lib.',
              ),
            ],
          },
        ],
      },
    },
    {
      // Node runs these as they are: it needs file extensions, and can load only types from the client.
      files: ['scripts/**', 'service/**', 'e2e/**'],
      rules: { 'import/extensions': ['error', 'always', { ignorePackages: true }] },
    },
    {
      files: ['service/**'],
      rules: {
        'typescript/no-import-type-side-effects': 'error',
        'no-restricted-imports': [
          'error',
          {
            patterns: [
              {
                group: ['**/src/**'],
                allowTypeImports: true,
                message: 'The service imports only types from the client.',
              },
            ],
          },
        ],
      },
    },
    {
      files: ['scripts/**'],
      rules: {
        'no-restricted-imports': [
          'error',
          {
            patterns: [
              { group: ['**/e2e/**'], message: 'Browser tests use the scripts, not the reverse.' },
            ],
          },
        ],
      },
    },
    {
      files: ['scripts/**', 'service/**', 'e2e/{bench,pictures}/**'],
      rules: { 'no-console': 'off' },
    },
  ],
  settings: {
    // The oldest that the README names.
    browsers: ['ios_saf 16.4', 'chrome 113', 'firefox 126', 'samsung 23'],
    // Called only where a browser has it.
    polyfills: ['trustedTypes'],
  },
  ignorePatterns: ['node_modules', 'build', 'android', 'src/**/bundled'],
});
