import type { Page } from '@playwright/test';
import { expect } from './client.ts';

/**
 * Reloads a page in which something has just been closed. Within milliseconds of that, which no person manages, the
 * client's own steps through the history would abort the reload.
 */
export async function reloadPage(page: Page) {
  await expect.poll(() => page.evaluate(() => window.history.state?.depth ?? 0)).toBe(0);
  await page.reload();
}
