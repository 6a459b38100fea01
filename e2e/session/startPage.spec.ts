import { expect, test } from '../support/client.ts';

test.describe('in Russian', () => {
  test.use({ locale: 'ru-KZ', viewport: { width: 360, height: 640 } });

  test('a browser that can’t read the client’s code is said to be too old', async ({
    page,
    service,
  }) => {
    // As Safari before 16.4 sees a lookbehind.
    await page.route(/\/index-.*\.js$/, (route) => route.fulfill({ body: '/(?<~a)b/' }));
    await page.goto(service.url);
    await expect(page.getByText('Браузер слишком старый')).toBeInViewport();
  });
});

test('only Safari on a phone is kept from zooming in on a field', async ({ page, service }) => {
  const zoom = page.locator('meta[name=viewport][content*="maximum-scale=1"]');
  await page.goto(service.url);
  await expect(zoom).toHaveCount(0);
  await page.addInitScript(() => {
    CSS.supports = (name: string) => name === '-webkit-touch-callout';
  });
  await page.reload();
  await expect(zoom).toHaveCount(1);
});
