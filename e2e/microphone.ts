import type { Page } from '@playwright/test';
import { findChromium } from '../scripts/chromium.ts';

/** The `launchOptions` of a browser whose microphone hears a beep. */
export const FAKE_MICROPHONE = {
  executablePath: findChromium(),
  args: ['--use-fake-device-for-media-stream'],
};

/** Starts a recording and hands it over for transcription. */
export async function dictate(page: Page) {
  await page.context().grantPermissions(['microphone']);
  await page.getByRole('button', { name: 'Record your request' }).last().press('Enter');
  await page.getByRole('button', { name: 'Finish recording' }).press('Enter');
}
