/*
 * Splits the tests into four projects by folder and environment. The two Android ones share a
 * preset and differ in when modules are evaluated; the web pages run in jsdom and the service and
 * scripts in Node.
 */
import type { Config } from 'jest';
import expoPreset from 'jest-expo/android/jest-preset.js';

/**
 * Must equal the preset's own key character for character: the entry below then replaces the
 * preset's transformer. Under another spelling both would stay, and Jest would take the first that
 * matches.
 */
const SCRIPTS = '\\.[jt]sx?$';

/**
 * The transformer tests only for `onFirstUse`; `atOnce` leaves the preset's options as they are.
 */
const android = (evaluates: 'atOnce' | 'onFirstUse') => ({
  preset: 'jest-expo/android',
  resolver: 'react-native-reanimated/jest/resolver',
  setupFiles: ['<rootDir>/jest/setup.ts'],
  transform: {
    ...expoPreset.transform,
    [SCRIPTS]: ['<rootDir>/jest/transformer.cjs', { evaluates }] satisfies [string, object],
  },
});

const config: Config = {
  // A busy machine is slow, not wrong.
  testTimeout: 30_000,
  // A worker keeps growing with every suite, and the bundler runs beside them.
  workerIdleMemoryLimit: '1GB',
  projects: [
    {
      displayName: 'client',
      ...android('atOnce'),
      testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
      testPathIgnorePatterns: ['/node_modules/', '<rootDir>/src/web/'],
    },
    {
      displayName: 'Android walks',
      ...android('onFirstUse'),
      testEnvironment: '<rootDir>/walks/harness/environment.cjs',
      setupFilesAfterEnv: ['<rootDir>/walks/harness/setup.ts'],
      testMatch: ['<rootDir>/walks/*.walk.{ts,tsx}'],
    },
    {
      displayName: 'web pages',
      testEnvironment: 'jsdom',
      testMatch: ['<rootDir>/src/web/**/*.test.ts'],
      transform: { '\\.ts$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
    {
      displayName: 'service',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{service,scripts}/**/*.test.ts'],
      transform: { '\\.ts$': ['babel-jest', { presets: ['babel-preset-expo'] }] },
    },
  ],
};

export default config;
