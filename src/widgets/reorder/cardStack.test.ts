/*
 * Tests where a dragged card would land, and how far and how fast the others shift when a card is
 * hidden or leaves the tree.
 */
import { act, renderHook } from '@testing-library/react-native';
import { createCardStack, dropIndex } from './cardStack';

/** A tall card between low ones. */
const HEIGHTS = [100, 400, 100, 100];

// The tall card spans 100 to 500 and the next one's middle is at 550: at 49 its bottom reaches 549
// and it stays, at 51 it passes.
test.each([
  ['stays until its edge has passed the middle of the next', 1, 49, 1],
  ['changes with it', 1, 51, 2],
  ['goes past several', 1, 151, 3],
  ['goes up as soon as its top has passed the middle above', 1, -51, 0],
  ['a low card has to pass half of the tall one', 0, 199, 0],
  ['and then takes its place', 0, 201, 1],
  ['stays last beyond the end', 0, 5_000, 3],
  ['stays first beyond the top', 3, -5_000, 0],
])('%s', (_, from, distance, place) => {
  expect(dropIndex(HEIGHTS, from, distance)).toBe(place);
});

test('cards close up over one that is gone, and stand still when it leaves the tree', async () => {
  const stack = createCardStack();
  const { result } = await renderHook(() => stack.useCardPlace('c'));
  await act(async () => {
    stack.arrange(['a', 'b', 'c'], ['a', 'b', 'c']);
    for (const id of ['a', 'b', 'c']) stack.measured(id, 100);
  });
  expect(result.current).toEqual({ y: 0, ms: 0 });

  await act(async () => stack.arrange(['a', 'b', 'c'], ['a', 'c']));
  // The tree still lays c out at 200, but without b it belongs at 100.
  expect(result.current).toEqual({ y: -100, ms: expect.any(Number) });
  expect(result.current.ms).toBeGreaterThan(0);

  // Layout itself now moves c up by 100, so its offset must vanish in the same step without
  // animating.
  await act(async () => stack.arrange(['a', 'c'], ['a', 'c']));
  expect(result.current).toEqual({ y: 0, ms: 0 });
});
