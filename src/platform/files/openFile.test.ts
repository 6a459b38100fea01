/*
 * Checks that `previewFile` turns down Android packages, told by name or MIME type in either
 * letter case, before it reaches the library's `preview`.
 */
import { File } from 'expo-file-system';
import { previewFile } from './openFile';

test.each([
  ['Prices.pdf', 'application/pdf', true],
  ['Prices.pdf', 'Application/vnd.android.package-archive', false],
  ['Prices.APK', 'application/pdf', false],
  ['Prices.apk', undefined, false],
])('opening %s of type %s: %s', async (name, mime, opened) => {
  // The spy outlives a row, so its calls are cleared.
  const preview = jest.spyOn(File.prototype, 'preview').mockClear().mockResolvedValue();
  expect(await previewFile(`file:///cache/${name}`, mime)).toBe(opened);
  expect(preview).toHaveBeenCalledTimes(opened ? 1 : 0);
});
