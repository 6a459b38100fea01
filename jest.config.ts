import type { Config } from 'jest';

const config: Config = {
  preset: 'jest-expo/android',
  resolver: 'react-native-reanimated/jest/resolver',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
};

export default config;
