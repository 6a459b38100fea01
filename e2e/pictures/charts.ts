import { chromium } from '@playwright/test';
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { findChromium } from '../../scripts/chromium.ts';
import { buildWebPages } from '../../scripts/generate/webPages.ts';
import { CHART_FIGURES } from '../charts/figures/all.ts';
import { EDGE_CASES } from '../charts/figures/edgeCases.ts';

/**
 * Renders charts for visual review, light and dark: `npm run make:charts -- [kind…]`; all kinds by default.
 * Writes a page and a screenshot per kind to build/charts: its sizes, tooltip and edge cases.
 */

await buildWebPages();
// Imported late, to get the kit that was just built.
const { chartSheet } = await import('../charts/sheet.ts');

const folder = path.join(import.meta.dirname, '../../build/charts');
const asked = process.argv.slice(2);
const figures = CHART_FIGURES.filter(({ kind }) => asked.length === 0 || asked.includes(kind));
await mkdir(folder, { recursive: true });

const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({
  viewport: { width: 804, height: 874 },
  deviceScaleFactor: 1.5,
});
page.on('pageerror', (error) => console.error(`${page.url()}: ${error.message}`));

for (const spec of figures) {
  await picture(spec.kind, [
    ...(['spark', 'compact', 'standard', 'detail'] as const).map((size) => ({
      name: size,
      spec: { ...spec, size },
    })),
    { name: 'tooltip', spec, activate: 2 },
  ]);
  await picture(
    `${spec.kind}-edges`,
    Object.entries(EDGE_CASES).map(([name, change]) => ({ name, spec: change(spec) })),
  );
}
await browser.close();

async function picture(name: string, charts: Parameters<typeof chartSheet>[0]) {
  const file = path.join(folder, name);
  await writeFile(`${file}.html`, chartSheet(charts));
  await page.goto(pathToFileURL(`${file}.html`).href);
  await page.evaluate(() => document.fonts.ready);
  await page.screenshot({ path: `${file}.png`, fullPage: true });
  console.log(path.relative(process.cwd(), `${file}.png`));
}
