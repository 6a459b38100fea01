/*
 * Covers connecting a database and a spreadsheet through the data screens. Page routes and service
 * controls produce the awkward answers: a lost reply, tables that fail to load and access details
 * with values left out. The database scenario also checks that one connection request is sent and
 * that the password stays out of localStorage.
 */
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { openData } from './dataScreens.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('connects a database once, after a wrong password and a lost reply, and stores the password nowhere', async ({
  page,
  service,
}) => {
  const field = (name: string) => page.getByLabel(name, { exact: true });
  await openSignedIn(page, service);
  await openData(page, /^Mindal Dostyk\./, 'Connect a source', /PostgreSQL/);
  await expect(page.getByText('203.0.113.24')).toBeVisible();
  await field('Host').fill('db.example.com');
  await field('Database').fill('shop');
  await field('User').fill('reader');
  await field('Password').fill('wrong');
  await press(page, 'Check access');
  await expect(page.getByText(/did not accept these details/)).toBeVisible();

  // Leaving a form with entered details asks first. Cancel has to return to the same form, because
  // only the password is filled in again afterwards.
  await press(page, 'Back');
  await expect(page.getByText(/^Leave without connecting/)).toBeVisible();
  await press(page, 'Cancel');
  await expect(page.getByText(/^Leave without connecting/)).toBeHidden();

  await field('Password').fill('s3cret-pass');
  await press(page, 'Check access');
  // A table that can't be read is listed but can't be ticked.
  await expect(page.getByRole('checkbox', { name: /^audit\.events/ })).toBeDisabled();
  await page.getByRole('checkbox', { name: /^public\.orders/ }).click();
  await press(page, 'Show rows: public.orders');
  await expect(page.getByText('2026-12-03 09:30')).toBeVisible();
  // The fetch lets the service carry out the connection, then the abort hides its answer from the
  // page. To the page this looks like a failure although the source exists, which is when a
  // careless retry would create a second one. Other methods fall through, so reading the list
  // still works.
  await page.route('**/connections', async (route) => {
    if (route.request().method() !== 'POST') return route.fallback();
    await route.fetch();
    await route.abort();
  });
  // Passes on the real progress reply with one table marked as failed, which leads to the message
  // about tables that haven't loaded.
  await page.route('**/ingestion-progress', async (route) => {
    const response = await route.fetch();
    const reply = await response.json();
    for (const entry of reply.data) entry.errors = ['public.orders'];
    await route.fulfill({ response, json: reply });
  });
  // A double click adds a second chance of a duplicate on top of the lost reply. The log further
  // down must still hold exactly one request.
  await button(page, 'Connect').dblclick();
  await expect(page.getByText(/^Some tables haven’t loaded yet/)).toBeVisible();
  await press(page, 'Done');
  expect(service.control.requests('POST /orgs/mindal/connections')).toHaveLength(1);
  await expect(button(page, 'shop. Working')).toBeVisible();
  // Looks for the start of the password, so a partly stored value would be found as well.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('s3cret');
});

test('leaves out what the service has no value for, and tells how to replace an Excel file', async ({
  page,
  service,
}) => {
  service.control.garble('/catalog/custom-meta', { egress_ip: '203.0.113.24' });
  await openSignedIn(page, service);
  await openData(page, /^Mindal Dostyk\./, 'Connect a source', /Google Sheets/);
  await page.getByLabel('Spreadsheet link').fill('https://sheets.example/spreadsheets/d/plan.xlsx');
  await press(page, 'Check access');
  await expect(
    page.getByText('Open the file and choose File → Save as Google Sheets.'),
  ).toBeVisible();
  // A hidden check also passes before anything is drawn, so it comes after the message above has
  // appeared. The answer set up at the start carries an egress_ip and no address to add as a
  // viewer, so that hint must be left out.
  await expect(page.getByText(/add this address as a viewer/)).toBeHidden();
  await expect(page.getByText('Could not load the access details')).toBeHidden();
});
