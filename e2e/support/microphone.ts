import type { Page } from '@playwright/test';
import { findChromium } from '../../scripts/chromium.ts';
import { uncovered } from './uncovered.ts';

const withMicrophone = (answer: 'allow' | 'deny') => ({
  executablePath: findChromium(),
  // The headless shell has no permission prompt, and ignores `grantPermissions` for the microphone.
  args: ['--use-fake-device-for-media-stream', `--use-fake-ui-for-media-stream=${answer}`],
});

/** The `launchOptions` of a browser whose microphone hears a beep. */
export const FAKE_MICROPHONE = withMicrophone('allow');
export const BLOCKED_MICROPHONE = withMicrophone('deny');

/** Starts a recording and hands it over for transcription. */
export async function dictate(page: Page) {
  await uncovered(page.getByRole('button', { name: 'Record your request' }))
    .last()
    .press('Enter');
  await page.getByRole('button', { name: 'Finish recording' }).press('Enter');
}
