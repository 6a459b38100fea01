/*
 * Drives the reading position with made-up heights and checks which scrolls it asks for.
 */
import { createReadingPosition } from './readingPosition';

test.each([
  ['a new message near the bottom', 99, 'b', [['end']]],
  ['a new message further up', 100, 'b', []],
  ['growth without news', 0, 'a', []],
])('%s', (_, distance, signature, scrolls) => {
  const scrollTo = jest.fn();
  const position = createReadingPosition(scrollTo);
  // The first signature counts as news and scrolls to the end, so that call is cleared before the
  // case begins.
  position.resized(900, 'a');
  scrollTo.mockClear();
  position.scrolled(distance);
  position.resized(1000, signature);
  expect(scrollTo.mock.calls).toEqual(scrolls);
});

test('opened stages are revealed from the top of their card, once', () => {
  const scrollTo = jest.fn();
  const position = createReadingPosition(scrollTo);
  position.setViewport(500);
  position.setPlanTop(600);
  position.resized(900, '');
  position.stagesToggled(true);
  position.resized(1400, '');
  position.resized(1500, '');
  // 1400 - 500 is 900, capped at the card's top, 600. The second growth finds no reveal waiting.
  expect(scrollTo.mock.calls).toEqual([[600]]);
});
