import { storyDocument } from './storyDocument';

test('an embedded picture stays as it is, whatever its letters spell', () => {
  const picture = '<img src="data:image/png;base64,AAsrcdocAA/object/linkAA==">';
  expect(storyDocument(`<!doctype html><body>${picture}`)).toContain(picture);
});
