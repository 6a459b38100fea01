/*
 * Checks that a press following too soon on another does not hit what has just appeared under the
 * finger, while deliberate presses still work. Each section repeats a pair of presses over the
 * same gaps and then reads a count or a label that a stray press would have changed.
 */
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { eventually, see } from './harness/screen';
import { back, fill, press, pressAgain } from './harness/user';

jest.mock('expo-gl', () => ({ GLView: () => null }));

const GAPS = [200, 300, 450, 600, 740];

test('a double tap does no more than a tap, and quick presses that are meant count', async () => {
  const { control } = await launch();
  control.paceJobs(Infinity);
  await press('AI Chat');
  await see(/^Continue analysis: /);
  await fill({ role: 'textbox' }, 'Revenue?');
  await press('Send');
  // One that overtakes the question is repeated.
  const stopped = () => new Set(control.requests('/cancel').map(({ path }) => path)).size;
  const asked = () => control.requests(/POST .*chat\/jobs$/).length;
  // In round 0 the quick Stop leaves 0 stops and 1 question; the deliberate Stop makes 1, and the
  // deliberate Send makes 2 questions for round 1 to start from.
  for (const [times, gap] of GAPS.entries()) {
    await pressAgain('Stop', gap);
    expect(stopped()).toBe(times);
    await eventually(() => expect(asked()).toBe(times + 1));
    await press('Stop');
    await eventually(() => expect(stopped()).toBe(times + 1));
    await pressAgain('Send', gap);
    expect(asked()).toBe(times + 1);
    await press('Send');
  }

  await press({ role: 'tab', name: 'Profile' });
  // The English label has to be found again in the next round, so the language must not have
  // changed.
  for (const gap of GAPS) {
    await press(/^Interface language/);
    await pressAgain('Русский', gap);
    await back();
  }

  await press('Team');
  // A stray press would turn 3 of 4 into 2 of 4, as the deliberate one further down does.
  for (const gap of GAPS) {
    await press(/^Elena/);
    await pressAgain('Kitchen and stock', gap);
    await see('Sees 3 of 4');
    await back();
  }
  await press('Leave organization');
  // The alert must outlast all five quick answers, or there would be no Cancel left to press.
  for (const gap of GAPS) await answerAlert('Leave', gap);
  await answerAlert('Cancel');
  await press(/^Elena/);
  await press('Kitchen and stock');
  await see('Sees 2 of 4');
  await back();
  await back();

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
  // Two quick presses on the same Back button are both meant: the first returns to step 1, the
  // second raises the alert.
  await pressAgain('Back', 200);
  await answerAlert('Stop');
});
