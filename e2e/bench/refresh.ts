import type { Browser } from '@playwright/test';
import { startService } from '../../service/start.ts';
import { PHONE } from '../support/phone.ts';
import { returnToPage } from '../support/returnToPage.ts';
import { openSignedIn } from '../support/signedIn.ts';

const SLOWER = 4;
const HOUR_MS = 3_600_000;
/** Longer than the cards of a feed take to follow a refresh, one after another. */
const SETTLED_MS = 6_000;

/**
 * The longest times during which the client could answer no finger while a refresh brought new figures to every
 * widget, on a processor slowed four times; longest first.
 */
export async function refreshBlocks(browser: Browser, widgets: number): Promise<number[]> {
  let hours = 0;
  const now = () => new Date(Date.now() + hours * HOUR_MS);
  const service = await startService({ staticDir: 'build/web', scene: { widgets }, now });
  const page = await browser.newPage(PHONE);
  try {
    await openSignedIn(page, service);
    await page
      .locator('iframe')
      .nth(widgets - 1)
      .waitFor({ state: 'attached' });
    await page.waitForTimeout(SETTLED_MS);
    const session = await page.context().newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    await page.evaluate(() => {
      globalThis.blocks = [];
      new PerformanceObserver((tasks) => {
        globalThis.blocks.push(...tasks.getEntries().map(({ duration }) => Math.round(duration)));
      }).observe({ type: 'longtask' });
    });
    // The sample's figures change with each hour.
    hours += 1;
    await returnToPage(page);
    await page.waitForTimeout(SETTLED_MS);
    return (await page.evaluate(() => globalThis.blocks)).sort((one, other) => other - one);
  } finally {
    await page.close();
    await service.close();
  }
}

declare global {
  var blocks: number[];
}
