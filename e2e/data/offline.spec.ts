/*
 * Runs the data screens against the offline demo, where repairs, logins and loading are simulated.
 * The first scenario repairs a source after a refused attempt and looks at a loading history; the
 * second connects a spreadsheet and then a database in one session. The typed values steer the
 * outcome in the first, so they aren't arbitrary.
 */
import { button, press } from '../support/buttons.ts';
import { expect } from '../support/client.ts';
import { openOfflineDemo, test } from '../support/offlineDemo.ts';
import { openData } from './dataScreens.ts';

test('the offline demo simulates a repair, a refused login and a loading history', async ({
  page,
  service,
}) => {
  await openOfflineDemo(page, service);
  await openData(page, /^Меридиан/, 'Яндекс Карты. Sign in again', 'Sign in again');
  // This value makes the demo refuse the login, while "example.com" below is accepted. Changing
  // either one changes the branch being tested.
  await page.getByLabel('Branch link').fill('Mirth');
  await press(page, 'Check and save');
  await expect(page.getByText('This account lacks export permissions')).toBeVisible();
  await page.getByLabel('Branch link').fill('example.com');
  await press(page, 'Check and save');
  // The form closes once the simulated check succeeds, which may take longer than the default
  // wait, hence the 15 seconds.
  await expect(page.getByLabel('Branch link')).toBeHidden({ timeout: 15_000 });
  await press(page, 'Back');
  await expect(button(page, 'Яндекс Карты. Working')).toBeVisible();
  await press(page, 'iiko. Working');
  await expect(page.getByText('Loading history since 2019')).toBeVisible();
});

test('the offline demo connects a spreadsheet and a database', async ({ page, service }) => {
  await openOfflineDemo(page, service);
  await openData(page, /^Меридиан/, 'Connect a source', /^Google Sheets/);
  await page.getByLabel('Spreadsheet link').fill('plan');
  await press(page, 'Check access');
  await page.getByRole('checkbox').first().click();
  // The ticked tab needs a description of its contents, so this is filled in before connecting.
  await page.getByLabel(/^What is in this tab/).fill('Monthly budget');
  await press(page, 'Connect', 'Done');
  await expect(button(page, 'Google Sheets. Working')).toBeVisible();

  await press(page, 'Connect a source', /^PostgreSQL/);
  // One placeholder serves all four fields. Exact labels matter here, since a loose match on a
  // word like "User" could hit other controls.
  for (const name of ['Host', 'Database', 'User', 'Password'])
    await page.getByLabel(name, { exact: true }).fill('demo');
  await press(page, 'Check access');
  await page.getByRole('checkbox').first().click();
  await press(page, 'Connect', 'Done');
  // Unlike the spreadsheet, which is working right after Done, the database first shows that its
  // history is loading.
  await expect(button(page, /^PostgreSQL\. Loading history/)).toBeVisible();
});
