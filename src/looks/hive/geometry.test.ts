/*
 * Checks the honeycomb's pure geometry with worked numbers: the spiral layout and its hull, the
 * rubber band and fling outside that hull, and the placement of cells in a 400 by 600 view. Most
 * cases share the hull of seven cells, whose lower side lies at y = 64.5. Worklets run here as
 * plain functions, frame by frame.
 */
import { hullOf, nearHull } from './hull';
import { D1, hiveLayout } from './layout';
import { coast, FRAME_MS, mapOvershoot, rub, unrub, type Coasting } from './physics';
import { cellAt, hiveCell } from './placement';

/**
 * Two decimals let a difference of just under 0.005 pass.
 */
const near = (values: Record<string, number>) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, expect.closeTo(value, 2)]));

const ORIGIN = { x: 0, y: 0 };
const VIEW = { width: 400, height: 600 };
const hexagon = hullOf(hiveLayout(7));

test('cells spiral outwards from the lower left of each ring', () => {
  const cells = hiveLayout(8);
  // Ring 1 starts at (-37.24, 64.5), so its third cell, index 3, is the right-hand corner.
  expect(cells[3]).toEqual(near({ x: 74.478, y: 0, ring: 1 }));
  expect(cells.at(-1)).toEqual(near({ x: -74.478, y: 129, ring: 2 }));
  expect(hiveLayout(0)).toEqual([]);
});

test('the outline has only corners, not the cells along its sides', () => {
  expect(hullOf(hiveLayout(19))).toHaveLength(6);
});

test.each([
  ['inside', hexagon, { x: 10, y: 20 }, { x: 10, y: 20 }],
  ['beyond a side', hexagon, { x: 10, y: 200 }, { x: 10, y: 64.5 }],
  ['beyond a corner', hexagon, { x: 500, y: 0 }, { x: D1, y: 0 }],
  ['one cell', hullOf(hiveLayout(1)), { x: 5, y: 5 }, ORIGIN],
  ['no cells', [], { x: 5, y: 5 }, { x: 5, y: 5 }],
])('the nearest point: %s', (_, hull, point, nearest) => {
  expect(nearHull(hull, point)).toEqual(near(nearest));
});

test('a stretched honeycomb can be grabbed again without a jump', () => {
  // rub(64) = 64 * (1 - 1 / 1.55) = 22.71, and `unrub` turns that back into 64.
  const shown = mapOvershoot(hexagon, { x: 0, y: 64.5 + 64 }, rub);
  expect(shown).toEqual(near({ x: 0, y: 64.5 + 22.71 }));
  expect(mapOvershoot(hexagon, shown, unrub)).toEqual(near({ x: 0, y: 128.5 }));
});

test('a fling past the outline springs back and rests exactly on it', () => {
  let state: Coasting = { centre: ORIGIN, speed: { x: 0, y: 300 }, resting: false };
  let farthest = 0;
  for (let frame = 0; frame < 100 && !state.resting; frame += 1) {
    state = coast(hexagon, state, FRAME_MS);
    farthest = Math.max(farthest, state.centre.y);
  }
  // The first frame moves 235.5 beyond the side, but the overshoot kept is capped at 64. At rest
  // it is 0, hence the exact 64.5.
  expect([state.resting, state.centre.y, farthest]).toEqual([true, 64.5, 64.5 + 64]);
});

test('a late frame counts as three', () => {
  // 900 ms would be about 54 frames.
  const state = coast(hexagon, { centre: ORIGIN, speed: { x: 10, y: 0 }, resting: false }, 900);
  expect([state.centre.x, state.speed.x]).toEqual([30, 10 * 0.94 ** 3]);
});

test.each([
  ['the centre', 0, 1, { x: 200, scale: 1.2, opacity: 1 }],
  ['a neighbour', D1, 0, { x: 274.478, scale: 1.0646 }],
  ['a neighbour of the selected cell', D1, 1, { x: 286.478, scale: 1.0428 }],
  ['the edge', 200, 0, { x: 400 - 30.14, scale: 0.22, opacity: 0.352 }],
])('a cell at %s', (_, x, strength, placement) => {
  expect(hiveCell({ x, y: 0 }, ORIGIN, VIEW, [{ ...ORIGIN, strength }])).toMatchObject(
    near(placement),
  );
});

test('a tap hits a cell, but not the gap between cells', () => {
  const cells = hiveLayout(7);
  const hit = (x: number, y: number) =>
    cellAt({ x, y }, cells, (cell) => hiveCell(cell, ORIGIN, VIEW, []));
  // (200, 343) is 43 from three cell centres, while their scaled hit radii are only 38.4 and
  // 34.07.
  expect([hit(270, 305), hit(200, 343)]).toEqual([cells[3], undefined]);
});
