import { launchImageLibraryAsync } from 'expo-image-picker';
import { cancelLostPick } from './lostPick';
import { pickImages } from './pickers';

jest.mock('expo-image-picker');

test.each([
  ['the recompressed photo', 'AAAA'.repeat(100), 300],
  ['the file itself', null, 9000],
])('a photo has the size of %s', async (_, base64, size) => {
  const asset = { uri: 'file:///a.jpg', width: 1, height: 1, fileSize: 9000, base64 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [asset] });
  expect(await pickImages({ limit: 1, base64: true })).toMatchObject([{ size }]);
});

test('a picker whose window Android has closed counts as cancelled, and the next one opens', async () => {
  const library = jest.mocked(launchImageLibraryAsync);
  library.mockReturnValue(new Promise(() => {}));
  const picking = pickImages({ limit: 1 });
  cancelLostPick();
  expect(await picking).toBeNull();

  const asset = { uri: 'file:///a.jpg', width: 1, height: 1 };
  library
    .mockResolvedValueOnce({ canceled: true, assets: null })
    .mockResolvedValueOnce({ canceled: false, assets: [asset] })
    .mockResolvedValue({ canceled: true, assets: null });
  expect(await pickImages({ limit: 1 })).toMatchObject([asset]);
  expect(await pickImages({ limit: 1 })).toBeNull();
});
