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

test('a picker whose window Android has closed counts as cancelled', async () => {
  jest.mocked(launchImageLibraryAsync).mockReturnValue(new Promise(() => {}));
  const picking = pickImages({ limit: 1 });
  cancelLostPick();
  expect(await picking).toBeNull();
});
