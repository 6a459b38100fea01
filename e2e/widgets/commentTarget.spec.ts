import { expect, test } from '@playwright/test';
import { loadClientModules } from '../../scripts/clientModules.ts';
import { READY, showWidget } from './widgetPage.ts';

type Bridge = { WIDGET_COMMENT_BRIDGE_SCRIPT: string };

const { WIDGET_COMMENT_BRIDGE_SCRIPT } = await loadClientModules<Bridge>(
  'web/bundled/commentBridge',
);

const SPEC = JSON.stringify({
  version: 1,
  kind: 'bar',
  title: 'Revenue by hour',
  series: [{ id: 'sum', label: 'Revenue', field: 'sum' }],
  data: [9, 10, 11].map((hour) => ({
    key: `h${hour}`,
    label: `${hour}:00`,
    values: { sum: hour },
  })),
});

test('a pin is named after what people see at its place', async ({ page }) => {
  const messages = await showWidget(page, {
    presentation: 'compact',
    includeWidgetKit: true,
    body: `<div class="content"><div class="card" style="padding:0">
      <div class="widget-details"><h2 style="font-size:20px">A hidden heading</h2></div>
      <div class="blank" style="height:100px"></div>
      <div class="chart"></div>
      <div class="below" style="height:100px"></div></div></div>${READY}
      <script>PelmoraWidgetKit.v1.mountChart(document.querySelector('.chart'), ${SPEC})</script>`,
  });
  await page.addScriptTag({ content: WIDGET_COMMENT_BRIDGE_SCRIPT });

  const targetAt = async (selector: string, part: { x: number; y: number }) => {
    const box = await page.locator(selector).boundingBox();
    if (!box) throw new Error(`${selector} has no box`);
    const [x, y] = [box.x + box.width * part.x, box.y + box.height * part.y];
    await page.evaluate(
      (message) =>
        (window as unknown as { __pelmoraCm: (message: object) => void }).__pelmoraCm(message),
      { type: 'pelmora-cm-point', id: selector, x, y },
    );
    return (await messages()).findLast(({ id }) => id === selector)?.ctx;
  };

  expect(await targetAt('.blank', { x: 0.5, y: 0.5 })).toEqual({ kind: 'widget', label: '' });
  expect(await targetAt('[data-pelmora-index="1"]', { x: 0.5, y: 0.5 })).toEqual({
    kind: 'mark',
    label: '10:00 · 10',
  });
  // The chart's table for screen readers lies here.
  expect(await targetAt('.below', { x: 0, y: 0.6 })).toEqual({ kind: 'widget', label: '' });
});
