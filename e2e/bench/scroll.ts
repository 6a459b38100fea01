import { chromium, type CDPSession, type Page } from '@playwright/test';
import { exportBuild } from '../../scripts/checks/builds.ts';
import { provideChromium } from '../../scripts/chromium.ts';
import { buildGenerated } from '../../scripts/generated.ts';
import { startService } from '../../service/start.ts';
import { PHONE } from '../support/phone.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { LONG_LISTS, type LongList } from './longLists.ts';
import { scrollThrough, type Rows, type Scroll } from './scrollThrough.ts';

/**
 * Counts the frames over 50 ms while a finger scrolls through each long list, in a browser whose processor is
 * slowed four times. The goal is none.
 */

const SLOWER = 4;
const LONG_FRAME_MS = 50;
const PLANTED = { tasks: 3, ms: 60 };

await buildGenerated();
const { ok, output } = await exportBuild('web');
if (!ok) throw new Error(output);

const browser = await chromium.launch({
  executablePath: await provideChromium(),
  // Widget pages would otherwise get a process of their own, which is not slowed.
  args: ['--disable-site-isolation-trials'],
});
try {
  const table: Record<string, object> = {};
  for (const list of LONG_LISTS) table[list.name] = summary(await withList(list, scrollThrough));
  console.table(table);
  const caught = await withList(LONG_LISTS[0]!, scrollWithPlantedTasks);
  console.log(`Control: ${caught} of ${PLANTED.tasks} planted tasks showed as long frames`);
  if (caught < PLANTED.tasks) process.exitCode = 1;
} finally {
  await browser.close();
}

function summary({ points, frames, longTasks }: Scroll) {
  const sorted = frames.toSorted((one, other) => one - other);
  return {
    points: Math.round(points),
    frames: frames.length,
    'median, ms': Math.round(sorted[Math.floor(sorted.length / 2)] ?? NaN),
    'longest, ms': Math.round(sorted.at(-1) ?? NaN),
    'over 50 ms': frames.filter((ms) => ms > LONG_FRAME_MS).length,
    'long tasks': longTasks,
  };
}

async function withList<Result>(
  { rows, widgets, seed, open }: LongList,
  measure: (page: Page, session: CDPSession, rows: Rows) => Promise<Result>,
): Promise<Result> {
  const service = await startService({ staticDir: 'build/web', scene: { widgets } });
  const page = await browser.newPage(PHONE);
  try {
    seed?.(service);
    await openSignedIn(page, service);
    await settle(page);
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    await open(page);
    return await measure(page, session, rows);
  } finally {
    await page.close();
    await service.close();
  }
}

/** Waits out the start and its idle preloads, which `bench:start` is about. */
async function settle(page: Page) {
  await page.locator('iframe').first().waitFor();
  await page.waitForTimeout(5_000);
}

/** Blocks the page in some of its scroll events, and counts how many of those very frames were recorded as long. */
async function scrollWithPlantedTasks(page: Page, session: CDPSession, rows: Rows) {
  const planted = await page.evaluateHandle(({ tasks, ms }) => {
    const frameIndices: number[] = [];
    let events = 0;
    function block() {
      events += 1;
      if (events % 5 !== 0 || frameIndices.length === tasks) return;
      frameIndices.push(frameTimes.length);
      const until = performance.now() + ms;
      while (performance.now() < until);
    }
    addEventListener('scroll', block, { capture: true });
    return frameIndices;
  }, PLANTED);
  const { frames } = await scrollThrough(page, session, rows);
  const indices = await planted.jsonValue();
  return indices.filter((index) => (frames[index] ?? 0) > LONG_FRAME_MS).length;
}
