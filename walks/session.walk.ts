/*
 * Goes from a signed-out start through the e-mail code to the widgets and back out, ending on the
 * same first screens it began with.
 */
import { StatusBar } from 'react-native';
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press, submit } from './harness/user';

test('signs in with an e-mail code, sees widgets and signs out', async () => {
  const { control } = await launch({ as: null });
  await press('Skip');

  // A sheet that closes leaves the status bar readable on the dark screen.
  await press({ role: 'link', name: 'Details' });
  await gone('Email');
  // Spied on once the sheet is open, so the last call recorded comes from closing it.
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle');
  await back();
  await see('Email');
  await eventually(() => expect(setBarStyle).toHaveBeenLastCalledWith('light-content', true));

  await fill('Email', control.user.email);
  await submit('Email');
  // The code exists only after the service has handled the request, so the walk waits before
  // typing it.
  await eventually(() => expect(control.code()).toBeTruthy());
  await fill(/code/i, control.code() ?? '');
  await page('Revenue');

  await press({ role: 'tab', name: 'Profile' });
  await press('Sign out');
  await answerAlert('Sign out');
  await gone({ role: 'tab' });
  await press('Skip');
  await see('Email');
});
