import type { CDPSession, Page } from '@playwright/test';
import { setTimeout } from 'node:timers/promises';

export type Rows = {
  selector: string;
  towards: 'top' | 'bottom';
  /** How many rows there are, or the text of the farthest where rows unmount again. */
  last: number | string;
  /** What moves with the rows and stays mounted; the nearest row by default. */
  mark?: string;
};

export type Scroll = {
  /** Milliseconds from each frame of the page's main thread to its next. */
  frames: number[];
  /** How many single tasks took over 50 ms. A long frame may also be made of short ones, which let input through. */
  longTasks: number;
  /** How far the list moved under the finger. */
  points: number;
};

declare global {
  var frameTimes: number[];
  var longTaskCount: number;
}

/** 400 points in 160 ms; the list flings on until the next one. */
const FLICK = { steps: 10, stepPoints: 40, stepMs: 16, pauseMs: 300 };
const PATIENCE_MS = 120_000;

/** Flicks until the farthest row is on screen; throws if the list never gets there. */
export async function scrollThrough(page: Page, session: CDPSession, rows: Rows): Promise<Scroll> {
  const start = await page.evaluate(placeOf, rows);
  await page.evaluate(recordFrames);
  const deadline = Date.now() + PATIENCE_MS;
  while (Date.now() < deadline) {
    await flick(session, rows.towards);
    const { top, atEnd } = await page.evaluate(placeOf, rows);
    if (!atEnd) continue;
    const recorded = await page.evaluate(() => ({ frames: frameTimes, longTasks: longTaskCount }));
    return { ...recorded, points: Math.abs(top - start.top) };
  }
  throw new Error(`Flicking never reached ${rows.last} of ${rows.selector}`);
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
function placeOf({ selector, towards, last, mark }: Rows) {
  const mounted = [...document.querySelectorAll(selector)];
  if (towards === 'top') mounted.reverse();
  const farthest = mounted.at(-1)!;
  const isLast =
    typeof last === 'number' ? mounted.length === last : farthest.textContent.includes(last);
  const { top, bottom } = farthest.getBoundingClientRect();
  return {
    top: (mark ? document.querySelector(mark)! : mounted[0]!).getBoundingClientRect().top,
    atEnd: isLast && bottom > 0 && top < innerHeight,
  };
}

/** Runs in the page. */
function recordFrames() {
  globalThis.longTaskCount = 0;
  new PerformanceObserver((tasks) => {
    globalThis.longTaskCount += tasks.getEntries().length;
  }).observe({ type: 'longtask' });

  globalThis.frameTimes = [];
  let last = performance.now();
  requestAnimationFrame(function onFrame() {
    // Not the frame's own timestamp: that is when it was due, not when the page got to it.
    const now = performance.now();
    frameTimes.push(now - last);
    last = now;
    requestAnimationFrame(onFrame);
  });
}
