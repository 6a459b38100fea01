import { chromium } from '@playwright/test';
import { findChromium } from '../../scripts/chromium.ts';
import { buildWebPages } from '../../scripts/generate/webPages.ts';
import { openPages, type LoadTimes } from './openPages.ts';

/** Opens twenty widget pages at once as the feed does, then the same charts drawn with a well-known library. */

const PAGES = 20;
const ROUNDS = 7;

await buildWebPages();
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

const { first, last } = medianTimes(ours);
const library = medianTimes(theirs);
console.log(`A page without its figures: ${weighPage()} bytes`);
console.log(`Ready of ${PAGES} pages, first and last: ${first} ms, ${last} ms`);
console.log(`The same charts drawn with Apache ECharts: ${library.first} ms, ${library.last} ms`);
console.log(`Our share of its time: ${share(first, library.first)}, ${share(last, library.last)}`);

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
