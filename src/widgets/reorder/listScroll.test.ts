/*
 * Tests the auto-scroll speed and its direction.
 */
import { edgeSpeed } from './listScroll';

const SEEN = 700;

// With both edges 42 px away, the share is (116 - 42) / (116 + 308), about 0.175, which gives 272
// px a second.
test.each([
  ['a card in the middle lets the list be', 200, 400, 50, 0],
  ['one that lies where it was picked up, too', 0, 200, 0, 0],
  ['a card half beyond the bottom goes fastest', 600, 800, 300, 1_560],
  ['further out it goes no faster', 690, 890, 300, 1_560],
  ['a card near both edges follows the finger down', 42, 658, 20, 272],
  ['and up', 42, 658, -20, -272],
])('%s', (_, top, bottom, distance, speed) => {
  expect(Math.round(edgeSpeed(top, bottom, SEEN, distance))).toBe(speed);
});
