/*
 * Goes from the profile tab to what lies behind it, one press after another in the given order.
 */
import { expect, type Page } from '@playwright/test';
import { press } from './buttons.ts';

/** Opens the profile, then presses on through the given rows. */
export async function openFromProfile(page: Page, ...rows: (string | RegExp)[]) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, ...rows);
}

export async function switchOrganisation(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: /^Switch organization/ }).click();
  // The comma ends the name, so an organisation whose name merely begins the same way doesn't
  // match.
  const row = page.getByRole('button', { name: new RegExp(`^${name},`) });
  await row.click();
  await expect(row).toBeHidden();
}
