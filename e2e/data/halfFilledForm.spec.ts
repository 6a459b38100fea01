/*
 * Checks that a half-filled connection form survives the loss of its page, except for the
 * password, and that its draft is gone after a successful connection. Two pages of one browser
 * context stand for the app before and after, sharing storage and sign-in.
 */
import { asksBeforeReload } from '../support/asksBeforeReload.ts';
import { press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { openData } from './dataScreens.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('a form that the phone dropped with its page is there to be finished, without its password', async ({
  page,
  context,
  service,
}) => {
  await openSignedIn(page, service);
  const form = [/^Mindal Navoi/, 'Connect a source', /^iiko A restaurant/];
  await openData(page, ...form);
  await page.getByLabel('Password').fill('s3cret-pass');
  // Typing the password alone is enough for the page to ask before a reload. Polling allows the
  // guard a moment to be set up.
  await expect.poll(() => asksBeforeReload(page)).toBe(true);
  await page.getByLabel('Server').fill('pos.example.com');
  await page.getByLabel('Login').fill('api');
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('s3cret');
  await page.close();

  // A new page in the same context keeps localStorage but none of the first page's memory, so the
  // values found below must come from storage.
  const next = await context.newPage();
  await next.goto(service.url);
  await openData(next, ...form);
  await expect(next.getByLabel('Server')).toHaveValue('pos.example.com');
  await expect(next.getByLabel('Login')).toHaveValue('api');
  await next.getByLabel('Password').fill('between us');
  await press(next, 'Connect');
  await expect(next.getByLabel('Password')).toBeHidden();
  await next.reload();
  await openData(next, ...form);
  // After the connection went through, the same form opens empty. The reload rules out values that
  // were merely kept in memory.
  await expect(next.getByLabel('Server')).toHaveValue('');
});
