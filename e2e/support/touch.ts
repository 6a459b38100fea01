import type { Locator } from '@playwright/test';

type Point = { x: number; y: number };

/** A touch that can be held and dragged, which Playwright's `tap` can't. */
export async function fingerOn(target: Locator) {
  const page = target.page();
  const session = await page.context().newCDPSession(page);
  const box = await target.boundingBox();
  if (!box) throw new Error('There is nothing to touch');
  const at = { x: box.x + box.width / 2, y: box.y + Math.min(box.height / 2, 120) };
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });

  await send('touchStart', [at]);
  return {
    hold: (ms: number) => page.waitForTimeout(ms),
    /** Moves in small steps, so that gesture recognisers see a drag. */
    async moveBy(way: number, axis: keyof Point = 'y') {
      const steps = Math.ceil(Math.abs(way) / 16);
      const from = at[axis];
      for (let step = 1; step <= steps; step += 1) {
        at[axis] = from + (way * step) / steps;
        await send('touchMove', [at]);
        await page.waitForTimeout(16);
      }
    },
    lift: () => send('touchEnd', []),
  };
}

export async function longPress(target: Locator) {
  const finger = await fingerOn(target);
  await finger.hold(600);
  await finger.lift();
}

/** Taps one place several times, `gap` ms from one touch to the next. */
export async function tapRepeatedly(target: Locator, gap: number, taps = 2) {
  await target.scrollIntoViewIfNeeded();
  const page = target.page();
  const session = await page.context().newCDPSession(page);
  const box = await target.boundingBox();
  if (!box) throw new Error('There is nothing to touch');
  const at = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const start = Date.now();
  // Stamped, or a busy machine would widen the gap.
  const tap = (after: number) => {
    const timestamp = (start + after) / 1000;
    return Promise.all([
      session.send('Input.dispatchTouchEvent', {
        type: 'touchStart',
        touchPoints: [at],
        timestamp,
      }),
      session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp }),
    ]);
  };
  // Not awaited one by one: the browser answers only once the page has dealt with the touch.
  const sent = [tap(0)];
  while (sent.length < taps) {
    await page.waitForTimeout(Math.max(0, start + sent.length * gap - Date.now()));
    sent.push(tap(sent.length * gap));
  }
  await Promise.all(sent);
}
