/*
 * Checks that target 900 is cut to 1000 − 600 = 400, and that reaching 400 ends the restoring, so
 * 20 counts afterwards.
 */
import { createScrollRestorer } from './scrollRestorer';

test('goes to the end of content that has shrunk, and remembers no offset on the way', () => {
  const restorer = createScrollRestorer(900);
  expect(restorer.measure('viewport', 600)).toBeNull();
  expect(restorer.measure('content', 1000)).toBe(400);
  expect([0, 400, 20].map(restorer.accepts)).toEqual([false, true, true]);
  expect(restorer.measure('content', 2000)).toBeNull();
});
