import { expect, test, type Page } from '@playwright/test';
import { READY, showWidget } from './widgetPage.ts';

type Position = { left: number; top: number };

/** Two charts that share a tooltip, each mark 20 pixels wide and high. */
async function showMarks(page: Page, positions: Position[], detailScale = 1) {
  const mark = ({ left, top }: Position, index: number) =>
    `<i data-pelmora-chart-mark data-pelmora-index="${index}" style="position:absolute;width:20px;height:20px;left:${left}px;top:${top}px;background:red"></i>`;
  await showWidget(page, {
    presentation: 'detail',
    detailTopInset: 0,
    detailScale,
    includeWidgetKit: false,
    body: `<div class="content"><div class="card" style="position:relative;color:rgb(1,2,3)">
      ${positions.map((position, index) => `<div class="chart">${mark(position, index)}</div>`).join('')}
      <div id="tip" style="width:100px;height:40px"></div></div></div>${READY}
      <script>
        window.pressed = 0;
        document.body.addEventListener('pointerup', () => (window.pressed += 1));
        for (const root of document.querySelectorAll('.chart')) PelmoraTooltip.mount(root, {
          tooltip: document.querySelector('#tip'),
          render: (mark, tip) => (tip.textContent = 'Mark ' + mark.dataset.pelmoraIndex),
        });
      </script>`,
  });
  return { marks: page.locator('[data-pelmora-chart-mark]'), tip: page.locator('#tip') };
}

const MIDDLE = { left: 180, top: 300 };
const BELOW = { left: 180, top: 500 };

test('a tap keeps the tooltip, another mark takes it over, a press beside it only closes it', async ({
  page,
}) => {
  const { marks, tip } = await showMarks(page, [MIDDLE, BELOW]);
  await marks.first().tap();
  await expect(tip).toHaveText('Mark 0');
  await expect(tip).toHaveCSS('color', 'rgb(1, 2, 3)');
  await marks.last().tap();
  await expect(tip).toHaveText('Mark 1');
  await expect(marks.first()).not.toHaveAttribute('data-pelmora-active');

  const pressed = () => page.evaluate(() => (window as unknown as { pressed: number }).pressed);
  const before = await pressed();
  await page.touchscreen.tap(20, 20);
  await expect(tip).toBeHidden();
  expect(await pressed()).toBe(before);
  await page.touchscreen.tap(20, 20);
  expect(await pressed()).toBe(before + 1);
});

test('a mouse and the keyboard show what they are on, and Escape hides it', async ({ page }) => {
  const { marks, tip } = await showMarks(page, [MIDDLE, BELOW]);
  await marks.first().hover();
  await expect(tip).toBeVisible();
  await page.mouse.move(20, 20);
  await expect(tip).toBeHidden();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await expect(tip).toHaveText('Mark 1');
  await expect(marks.last()).toHaveAttribute('aria-describedby', 'tip');
  await page.keyboard.press('Escape');
  await expect(tip).toBeHidden();
});

for (const [where, mark, scale, box] of [
  ['above its mark', MIDDLE, 1, { x: 140, y: 252 }],
  ['below a mark at the top', { left: 180, top: 10 }, 1, { x: 140, y: 38 }],
  ['inside the window', { left: 380, top: 300 }, 1, { x: 294, y: 252 }],
  ['above its mark in an enlarged page', { left: 160, top: 200 }, 1.25, { x: 162.5, y: 202 }],
] as const) {
  test(`the tooltip stands ${where}`, async ({ page }) => {
    const { marks, tip } = await showMarks(page, [mark], scale);
    await marks.first().tap();
    await expect.poll(() => tip.boundingBox()).toEqual({ ...box, width: 100, height: 40 });
  });
}
