/*
 * Checks pin and bubble placement at the edges where clamping or side switching begins.
 */
import { placeBubble, placePin } from './pinGeometry';

test.each([
  ['the left edge and the top', 0, 10, { left: 2, top: 4, labelSide: 'right' }],
  ['the last place with room on the right', 127 / 360, 100, { top: 65, labelSide: 'right' }],
  ['one pixel further', 128 / 360, 100, { labelSide: 'left' }],
  ['the right edge', 1, 100, { left: 323 }],
])('a pin at %s', (_, fx, py, place) => {
  expect(placePin({ fx, py }, 360)).toMatchObject(place);
});

// First case: 600 + 12 + 130 = 742 against a limit of 800 - 300 - 12 = 488, hence -254. In the
// second both come to 764.
test.each([
  ['above a keyboard', { x: 20, y: 600 }, 300, { left: 6, shift: -254 }],
  ['that just fits', { x: 340, y: 622 }, 24, { left: 58, shift: 0 }],
])('a bubble %s', (_, anchor, covered, place) => {
  expect(placeBubble(anchor, 130, { width: 360, height: 800, covered })).toMatchObject(place);
});
