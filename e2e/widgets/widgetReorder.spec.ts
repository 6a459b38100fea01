/*
 * Moves a widget first by finger and then by keyboard, and compares the order in which Tab reaches
 * the cards before and after. Navigations of the widget frames are counted throughout, and the
 * count must stay at zero.
 */
import type { Page } from '@playwright/test';
import { expect, test } from '../support/client.ts';
import { fingerOn } from '../support/touch.ts';

test.use({ options: { staticDir: 'build/gallery' } });

/** The cards in focus and screen reader order. */
async function readingOrder(page: Page): Promise<string[]> {
  const names: string[] = [];
  await page.getByTestId('add').focus();
  // Other stops of the Tab key are passed over. At least three Hide buttons must follow the add
  // button, as nothing else ends the loop.
  while (names.length < 3) {
    await page.keyboard.press('Tab');
    const name = await page.evaluate(() => document.activeElement?.getAttribute('aria-label'));
    if (name?.startsWith('Hide')) names.push(name.replace(/^.*“(.*)”.*$/, '$1'));
  }
  return names;
}

test('a dragged widget keeps its page, and its reading order follows its position', async ({
  page,
  service,
}) => {
  await page.goto(`${service.url}/?section=WidgetReorder&locale=en`);
  await page.getByTestId('edit').click();
  await expect(page.getByRole('button', { name: /^Hide/ })).toHaveCount(6);
  const [first, second, third] = await readingOrder(page);
  // A frame still loading would navigate after the listener is set and be counted as a reload.
  for (const frame of page.frames()) await frame.waitForLoadState();
  let loads = 0;
  page.on('framenavigated', (frame) => {
    if (frame !== page.mainFrame()) loads += 1;
  });

  const finger = await fingerOn(page.locator('iframe').first());
  await finger.hold(400);
  await finger.moveBy(200);
  await finger.lift();
  await expect(page.getByTestId('heard')).toHaveText(/^order/);
  expect(await readingOrder(page)).toEqual([second, first, third]);

  await page.getByRole('button', { name: `Move “${first}” widget down` }).press('Enter');
  // The drag left this card second, so one step down makes it third, as the announced position
  // says.
  await expect.poll(() => readingOrder(page)).toEqual([second, third, first]);
  await expect(page.getByText(`“${first}”: position 3 of 6`)).toBeAttached();
  expect(loads).toBe(0);
});
