import type { Page } from '@playwright/test';
import { press } from '../support/buttons.ts';

/** Opens the data screen from the profile, then presses on through the given rows. */
export async function openData(page: Page, ...rows: (string | RegExp)[]) {
  await page.getByRole('tab').last().click();
  await press(page, /^Data\b/, ...rows);
}
