/*
 * Renders the root with an update screen that throws, and checks what the fallback does: the
 * splash goes away, a press opens the HTTPS address, and a press after the address has turned into
 * plain HTTP opens nothing more.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { splash } from '@/platform/display/splash';
import { links } from '@/platform/system/links';
import { UpdateRequiredApp } from './UpdateRequiredApp';

/**
 * Read at each call of the mock, so reassigning it between presses changes what the second press
 * finds.
 */
let mockUrl = 'https://get.example/new.apk';

jest.mock('@/platform/storage/requiredBuild', () => ({
  readRequiredBuild: () => ({ android: 14, android_url: mockUrl }),
}));
jest.mock('./recheck', () => ({ recheck: async () => {} }));
jest.mock('./UpdateScreen', () => ({
  UpdateScreen() {
    throw new Error('broken');
  },
}));

test('a crashed screen still offers the package in the browser, from a secure address only', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const hide = jest.spyOn(splash, 'hide');
  const open = jest.spyOn(links, 'open').mockResolvedValue(true);
  await render(<UpdateRequiredApp />);
  expect(hide).toHaveBeenCalled();

  await fireEvent.press(screen.getByRole('button'));
  mockUrl = 'http://get.example/new.apk';
  await fireEvent.press(screen.getByRole('button'));
  expect(open.mock.calls).toEqual([['https://get.example/new.apk']]);
});
