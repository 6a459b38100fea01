/*
 * Tests what the start page itself decides, before or without the client's code. It has to tell a
 * browser that can't parse the code from a host that sends something else in its place, although
 * both end in a syntax error. It also limits zooming, but only where the browser shows a feature
 * of Safari on a phone.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../support/client.ts';

test.describe('in Russian', () => {
  test.use({ locale: 'ru-KZ', viewport: { width: 360, height: 640 } });

  const tooOld = (page: Page) => page.getByText('Браузер слишком старый');

  test('a browser that can’t read the client’s code is said to be too old', async ({
    page,
    service,
  }) => {
    await page.route(`${service.url}/`, async (route) => {
      // The real page is fetched and then changed in one place. “(?<~” begins a group name with a
      // character that isn't allowed there, so this pattern fails to parse in today's browsers
      // too.
      const response = await route.fetch();
      // As Safari before 16.4 sees a lookbehind.
      const body = (await response.text()).replace('(?<!', '(?<~');
      await route.fulfill({ response, body });
    });
    // With the script files blocked, the message can come only from the page itself.
    await page.route(/\.js$/, (route) => route.abort());
    await page.goto(service.url);
    await expect(tooOld(page)).toBeInViewport();
  });

  test('a browser isn’t called too old when something else comes in place of the code', async ({
    page,
    service,
  }) => {
    // HTML read as a script is a SyntaxError as well, so the kind of error alone doesn't show that
    // a browser is too old.
    await page.route(/\/index-.*\.js$/, (route) => route.fulfill({ body: '<!doctype html>' }));
    const failure = page.waitForEvent('pageerror');
    await page.goto(service.url);
    expect((await failure).name).toBe('SyntaxError');
    await expect(page.locator('#splash')).toBeVisible();
    await expect(tooOld(page)).toHaveCount(0);
  });
});

test('only Safari on a phone is kept from zooming in on a field', async ({ page, service }) => {
  const zoom = page.locator('meta[name=viewport][content*="maximum-scale=1"]');
  await page.goto(service.url);
  await expect(zoom).toHaveCount(0);
  // Takes effect at the next load, hence the reload. The replacement says yes to a single
  // property, one that Safari on iOS knows and desktop browsers don't.
  await page.addInitScript(() => {
    CSS.supports = (name: string) => name === '-webkit-touch-callout';
  });
  await page.reload();
  await expect(zoom).toHaveCount(1);
});
