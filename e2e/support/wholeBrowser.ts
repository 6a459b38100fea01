import { chromium, type BrowserContext, type Page } from '@playwright/test';
import path from 'node:path';
import { findChromium } from '../../scripts/chromium.ts';
import { test as base, expect } from './client.ts';
import { PHONE } from './phone.ts';

const EXTENSION = path.resolve('e2e/support/backButton');

/** A test in a browser that has buttons. Its back button skips what a page added without being touched. */
export const test = base.extend({
  context: async ({ headless }, provide, testInfo) => {
    testInfo.skip(!findChromium('full'), 'a whole Chromium is not installed');
    const context = await chromium.launchPersistentContext('', {
      ...PHONE,
      headless,
      executablePath: findChromium('full'),
      args: [`--load-extension=${EXTENSION}`],
      ignoreDefaultArgs: ['--disable-extensions'],
    });
    await provide(context);
    await context.close();
  },
});

/** Presses a button of the browser's, which Playwright's `goBack` does not. */
export const pressBrowser = (context: BrowserContext, name: 'goBack' | 'goForward') =>
  callExtension(context, `press("${name}")`);

/** Opens the current tab anew, with its history but without its page. */
export async function restoreTab(context: BrowserContext, way: 'duplicate' | 'discard') {
  const before = context.pages();
  const url = before.at(-1)?.url();
  await callExtension(context, `restore("${way}")`);
  const restored = () =>
    context.pages().find((page) => !before.includes(page) && page.url() === url);
  await expect.poll(restored).toBeTruthy();
  return restored() as Page;
}

async function callExtension(context: BrowserContext, call: string) {
  const worker = context.serviceWorkers()[0] ?? (await context.waitForEvent('serviceworker'));
  await worker.evaluate(call);
}

/** The heading of the topmost screen. Locators won't do: to the browser each look of theirs is a touch. */
export async function headingUntouched(page: Page): Promise<unknown> {
  const session = await page.context().newCDPSession(page);
  const expression = `[...document.querySelectorAll('[role=heading], h1')]
    .findLast((heading) => heading.checkVisibility() && !heading.closest('[inert]'))?.innerText`;
  const { result } = await session.send('Runtime.evaluate', { expression });
  await session.detach();
  return result.value;
}
