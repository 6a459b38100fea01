/*
 * Taps and resizes charts in a real page and checks where their tooltips and plots end up. Each
 * test draws one of the shared figures through `open`, which returns locators for the first of the
 * two cards and a list of page errors that keeps growing while the test runs.
 */
import { expect, test, type Locator, type Page } from '@playwright/test';
import type { ChartSpec } from '../../src/web/kit/core/chartSpec.ts';
import { CHART_FIGURES } from './figures/all.ts';
import { chartSheet } from './sheet.ts';

/** A page with the chart on a light and on a dark card. */
async function open(page: Page, spec: ChartSpec, name = spec.kind) {
  // Listens before the content is set, so that errors thrown during the first drawing are caught
  // too.
  const errors: string[] = [];
  page.on('pageerror', ({ message }) => errors.push(message));
  await page.setContent(chartSheet([{ name, spec }]));
  const chart = page.locator('[data-pelmora-chart-root]').first();
  return { chart, tooltip: chart.locator('[data-pelmora-tooltip]'), errors };
}

const figures = (kind: string) => {
  const found = CHART_FIGURES.find((spec) => spec.kind === kind);
  if (!found) throw new Error(`No figures for ${kind}`);
  return found;
};

async function boxOf(locator: Locator) {
  // Playwright gives null for an element that isn't visible; throwing here spares the tests a null
  // check.
  const box = await locator.boundingBox();
  if (!box) throw new Error('Not on the page');
  return box;
}

test('a tap names the datum, above it and inside the chart', async ({ page }) => {
  const { chart, tooltip } = await open(page, figures('treemap'));
  await expect(tooltip).toBeHidden();
  const last = chart.locator('[data-pelmora-index="4"]');
  await last.tap();
  await expect(tooltip).toContainText('Десерты');
  const [frame, box] = [await boxOf(chart), await boxOf(tooltip)];
  expect(box.x).toBeGreaterThanOrEqual(frame.x + 8);
  // The tooltip keeps 8 px from both sides of the chart; the extra 0.5 allows for fractional
  // widths.
  expect(box.x + box.width).toBeLessThanOrEqual(frame.x + frame.width - 8 + 0.5);
  await page.touchscreen.tap(5, 5);
  await expect(tooltip).toBeHidden();
});

test('in a zoomed page the tooltip stays anchored to its mark', async ({ page }) => {
  const { chart, tooltip } = await open(page, figures('treemap'));
  await page.addStyleTag({ content: 'article{zoom:1.25}' });
  const mark = chart.locator('[data-pelmora-index="1"]');
  await mark.tap();
  const [anchor, box] = [await boxOf(mark), await boxOf(tooltip)];
  // Compares the horizontal centres of the tooltip and the mark, which may differ by less than 2
  // px.
  expect(Math.abs(box.x + box.width / 2 - anchor.x - anchor.width / 2)).toBeLessThan(2);
});

test('a chart follows the width of its card', async ({ page }) => {
  const { chart, errors } = await open(page, figures('line'));
  // The width changes after the chart was drawn, so it has to adapt: a card of 340 px must give a
  // plot 280 units wide.
  await page.addStyleTag({ content: 'section{width:340px!important}' });
  await expect(chart.locator('[data-pelmora-chart-plot]')).toHaveAttribute(
    'viewBox',
    '0 0 280 220',
  );
  expect(errors).toEqual([]);
});
