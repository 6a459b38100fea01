/*
 * Plays two people working on the same dashboards: one through the page, the other through direct
 * calls to the service. It checks that reopening the picker brings in the other person's rename
 * and deletion, and that a refused rename keeps the typed name for another try. The steps share
 * one session and one service state, so their order matters.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { field } from '../support/uncovered.ts';

test.use({ options: { scene: { widgets: 2 } } });

/**
 * Presses and holds a row with the mouse to bring up its actions. Hovering first places the
 * pointer, because the raw mouse calls take no target of their own. The last match is used, as
 * several buttons may carry the same name.
 */
async function hold(page: Page, name: string) {
  // Waits until the row stops animating.
  await page.getByRole('button', { name, exact: true }).last().hover();
  await page.mouse.down();
  // The button stays down for 900 ms so that the press counts as a long one. A quick press would
  // act as an ordinary click.
  await page.waitForTimeout(900);
  await page.mouse.up();
}

test('two people change the same dashboards', async ({ page, service }) => {
  const { control } = service;
  const path = '/orgs/mindal/dashboards';
  await openSignedIn(page, service);
  const opener = page.getByRole('button', { name: 'Choose dashboard' });
  await opener.click();
  const row = (name: string) => page.getByRole('button', { name, exact: true });

  // The first user copies a dashboard and lands on the copy.
  await row('New dashboard').click();
  await page.getByText('From an existing dashboard').click();
  await row('Kitchen and stock').last().click();
  await page.getByRole('button', { name: 'Create dashboard' }).click();
  await expect(opener).toContainText('Kitchen and stock 2');

  // The other one renames a dashboard and deletes another meanwhile.
  await control.callAs('daniyar', 'PATCH', `${path}/almaty`, { name: 'Almaty today' });
  // Both calls go straight to the service while the first person's page is open, so the page
  // learns of them from the service and not from its own actions.
  await control.callAs('daniyar', 'DELETE', `${path}/delivery`);
  await page.getByRole('button', { name: 'Close' }).last().click();
  await opener.click();
  await expect(row('Almaty today')).toBeVisible();
  await expect(row('Delivery and reviews')).toHaveCount(0);

  // A rejected name stays in its input.
  await hold(page, 'My month');
  await page.getByRole('button', { name: 'Rename' }).click();
  control.refuse(`PATCH ${path}/month`, {}, 1);
  await field(page).fill('My year');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(field(page)).toHaveValue('My year');
  // The refusal covered one request, so the same Save now succeeds with the name that stayed in
  // the field.
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(row('My year')).toBeVisible();
});
