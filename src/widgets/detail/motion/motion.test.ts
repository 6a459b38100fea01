/*
 * Checks the limits of the dismiss gesture and the geometry, timing and layers of the opening and
 * closing motion. Most of the gesture rows sit close to a limit, so a shifted constant changes an
 * outcome.
 */
import {
  detailDismissProgress,
  mayStillDismiss,
  resolveDetailDismissAxis,
  shouldDismissDetail,
} from './dismiss';
import {
  detailCloseLayerOpacities,
  detailLiveSurfaceGeometry,
  detailOpenDurationMs,
} from './zoomFrames';

const viewport = { width: 360, height: 800 };

// 12 by 12 has no axis, since 12 doesn't exceed 1.15 × 12 = 13.8, but it is short enough to wait.
// At 18 by 18 the touch goes to the page.
test.each([
  ['a swipe from the edge', 20, 8, 6, false, 'back'],
  ['a pull from the top', 200, 2, 8, true, 'down'],
  ['a diagonal, still undecided', 20, 12, 12, true, 'wait'],
  ['a long diagonal', 20, 18, 18, true, 'fail'],
  ['a swipe from inside the page', 40, 11, 0, false, 'fail'],
  ['a pull on a scrolled page', 200, 0, 11, false, 'fail'],
])('%s', (_, x, dx, dy, atTop, outcome) => {
  const undecided = mayStillDismiss(x, dx, dy, atTop) ? 'wait' : 'fail';
  expect(resolveDetailDismissAxis(x, dx, dy, atTop) ?? undecided).toBe(outcome);
});

// The distances are 0.26 × 360 = 93.6 for `back` and 0.12 × 800 = 96 for `down`, both under the
// cap of 100. Movement on the other axis and speed away from the dismiss don't count.
test.each([
  ['back', { dx: 93 }, false],
  ['back', { dx: 94 }, true],
  ['back', { dx: 1, velocityX: 900 }, true],
  ['back', { dy: 300, velocityX: -2000 }, false],
  ['down', { dy: 95 }, false],
  ['down', { dy: 96 }, true],
] as const)('a release on the %s axis at %j dismisses: %s', (axis, release, dismisses) => {
  const rest = { dx: 0, dy: 0, velocityX: 0, velocityY: 0 };
  expect(shouldDismissDetail({ ...rest, ...release, axis, viewport })).toBe(dismisses);
});

test('a window without a size gives no NaN', () => {
  expect(detailDismissProgress('back', 0, 0, { width: 0, height: 0 })).toBe(0);
});

// 100 points above the top adds 20 ms to the 560, just as a distance below would, and 1600 adds
// only 160.
test('a card further from the top opens more slowly', () => {
  const at = (y: number) => detailOpenDurationMs({ x: 0, y, w: 1, h: 1 }, viewport);
  expect([0, 123, -100, 1600].map(at)).toEqual([560, 585, 580, 720]);
});

// 300 / 400 gives the scale of 0.75, and −24 × 0.75 the top of −18.
test('the page starts with its content on the card and ends unscaled', () => {
  expect(detailLiveSurfaceGeometry(0, 0, 24, 300, 400)).toEqual({ scale: 0.75, top: -18 });
  expect(detailLiveSurfaceGeometry(1, 1, 24, 300, 400)).toEqual({ scale: 1, top: 0 });
});

test('a close ends on the card’s image, or on the page’s when there is none', () => {
  expect(detailCloseLayerOpacities(0, false)).toMatchObject({ detail: 0, compactSnapshot: 1 });
  expect(detailCloseLayerOpacities(0, true, false)).toMatchObject({ closeSnapshot: 1 });
});
