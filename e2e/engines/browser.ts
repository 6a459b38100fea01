/*
 * Gives a test one driver for whichever engine it names, so the same steps run in Chromium, WebKit
 * and Firefox. Chromium is driven through Playwright's own page, the other two by starters that
 * return the same set of actions. The driver lives for one test and is closed after it.
 */
import type { Page } from '@playwright/test';
import { writeFile } from 'node:fs/promises';
import { hasEngine } from '../../scripts/otherEngines.ts';
import { test as base } from '../support/client.ts';
import type { Driver } from './driver.ts';
import { startFirefox } from './firefox.ts';
import { startWebKit } from './webKit.ts';

export const ENGINES = ['Chromium', 'WebKit', 'Firefox'] as const;

type Engine = (typeof ENGINES)[number];

const driveChromium = (page: Page): Driver => ({
  open: async (url) => void (await page.goto(url)),
  evaluate: (expression) =>
    // The page may remove a frame meanwhile.
    Promise.all(page.frames().map((frame) => frame.evaluate(expression).catch(() => {}))),
  click: (x, y) => page.mouse.click(x, y),
  type: (text) => page.keyboard.type(text),
  goBack: () => page.goBack(),
  screenshot: async () => (await page.screenshot()).toString('base64'),
  close: () => page.close(),
});

/** A test in a browser with the engine that `test.use({ engine })` names. */
export const test = base.extend<{ engine: Engine; browserDriver: Driver }>({
  engine: ['Chromium', { option: true }],
  browserDriver: async ({ engine, page }, provide, testInfo) => {
    // Skipping ends the fixture here, so no engine that isn't installed gets started.
    testInfo.skip(engine !== 'Chromium' && !hasEngine(engine), `${engine} is not installed`);
    // Functions rather than drivers, so that just the chosen engine starts.
    const start = {
      Chromium: () => driveChromium(page),
      WebKit: startWebKit,
      Firefox: startFirefox,
    };
    const driver = await start[engine]();
    await provide(driver);
    // The test's outcome is known once provide returns. The picture has to be taken before the
    // driver closes.
    if (testInfo.status !== testInfo.expectedStatus) {
      const picture = testInfo.outputPath(`${engine}.png`);
      await writeFile(picture, await driver.screenshot(), 'base64');
    }
    await driver.close();
  },
});
