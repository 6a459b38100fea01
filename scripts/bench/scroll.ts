import { chromium, type Page } from '@playwright/test';
import { PHONE } from '../../e2e/phone.ts';
import { openSignedIn } from '../../e2e/signedIn.ts';
import { startService } from '../../service/start.ts';
import { exportBuild } from '../checks/builds.ts';
import { provideChromium } from '../chromium.ts';
import { buildGenerated } from '../generated.ts';
import { LONG_LISTS, type LongList } from './longLists.ts';
import { scrollThrough } from './scrollThrough.ts';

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
const results: Record<string, Awaited<ReturnType<typeof measure>>> = {};
try {
  for (const list of LONG_LISTS) results[list.name] = await measure(list);
  const control = await measure(LONG_LISTS[0]!, plantLongTasks);
  results[`control: ${PLANTED.tasks} planted tasks of ${PLANTED.ms} ms`] = control;
  console.table(results);
  if (control['over 50 ms'] < PLANTED.tasks) throw new Error('The planted tasks went unnoticed');
} finally {
  await browser.close();
}

async function measure({ rows, widgets, seed, open }: LongList, prepare?: typeof open) {
  const service = await startService({ staticDir: 'build/web', scene: { widgets } });
  const page = await browser.newPage(PHONE);
  try {
    seed?.(service);
    await openSignedIn(page, service);
    await settle(page);
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    await open(page);
    await prepare?.(page);
    const { frames, points } = await scrollThrough(page, session, rows);
    frames.sort((one, other) => one - other);
    return {
      'points scrolled': Math.round(points),
      frames: frames.length,
      'median, ms': Math.round(frames[frames.length >> 1] ?? NaN),
      'longest, ms': Math.round(frames.at(-1) ?? NaN),
      'over 50 ms': frames.filter((ms) => ms > LONG_FRAME_MS).length,
    };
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

/** Blocks the page in some of its scroll events, to show that the count can be other than zero. */
function plantLongTasks(page: Page) {
  return page.evaluate(({ tasks, ms }) => {
    let events = 0;
    function block() {
      events += 1;
      if (events % 10 !== 0 || events > tasks * 10) return;
      const until = performance.now() + ms;
      while (performance.now() < until);
    }
    addEventListener('scroll', block, { capture: true });
  }, PLANTED);
}
