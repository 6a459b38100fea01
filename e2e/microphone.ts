import { expect, type Page } from '@playwright/test';
import { findChromium } from '../scripts/chromium.ts';

/** The `launchOptions` of a browser whose microphone hears a beep. */
export const FAKE_MICROPHONE = {
  executablePath: findChromium(),
  args: ['--use-fake-device-for-media-stream'],
};

/** Records until the beep shows in the waveform, then hands the recording over for transcription. */
export async function dictate(page: Page) {
  await page.context().grantPermissions(['microphone']);
  await page.getByRole('button', { name: 'Record your request' }).last().press('Enter');
  await expectSound(page);
  await page.getByRole('button', { name: 'Finish recording' }).press('Enter');
}

/** A bar taller than a dot. */
export async function expectSound(page: Page) {
  const bars = page.getByTestId('voice-waveform').locator('path').last();
  await expect(bars).toHaveAttribute('d', /V2\d\./);
}
