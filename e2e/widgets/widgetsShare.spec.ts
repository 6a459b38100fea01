/*
 * Follows a public link from its creation to its end, with the owner on one page and a guest on
 * the other. The guest's visit has to come before the sheet is opened again, because the view
 * count is read there. After the link is revoked the guest's page is loaded once more to see it
 * refused.
 */
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('a public link opens for a guest, counts the visit, and stops working once revoked', async ({
  page,
  secondPage,
  service,
}) => {
  async function openSheet() {
    await page.getByTestId('dashboard-header-menu').click();
    await page.getByRole('menuitem', { name: 'Share' }).click();
  }
  await openSignedIn(page, service, { as: 'elena' });
  await openSheet();
  await button(page, /^Change period/).click();
  await button(page, 'Month').click();
  await button(page, 'Apply').click();
  await page.getByRole('radio', { name: '7 days' }).click();
  await button(page, 'Create link').click();

  const url = await page.getByText(/\/public\//).innerText();
  await secondPage.goto(url);
  await expect(secondPage.getByRole('heading', { name: 'All restaurants' })).toBeVisible();

  await button(page, 'Done').click();
  await openSheet();
  // The link was made for 7 days, so this shows that the form starts afresh when the sheet is
  // reopened.
  await expect(page.getByRole('radio', { name: 'No expiry' })).toBeChecked();
  await expect(page.getByText(/· 1 view$/)).toBeVisible();
  await button(page, /^Open link analytics for Month/).click();
  await expect(page.getByTestId('link-visit')).toHaveCount(1);
  await button(page, 'Revoke link').click();
  await expect(page.getByText('Revoke access through this link?')).toBeVisible();
  // The first press only asks; this one, under the same label, confirms.
  await button(page, 'Revoke link').click();
  await expect(page.getByText('Link revoked')).toBeVisible();
  // 410 is the HTTP status for something that is gone.
  expect((await secondPage.reload())?.status()).toBe(410);

  // The sample link has more than one page of visits.
  await button(page, /^Open link analytics for Custom/).click();
  await button(page, 'Show more').click();
  await expect(page.getByTestId('link-visit')).toHaveCount(64);
});
