/*
 * Checks the drag offset in its free range, in the rubber band and at both ends.
 */
import { recordingDragOffset } from './recordingDrag';

// For -220 of 200, 180 are free and 40 overshoot a 20 wide edge: 40 * 20 * 0.55 / (20 + 22) =
// 10.48, hence -190.48.
test.each([
  ['follows the finger', -50, 200, 0, -50],
  ['never passes its resting place', 80, 200, -30, 0],
  ['slows down in the last tenth', -220, 200, 0, -190.48],
  ['never leaves its room', -1e9, 200, -100, -200],
  ['has no room', -50, 0, 0, 0],
])('the button %s', (_, translation, travel, origin, offset) => {
  expect(recordingDragOffset(translation, travel, origin)).toBeCloseTo(offset, 2);
});
