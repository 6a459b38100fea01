/*
 * Checks that a link is handed out once, whether the initial read or a change to the active state
 * takes it. The mocked linking module forgets its link when cleared, as the code under test relies
 * on.
 */
import { AppState } from 'react-native';
import { links } from './links.native';

/**
 * Jest lets a hoisted mock factory refer to outer variables whose names start with `mock`.
 */
let mockLink: string | null = null;
jest.mock('expo-linking', () => ({
  getLinkingURL: () => mockLink,
  clearInitialURL: () => (mockLink = null),
}));

test('each link is handed out once, also one that opens a new window while running', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const opened: string[] = [];
  links.onOpened((url) => opened.push(url));
  // The spy yields the registered listener, so the test can play the app's state changes itself.
  const [, changeState] = listen.mock.calls[0] ?? [];

  mockLink = 'pelmora://chat';
  expect(await links.initial()).toBe('pelmora://chat');
  // The link is already taken, so this must add nothing to `opened`.
  changeState?.('active');
  expect(await links.initial()).toBeNull();

  mockLink = 'pelmora://dashboard/d1';
  changeState?.('background');
  changeState?.('active');
  // The change before this one took the link; a second report would make the list below two long.
  changeState?.('active');
  expect(opened).toEqual(['pelmora://dashboard/d1']);
});
