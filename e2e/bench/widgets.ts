import { chromium } from '@playwright/test';
import { exportBuild } from '../../scripts/checks/builds.ts';
import { findChromium } from '../../scripts/chromium.ts';
import { buildGenerated } from '../../scripts/generated.ts';
import { openPages, type LoadTimes } from './openPages.ts';
import { refreshBlocks } from './refresh.ts';

/**
 * Opens twenty widget pages at once as the feed does, then the same charts drawn with a well-known library. Then the
 * client gets new figures for twenty widgets, in a browser whose processor is slowed four times: the goal is that it
 * is never busy for 100 ms.
 */

const PAGES = 20;
const ROUNDS = 7;

await buildGenerated();
const { ok, output } = await exportBuild('web');
if (!ok) throw new Error(output);
// Imported late, to get the bundles that were just built.
const { widgetPages, weighPage } = await import('./widgetPages.ts');
const { libraryPages } = await import('./libraryPages.ts');

const browser = await chromium.launch({ executablePath: findChromium() });
const window = await browser.newPage();
const ours: LoadTimes[] = [];
const theirs: LoadTimes[] = [];
// The first round is a warm-up; runs are interleaved, so that machine load affects both equally.
for (let round = 0; round <= ROUNDS; round += 1) {
  const own = await openPages(window, widgetPages(PAGES));
  const library = await openPages(window, libraryPages(PAGES));
  if (round > 0) {
    ours.push(own);
    theirs.push(library);
  }
}
await browser.close();

// Widget pages would otherwise get a process of their own, which is not slowed.
const args = ['--disable-site-isolation-trials'];
const slowed = await chromium.launch({ executablePath: findChromium(), args });
const blocks = await refreshBlocks(slowed, PAGES);
await slowed.close();

const { first, last } = medianTimes(ours);
const library = medianTimes(theirs);
console.log(`A page without its figures: ${weighPage()} bytes`);
console.log(`Ready of ${PAGES} pages, first and last: ${first} ms, ${last} ms`);
console.log(`The same charts drawn with Apache ECharts: ${library.first} ms, ${library.last} ms`);
console.log(`Our share of its time: ${share(first, library.first)}, ${share(last, library.last)}`);
console.log(
  `New figures for ${PAGES} widgets: busy for ${blocks.slice(0, 5).join(', ')} ms at the longest`,
);

function medianTimes(samples: LoadTimes[]): LoadTimes {
  const median = (times: number[]) =>
    Math.round(times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? NaN);
  return {
    first: median(samples.map((opening) => opening.first)),
    last: median(samples.map((opening) => opening.last)),
  };
}

function share(time: number, whole: number): string {
  return `${Math.round((100 * time) / whole)} %`;
}
