import { expect, test, type Page } from '@playwright/test';
import { READY, showWidget } from './widgetPage.ts';

/** The content under an opened widget's close button, and how it was adjusted. */
async function keepOut(page: Page, inside: string) {
  await showWidget(page, {
    presentation: 'detail',
    detailKeepOut: 'apply',
    body: `<div class="content"><div class="card" style="padding:0 16px"><div class="widget-body">${inside}</div></div></div>${READY}`,
  });
  await expect.poll(() => page.evaluate(() => window.__pelmoraKeepOut?.report.zone)).toBeTruthy();
  return page.evaluate(() => window.__pelmoraKeepOut!.run());
}

test('a title that runs under the button ends before it', async ({ page }) => {
  const report = await keepOut(
    page,
    '<div class="title" style="white-space:nowrap;overflow:hidden;text-overflow:ellipsis">Выручка всех ресторанов сети за выбранный период</div><p>Ниже</p>',
  );
  expect(report).toMatchObject({
    zone: { left: 338, top: 72, right: 402, bottom: 124 },
    raw: ['div.title:Выручка всех ресторанов '],
    moved: ['div.title:Выручка всех ресторанов  +56'],
    leftover: [],
  });
});

test('the rows of a table move together', async ({ page }) => {
  const row = (name: string, value: string) =>
    `<div class="row" style="display:flex;justify-content:space-between"><span>${name}</span><b>${value}</b></div>`;
  const report = await keepOut(
    page,
    `<div class="table">${row('Абая', '120')}${row('Достык', '98')}${row('Есиль', '76')}${row('Чуй', '54')}${row('Навои', '31')}</div>`,
  );
  expect(report.moved).toEqual([expect.stringMatching(/^div\.table:.* \+56$/s)]);
  expect(report.leftover).toEqual([]);
  const edges = await page
    .locator('b')
    .evaluateAll((values) => values.map((value) => value.getBoundingClientRect().right));
  expect(new Set(edges).size).toBe(1);
});

test('what cannot get narrower goes below the button', async ({ page }) => {
  const report = await keepOut(
    page,
    '<div><canvas style="width:370px;height:30px"></canvas></div>',
  );
  expect(report.moved.join()).toMatch(/↓/);
  expect(report.leftover).toEqual([]);
  const box = await page.locator('canvas').boundingBox();
  expect(box?.y).toBeGreaterThanOrEqual(124);
});
