/*
 * Holds back the answer to /auth/me to show that a slow boot replaces the splash screen with a
 * spinner, then releases it and expects the widgets.
 */
import { hideAsync } from 'expo-splash-screen';
import { launch } from './harness/app';
import { page } from './harness/device/webView';
import { eventually, see } from './harness/screen';

jest.mock('expo-splash-screen', () => ({
  preventAutoHideAsync: async () => true,
  hideAsync: jest.fn(async () => {}),
}));

test('the splash screen gives way to a spinner when the boot takes too long', async () => {
  let release = () => {};
  // The hold is placed in prepare so that it is there before the boot sends its request.
  await launch({ prepare: (control) => (release = control.hold('/auth/me')) });
  await see('Loading');
  await eventually(() => expect(hideAsync).toHaveBeenCalled());
  release();
  await page('Revenue');
});
