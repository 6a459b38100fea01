import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { fill, press, submit } from './harness/user';

test('signs in with an e-mail code, sees widgets and signs out', async () => {
  const { control } = await launch({ as: null });
  await fill(/mail/i, control.user.email);
  await submit(/mail/i);
  await eventually(() => expect(control.code()).toBeTruthy());
  await fill(/code/i, control.code() ?? '');
  await page('Revenue');

  await press({ role: 'tab', name: 'Profile' });
  await press('Sign out');
  await answerAlert('Sign out');
  await gone({ role: 'tab' });
  await see(/mail/i);
});
