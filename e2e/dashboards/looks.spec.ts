/*
 * Exercises the icon and colour picker on a gallery page served from a static build, without
 * signing in. The honeycomb of icons is checked through network requests, computed styles and
 * canvas pixels, since what it shows moves between a canvas and separate cell views. The chosen
 * look is read from the text of a look-body element, which the other checks compare against.
 */
import type { Locator } from '@playwright/test';
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { fingerOn } from '../support/touch.ts';

test.use({ options: { staticDir: 'build/gallery' } });

/**
 * Returns the middle of an element in whole pixels, so two centres can be compared for equality: x
 * 10 with width 25 gives 22.5, rounded to 23. An element without a box yields 0, 0 instead of
 * throwing.
 */
async function centreOf(target: Locator) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  return { x: Math.round(x + width / 2), y: Math.round(y + height / 2) };
}

/**
 * Reports which layer is visible now. The canvas counts as drawn if any colour or alpha value in
 * its top left 400 by 400 pixels is above zero, and the views count if at least one cell isn't
 * fully transparent. The pressed cell is left out, so its own opacity can't affect the result.
 */
function whatShows(hive: Locator) {
  return hive.evaluate((surface) => {
    const pixels = surface.querySelector('canvas')?.getContext('2d')?.getImageData(0, 0, 400, 400);
    const cells = [...surface.querySelectorAll('[role=button]:not([aria-pressed=true])')];
    return {
      canvas: pixels?.data.some((value) => value > 0),
      views: cells.some((cell) => getComputedStyle(cell).opacity !== '0'),
    };
  });
}

/**
 * Counts cells that aren't inert yet are fully transparent, which keyboard users could reach
 * without seeing. At rest the count has to be 0.
 */
function focusableButInvisible(hive: Locator) {
  return hive
    .locator('[role=button]:not([inert])')
    .evaluateAll((cells) => cells.filter((cell) => getComputedStyle(cell).opacity === '0').length);
}

test('the honeycomb loads only the sheets near the view, pans, and centres what is picked', async ({
  page,
  service,
}) => {
  const sheets = new Set<string>();
  // The listener is attached before navigation so that the first sheets are counted too. A set
  // keeps repeated requests for one address from raising the total.
  page.on('request', (request) => request.url().endsWith('.webp') && sheets.add(request.url()));
  await page.goto(`${service.url}/?section=IconPage`);
  const hive = page.getByTestId('icon-hive');
  const teapot = button(page, 'Teapot');
  await expect(teapot).toHaveCSS('opacity', '1');
  expect(sheets.size).toBeLessThan(60);
  await expect.poll(() => focusableButInvisible(hive)).toBe(0);

  // Cells let touches through to the honeycomb's own hit test.
  await teapot.tap({ force: true });
  await expect(page.getByTestId('look-body')).toContainText('3d:teapot');
  // The teapot is measured again on each poll while the honeycomb's centre is read once, so this
  // waits for the scroll to end exactly in the middle.
  await expect.poll(() => centreOf(teapot)).toEqual(await centreOf(hive));

  const finger = await fingerOn(hive);
  await finger.moveBy(500);
  // A canvas draws the icons while they move, and their own views take over at rest.
  await expect.poll(() => whatShows(hive)).toEqual({ canvas: true, views: false });
  await finger.lift();
  await expect.poll(() => whatShows(hive)).toEqual({ canvas: false, views: true });
  // The drag of 500 took the teapot out of view and its cell was unmounted. The choice must
  // survive that, as the next check shows.
  await expect(teapot).toHaveCount(0);
  await expect(page.getByTestId('look-body')).toContainText('3d:teapot');
});

test('an own colour is remembered, and letters are cleaned', async ({ page, service }) => {
  await page.goto(`${service.url}/?section=IconPage`);
  const body = page.getByTestId('look-body');
  await button(page, 'Custom color').tap();
  await page.getByTestId('color-field').tap();
  await expect(body).toContainText('"color":"#');
  // Keeps the whole text, with whatever colour the tap produced, so the later comparison needs no
  // fixed colour value.
  const own = await body.innerText();

  await button(page, 'Amber').tap();
  await expect(body).toContainText('"color":"amber"');
  await expect(page.getByText('Picked by the name')).toHaveCount(0);
  await button(page, 'Custom color').tap();
  await expect(body).toHaveText(own);
  await button(page, 'Close palette').tap();

  await button(page, 'Letters').tap();
  await expect(body).toContainText('"letters":"КС"');
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.getByRole('textbox').fill('z ');
  // The input "z " comes out as "Z": the trailing space is dropped and the letter is capitalised.
  await expect(body).toContainText('"letters":"Z"');
  await button(page, 'Icon').tap();
  await expect(body).toContainText('"letters":null');
});
