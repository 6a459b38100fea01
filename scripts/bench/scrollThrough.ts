import { setTimeout } from 'node:timers/promises';
import type { CDPSession, Page } from '@playwright/test';

export type Rows = { selector: string; count: number; towards: 'top' | 'bottom' };

export type Scroll = {
  /** Milliseconds from each frame of the page's main thread to its next. */
  frames: number[];
  /** How many different rows have been on screen. */
  rowsSeen: number;
};

declare global {
  var recording: { frames: number[]; seen: Set<unknown> };
}

/** 400 points in 160 ms; the list flings on until the next one. */
const FLICK = { steps: 10, stepPoints: 40, stepMs: 16, pauseMs: 300 };
const FRUITLESS_FLICKS = 6;

/** Flicks until every row has been on screen, or until flicking brings no new one. */
export async function scrollThrough(page: Page, session: CDPSession, rows: Rows): Promise<Scroll> {
  await page.evaluate(record, rows.selector);
  let rowsSeen = 0;
  for (let fruitless = 0; rowsSeen < rows.count && fruitless < FRUITLESS_FLICKS;) {
    await flick(session, rows.towards);
    const seen = await page.evaluate(() => recording.seen.size);
    fruitless = seen > rowsSeen ? 0 : fruitless + 1;
    rowsSeen = seen;
  }
  return { frames: await page.evaluate(() => recording.frames), rowsSeen };
}

async function flick(session: CDPSession, towards: Rows['towards']) {
  const [from, step] = towards === 'bottom' ? [650, -FLICK.stepPoints] : [250, FLICK.stepPoints];
  const sent: Promise<unknown>[] = [];
  // Not awaited one by one: a finger doesn't slow down for a busy page.
  function send(type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) {
    const touchPoints = y === undefined ? [] : [{ x: 200, y }];
    sent.push(session.send('Input.dispatchTouchEvent', { type, touchPoints }));
  }
  send('touchStart', from);
  for (let count = 1; count <= FLICK.steps; count += 1) {
    await setTimeout(FLICK.stepMs);
    send('touchMove', from + count * step);
  }
  send('touchEnd');
  await Promise.all([...sent, setTimeout(FLICK.pauseMs)]);
}

/** Runs in the page. */
function record(selector: string) {
  const { frames, seen } = (globalThis.recording = { frames: [] as number[], seen: new Set() });

  let last = performance.now();
  requestAnimationFrame(function onFrame() {
    // Not the frame's own timestamp: that is when it was due, not when the page got to it.
    const now = performance.now();
    frames.push(now - last);
    last = now;
    requestAnimationFrame(onFrame);
  });

  const onScreen = new IntersectionObserver((entries) => {
    for (const { target, isIntersecting } of entries) {
      if (!isIntersecting) continue;
      // A virtualised list may mount the same row twice.
      seen.add(target.getAttribute('aria-label') ?? target);
      onScreen.unobserve(target);
    }
  });
  function watch(node: Node) {
    if (!(node instanceof Element)) return;
    if (node.matches(selector)) onScreen.observe(node);
    for (const row of node.querySelectorAll(selector)) onScreen.observe(row);
  }
  watch(document.body);
  new MutationObserver((changes) => {
    for (const { addedNodes } of changes) addedNodes.forEach(watch);
  }).observe(document.body, { childList: true, subtree: true });
}
