import { expect, test } from '../support/client.ts';
import { recordLoadedCode } from '../support/loadedCode.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

// The first visit can't know yet that somebody is signed in, so each test starts again.
test.beforeEach(async ({ page, service }) => {
  await openSignedIn(page, service);
  await page.locator('iframe').first().waitFor();
});

test('a signed-in start does not load the tour', async ({ page }) => {
  const loadedCode = recordLoadedCode(page);
  await page.reload();
  await page.locator('iframe').first().waitFor();
  const found = (await loadedCode()).match(/SignedInApp|tour-skip|tour-orbit|tour-chat/g);
  expect(new Set(found)).toEqual(new Set(['SignedInApp']));
});

test('a signed-in start fetches its few scripts before it knows the session', async ({
  page,
  service,
}) => {
  service.control.hold('/auth/me');
  await page.reload();
  const scripts = () =>
    page.evaluate(() =>
      performance.getEntriesByType('resource').flatMap(({ name }) => /[^/]+\.js$/.exec(name) ?? []),
    );
  await expect.poll(scripts).toContainEqual(expect.stringMatching(/^SignedInApp/));
  // Web views are shared with what's new. A further small chunk belongs in `sharedByFirstScreens.web.ts`.
  await expect
    .poll(async () => (await scripts()).filter((name) => name.startsWith('__shared')))
    .toHaveLength(1);
});
