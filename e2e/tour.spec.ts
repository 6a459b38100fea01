import { button } from './support/buttons.ts';
import { expect, skipTour, test } from './support/client.ts';

test('the tour plays, can be skipped midway, and leaves the e-mail field focused', async ({
  page,
  service,
}) => {
  await page.goto(service.url);
  await button(page, 'Start').click();
  await expect(page.getByRole('heading', { name: 'AI operations director' })).toBeVisible();
  await button(page, 'Continue').click();
  await expect(page.getByRole('heading', { name: /Tell AI which metrics/ })).toBeVisible();
  await expect(button(page, 'Continue')).toHaveCount(0);

  await skipTour(page);
  await expect(page.getByPlaceholder('name@example.com')).toBeFocused();
  await expect(page.getByTestId('tour-skip')).toHaveCount(0);
});

test('with reduced motion it is four stills that lead to the sign-in', async ({
  page,
  service,
}) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto(service.url);
  await button(page, 'Start').click();
  for (const scene of ['overview', 'widget', 'chat']) {
    await page
      .getByTestId(`tour-${scene}`)
      .getByRole('button', { name: 'Continue' })
      .click({ timeout: 10_000 });
  }
  await expect(page.getByPlaceholder('name@example.com')).toBeVisible();
});

test('Skip works although the scenes never arrive', async ({ page, service }) => {
  let refused = false;
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    if (!(await response.text()).includes('tour-orbit')) return route.fulfill({ response });
    refused = true;
    return route.abort();
  });
  await page.goto(service.url);
  await expect.poll(() => refused).toBe(true);
  await expect(button(page, 'Try again')).toBeVisible();
  await skipTour(page);
  await expect(page.getByPlaceholder('name@example.com')).toBeVisible();
});
