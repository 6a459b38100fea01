import { defineConfig } from '@playwright/test';
import { PHONE } from './e2e/phone.ts';
import { findChromium } from './scripts/chromium.ts';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  timeout: 60_000,
  // A busy machine may miss a deadline once.
  retries: 1,
  expect: { timeout: 10_000 },
  outputDir: 'test-results',
  reporter: [['list'], ['json', { outputFile: 'build/browser.json' }]],
  use: {
    ...PHONE,
    launchOptions: { executablePath: findChromium() },
    trace: 'off',
    screenshot: 'only-on-failure',
  },
});
