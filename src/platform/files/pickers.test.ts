/*
 * Runs the pickers against mocked Expo libraries, with the program's own picking and redrawing
 * code in between. A test sets what the library picker answers, and `photosOf` what the image
 * library makes of a photo. The checks cover the redrawn result, unreadable photos, copies of
 * documents and a picker that never settles.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { files } from './files';
import { cancelLostPick } from './lostPick';
import { pickDocuments, pickImages } from './pickers';

jest.mock('expo-document-picker');
jest.mock('expo-image-picker');
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg', PNG: 'png', WEBP: 'webp' },
}));

/** Photos of this size, larger than a phone would send. */
function photosOf(width: number, height: number) {
  const manipulate = jest.mocked(ImageManipulator.manipulate);
  manipulate.mockImplementation((_, bounds) => {
    // Fits the longer side into the `maxWidth` asked for: 6000 by 4000 at 2048 gives 2048 by about
    // 1365. Without bounds a landscape or square photo keeps its size.
    const scale = (bounds?.maxWidth ?? width) / Math.max(width, height);
    const image = {
      width: width * scale,
      height: height * scale,
      saveAsync: async ({ format }: { format: string }) => {
        // The format ends up in the file's name, and the content is a fixed text, so its size and
        // base64 are known beforehand.
        const uri = files.join(files.cacheDir(), `redrawn.${format}`);
        await files.writeText(uri, 'smaller');
        return { uri };
      },
      release: jest.fn(),
    };
    const photo = { renderAsync: async () => image, release: jest.fn() };
    return photo as unknown as ReturnType<typeof ImageManipulator.manipulate>;
  });
}

test.each([
  ['a photo', [6000, 4000], 'image/heic', [2048, 1365], 'image/jpeg'],
  ['a transparent logo', [3000, 3000], 'image/webp', [2048, 2048], 'image/webp'],
  [
    'a long screenshot, whose text stays readable',
    [1200, 6000],
    'image/png',
    [1024, 5120],
    'image/png',
  ],
])('%s is drawn anew', async (_, [width = 0, height = 0], mimeType, size, mime) => {
  photosOf(width, height);
  const uri = files.join(files.cacheDir(), 'original');
  await files.writeText(uri, 'large');
  const asset = { uri, fileName: 'a.heic', width, height, mimeType, fileSize: 9_000_000 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  const [photo] = (await pickImages({ limit: 1, base64: true })) ?? [];
  // The new name follows the format drawn, not the original `a.heic`: `image/jpeg` gives `a.jpg`,
  // `image/webp` gives `a.webp`.
  const name = `a.${mime.slice(6).replace('jpeg', 'jpg')}`;
  // 7 is the length of "smaller", so the size is that of the redrawn file and not the picker's
  // 9,000,000.
  expect(photo).toMatchObject({ name, mime, size: 7, base64: btoa('smaller') });
  expect(await files.size(uri)).toBeNull();
  expect([photo?.width, photo?.height].map((side = 0) => Math.round(side))).toEqual(size);
});

test('a photo that cannot be read does not take the others with it', async () => {
  photosOf(1, 1);
  const asset = { uri: 'file:///a.jpg', width: 1, height: 1 };
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [asset, asset] });
  const manipulate = jest.mocked(ImageManipulator.manipulate);
  const onLeftOut = jest.fn();
  const unreadable = () => {
    throw new Error('Could not load the image');
  };
  // Only the first of the two photos fails; the second falls back to the implementation from
  // `photosOf`.
  manipulate.mockImplementationOnce(unreadable);
  expect(await pickImages({ limit: 5, onLeftOut })).toHaveLength(1);
  expect(onLeftOut).toHaveBeenCalledTimes(1);

  // Now both fail, and with no image left the first failure is thrown instead of calling
  // `onLeftOut`.
  manipulate.mockImplementation(unreadable);
  await expect(pickImages({ limit: 5, onLeftOut })).rejects.toThrow('load');
});

test('documents are copied outside of the picker, each under its own name', async () => {
  const original = files.join(files.cacheDir(), 'original');
  await files.writeText(original, 'a,b');
  const asset = { uri: original, name: 'a.csv', size: 3, lastModified: 0 };
  const picker = jest.mocked(getDocumentAsync);
  picker.mockResolvedValue({ canceled: false, assets: [asset, asset] });
  const [first, second] = (await pickDocuments({ multiple: true })) ?? [];
  expect(picker.mock.lastCall?.[0]).toMatchObject({ copyToCacheDirectory: false });
  // Both assets have the same name, so only the id in front keeps the second copy from overwriting
  // the first.
  expect(first?.uri).not.toBe(second?.uri);
  expect(first?.uri).toMatch(/a\.csv$/);
  expect(await files.readText(second?.uri ?? '')).toBe('a,b');
});

test('a picker whose window Android has closed counts as cancelled, and the next one opens', async () => {
  const library = jest.mocked(launchImageLibraryAsync);
  library.mockReturnValue(new Promise(() => {}));
  const picking = pickImages({ limit: 1 });
  // `pickImages` runs up to its race without a pause, so there is already a pick to give up.
  cancelLostPick();
  expect(await picking).toBeNull();

  photosOf(1, 1);
  const asset = { uri: 'file:///a.jpg', width: 1, height: 1 };
  // After a lost pick the first cancelled answer is taken for the library's refusal and the picker
  // is opened again, which yields the photo. The last answer comes when nothing was lost, so it
  // counts as the user's own cancelling.
  library
    .mockResolvedValueOnce({ canceled: true, assets: null })
    .mockResolvedValueOnce({ canceled: false, assets: [asset] })
    .mockResolvedValue({ canceled: true, assets: null });
  expect(await pickImages({ limit: 1 })).toHaveLength(1);
  expect(await pickImages({ limit: 1 })).toBeNull();
});
