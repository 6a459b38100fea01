/*
 * Checks the step that a released drag yields, from its distance and its last velocity.
 */
import { swipeStep } from './swipe';

test.each([
  ['a short, slow drag snaps back', -40, -0.1, 0],
  ['a short flick moves on', -8, -0.5, 1],
  ['a long drag to the right goes back', 60, 0, -1],
  ['a long drag to the left wins over a last move to the right', -60, 0.9, 1],
])('%s', (_, dx, velocity, step) => {
  expect(swipeStep(dx, velocity)).toBe(step);
});
