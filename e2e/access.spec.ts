/*
 * Opens two signed-in pages against one service, under different people and languages, and checks
 * that text from the right organisation shows on both.
 */
import { expect, test } from './client.ts';
import { openSignedIn } from './signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('two people each see their own organisation in their own language', async ({
  page,
  secondPage,
  service,
}) => {
  await openSignedIn(page, service, { org: 'tal' });
  await openSignedIn(secondPage, service, { as: 'sofia', language: 'ru' });
  await expect(page.getByText('Shops').first()).toBeVisible();
  await expect(secondPage.getByText('Вся сеть').first()).toBeVisible();
});
