/*
 * Checks that `storyDocument` passes a picture and a long escaped text through unchanged, the
 * latter within a second.
 */
import { storyDocument } from './storyDocument';

test('an embedded picture stays as it is, whatever its letters spell', () => {
  const picture = '<img src="data:image/png;base64,AAsrcdocAA/object/linkAA==">';
  expect(storyDocument(`<!doctype html><body>${picture}`)).toContain(picture);
});

test('a long text in escapes is shown without delay', () => {
  // Each escape is six characters long, which makes 240,000 in all.
  const text = '\\u0061'.repeat(40_000);
  const start = performance.now();
  expect(storyDocument(text)).toContain(text);
  expect(performance.now() - start).toBeLessThan(1000);
});
