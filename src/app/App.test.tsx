/*
 * Makes the launch hook throw and then recover, to show that the error boundary hides the splash
 * screen and that its retry button renders the app again.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { setLocale } from '@/i18n/locale';
import { splash } from '@/platform/display/splash';
import { App } from './App';

/**
 * Read on each render of the mocked hook. Jest hoists the mock factories above this line and lets
 * them use outer variables whose names begin with mock.
 */
let mockBroken = true;

jest.mock('@/platform/display/splash', () => ({ splash: { keep: jest.fn(), hide: jest.fn() } }));
jest.mock('./launch/shownPhase', () => ({
  useShownPhase() {
    if (mockBroken) throw new Error('broken');
    return { shown: 'boot', before: 'boot' };
  },
}));

test('a crash under the splash screen uncovers a way to try again', async () => {
  await setLocale('en');
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await render(<App />);
  expect(splash.hide).toHaveBeenCalled();

  mockBroken = false;
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});
