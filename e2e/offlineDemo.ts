import type { Page } from '@playwright/test';
import { OFFLINE_CODE } from '../scripts/checks/builds.ts';
import type { RunningService } from '../service/start.ts';
import { skipTour, test as base } from './client.ts';

/** A test of the build without a service; `service` only hosts its files. */
export const test = base.extend({ options: { staticDir: 'build/offline' } });

/** The demo keeps no session, so every visit goes through the sign-in. */
export async function openOfflineDemo(page: Page, host: RunningService) {
  await page.goto(host.url);
  await skipTour(page);
  await page.getByRole('textbox').first().fill('demo@example.com');
  await page.keyboard.press('Enter');
  await page.getByText('demo@example.com').waitFor();
  await page.getByRole('textbox').last().fill(OFFLINE_CODE);
}
