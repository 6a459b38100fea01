import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { eventually, see } from './harness/screen';
import { back, fill, press, pressAgain } from './harness/user';

jest.mock('expo-gl', () => ({ GLView: () => null }));

const GAPS = [200, 300, 450, 600];

test('a double tap does no more than a tap, and quick presses that are meant count', async () => {
  const { control } = await launch();
  control.paceJobs(Infinity);
  await press('AI Chat');
  await see(/^Continue analysis: /);
  await fill({ role: 'textbox' }, 'Revenue?');
  await press('Send');
  for (const [stops, gap] of GAPS.entries()) {
    await pressAgain('Stop', gap);
    expect(control.requests('/cancel')).toHaveLength(stops);
    await press('Stop');
    await eventually(() => expect(control.requests('/cancel')).toHaveLength(stops + 1));
    // The stopped question is back in the field, and is sent at once.
    await pressAgain('Send', 400);
  }

  await press({ role: 'tab', name: 'Profile' });
  for (const gap of GAPS) {
    await press(/^Interface language/);
    await pressAgain('Русский', gap);
    await back();
  }

  await press(/^Switch organization/);
  await press('Create organization');
  await fill('Organization name', 'Samsa House');
  await press('Continue');
  await fill('Location name', 'Chorsu');
  for (const gap of GAPS) {
    await press('Continue');
    await pressAgain('Skip for now', gap);
    await see(/^Step 3 of/);
    await press('Back');
  }
  await see(/^Step 2 of/);
  await press('Back');
  await pressAgain('Back', 200);
  await answerAlert('Stop');
});
