import { expect, type Page } from '@playwright/test';

export async function switchOrganisation(page: Page, name: string) {
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: /^Switch organization/ }).click();
  const row = page.getByRole('button', { name: new RegExp(`^${name},`) });
  await row.click();
  await expect(row).toBeHidden();
}
