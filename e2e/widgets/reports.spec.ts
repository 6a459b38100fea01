import { expect, test } from '@playwright/test';
import { READY, showWidget } from './widgetPage.ts';

const card = (inside = '', style = '') =>
  `<div class="content" style="${style}"><div class="card" style="height:200px;padding:16px">${inside}</div></div>${READY}`;

test('a page posts its height first, then posts ready twice', async ({ page }) => {
  const messages = await showWidget(page, { body: card() });
  await expect
    .poll(async () => (await messages()).filter(({ type }) => type === 'widget-ready'))
    .toEqual(Array(2).fill({ type: 'widget-ready', hasDetails: false, cardPaddingTop: 16 }));
  expect((await messages())[0]).toEqual({ type: 'widget-height', h: 200 });
});

test('only a changed height is posted, unless the client asks', async ({ page }) => {
  const messages = await showWidget(page, { body: card() });
  const heights = async () => (await messages()).flatMap(({ h }) => (h === undefined ? [] : [h]));
  await expect.poll(async () => (await messages()).length).toBeGreaterThan(3);
  const before = (await heights()).length;
  await page.evaluate(() => {
    document.querySelector<HTMLElement>('.card')!.style.height = '120px';
  });
  await expect.poll(async () => (await heights()).slice(before)).toEqual([120]);
  await page.evaluate(() => window.__pelmoraReportWidgetHeight?.());
  expect((await heights()).slice(before)).toEqual([120, 120]);
});

test('a widget that stays transparent still reports ready', async ({ page }) => {
  const messages = await showWidget(page, { body: card('', 'opacity:0!important') });
  await expect
    .poll(async () => (await messages()).some(({ type }) => type === 'widget-ready'))
    .toBe(true);
});

for (const [details, hasDetails] of [
  ['<div class="widget-details"><div class="widget-details-inner"> </div></div>', false],
  ['<div class="widget-details" hidden><div class="widget-details-inner"><svg/></div></div>', true],
  ['<div class="details">Самый сильный час</div>', true],
] as const) {
  test(`${details} is ${hasDetails ? 'more' : 'nothing more'} to show`, async ({ page }) => {
    const messages = await showWidget(page, { body: card(details), presentation: 'detail' });
    await expect
      .poll(async () => (await messages()).find(({ type }) => type === 'widget-ready')?.hasDetails)
      .toBe(hasDetails);
    if (hasDetails) await expect(page.locator('.widget-details, .details')).toBeVisible();
  });
}
