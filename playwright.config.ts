import { defineConfig } from '@playwright/test';
import { PHONE } from './e2e/support/phone.ts';
import { findChromium } from './scripts/chromium.ts';

const SMALL_PHONE = { width: 360, height: 640 };
const TOURS = 'screens/*.spec.ts';
const TOUR_VIEWPORTS = {
  ky: SMALL_PHONE,
  kk: SMALL_PHONE,
  uz: SMALL_PHONE,
  tr: SMALL_PHONE,
  ru: SMALL_PHONE,
  en: PHONE.viewport,
};

/**
 * The screen tours run in Kyrgyz, which has the longest texts. `SCREENS=all` (or "ru", "ky,en") chooses other
 * languages, and saves a picture of every screen in build/screens.
 */
const tourLanguages = process.env.SCREENS ?? 'ky';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // Several times what the longest test needs on a quiet machine.
  timeout: 120_000,
  // A busy machine may miss a deadline once.
  retries: 1,
  expect: { timeout: 20_000 },
  outputDir: 'test-results',
  reporter: [['list'], ['json', { outputFile: 'build/browser.json' }]],
  projects: [
    { name: 'features', testIgnore: TOURS },
    ...Object.entries(TOUR_VIEWPORTS)
      .filter(([locale]) => tourLanguages === 'all' || tourLanguages.includes(locale))
      .map(([locale, viewport]) => ({ name: locale, testMatch: TOURS, use: { locale, viewport } })),
  ],
  use: {
    ...PHONE,
    // A press that was lost then fails where it happened, long before the test's own limit.
    actionTimeout: 30_000,
    navigationTimeout: 60_000,
    launchOptions: { executablePath: findChromium() },
    trace: 'off',
    screenshot: 'only-on-failure',
  },
});
