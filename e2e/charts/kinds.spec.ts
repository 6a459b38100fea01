/*
 * Draws each sample chart with its edge cases on one page in a real browser, then looks for
 * missing marks, broken numbers, stray labels and script errors.
 */
import { expect, test } from '@playwright/test';
import { CHART_FIGURES } from './figures/all.ts';
import { EDGE_CASES } from './figures/edgeCases.ts';
import { chartSheet } from './sheet.ts';

for (const spec of CHART_FIGURES) {
  // The kind is the whole difference between titles, and Playwright rejects duplicate titles, so
  // each kind may occur once.
  test(`${spec.kind} draws good figures and bad ones`, async ({ page }) => {
    const errors: string[] = [];
    // Listens before the content is set, since the sheet draws its charts while it loads.
    page.on('pageerror', ({ message }) => errors.push(message));
    const bad = Object.entries(EDGE_CASES).map(([name, change]) => ({ name, spec: change(spec) }));
    await page.setContent(chartSheet([{ name: 'good', spec }, ...bad]));

    // The sheet keeps the order of its input, so the first section is the good chart in light
    // colours.
    const good = page.locator('section').first();
    expect(await good.locator('[data-pelmora-chart-mark]').count()).toBeGreaterThan(0);
    await expect(good.locator('[data-pelmora-chart-empty]')).toHaveCount(0);
    // NaN throws nothing: it only produces invisible shapes.
    expect(await page.content()).not.toMatch(/="[^"]*(NaN|undefined)/);
    // The function runs inside the page, so it cannot use anything from this module.
    expect(await page.evaluate(strayLabels)).toEqual([]);
    expect(errors).toEqual([]);
  });
}

/** Labels that overflow their card, prefixed with the name of their chart. */
function strayLabels(): string[] {
  return Array.from(document.querySelectorAll('section')).flatMap((section) => {
    const card = section.querySelector('article')?.getBoundingClientRect();
    return Array.from(section.querySelectorAll('svg text'))
      .filter((text) => {
        const { left, right, bottom } = text.getBoundingClientRect();
        // Without a card each label counts as stray, so a missing card fails the test.
        return !card || left < card.left || right > card.right || bottom > card.bottom;
      })
      .map((text) => `${section.querySelector('small')?.textContent}: ${text.textContent}`);
  });
}
