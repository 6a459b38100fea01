/*
 * Opens the help screen and plays the tour on top of it with reduced motion, so that closing the
 * tour must reveal the help screen again.
 */
import { AccessibilityInfo } from 'react-native';
import { openRoute } from '@/lib/navigation';
import { launch } from './harness/app';
import { eventually, gone, see } from './harness/screen';
import { press } from './harness/user';

test('opens the help screen from the profile and replays the tour as stills', async () => {
  // Set before the launch so the app finds reduced motion on from its start.
  jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true);
  await launch();
  await press({ role: 'tab', name: 'Profile' });
  await press('Learn');
  await see('Training is coming soon');

  // openRoute tells whether the route opened, and the call is repeated until it did.
  await eventually(() => expect(openRoute('training-demo')).toBe(true));
  await press('Start');
  for (const title of [
    'AI operations director',
    'Now you always have your finger on the pulse',
    'From a question to a finished report',
  ]) {
    await see(title);
    await press('Continue');
  }
  await gone('Skip');
  await see('Training is coming soon');
});
