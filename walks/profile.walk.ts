/*
 * Changes the owner's personal data, the organisation's name and logo, and the quiet hours,
 * checking the screen as well as the records or requests of the service. The second test launches
 * nothing: it continues in the app where the first one stopped, so the two must run in this order.
 */
import { openURL } from 'expo-linking';
import { launch, renewActivity } from './harness/app';
import { willPick } from './harness/device/pickers';
import { answerAlert, setAppState } from './harness/device/system';
import { host } from './harness/host';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press, turn } from './harness/user';

// The rest of the module stays real; only the opening of a link is recorded instead of leaving the
// app.
jest.mock('expo-linking', () => ({
  ...jest.requireActual('expo-linking'),
  openURL: jest.fn(async () => true),
}));
const PHOTO = { name: 'me.jpg', content: 'photo', mime: 'image/jpeg' };

test('changes personal data, the brand of an organisation and quiet hours', async () => {
  const { control } = await launch({ scene: { user: { is_support_team: true } } });
  const { user } = control;
  await press('Profile');
  await press(/^Personal data/);
  await fill('Name', 'Aigerim S.');
  await press('Save');
  await see('Name saved');

  // The pick must be prepared before the picker opens. Without a photo that happens on the first
  // press; with one, the button offers a choice first, and 'Upload new' opens the picker.
  willPick(PHOTO);
  await press({ role: 'button', name: 'Profile photo' });
  await press('Done');
  await see('Photo updated');
  await press({ role: 'button', name: 'Profile photo' });
  willPick(PHOTO);
  await press('Upload new');
  await press('Done');
  await gone('Crop photo');
  await press({ role: 'button', name: 'Profile photo' });
  await press('Remove photo');
  await see('Photo removed');

  await press('aigerim@mindal.example');
  await fill('Email', 'aigerim@tal.example');
  await press('Send code');
  await see('Code from email');
  await fill('Code from email', control.code('aigerim@tal.example') ?? '');
  await see('Email changed');

  await press('@aigerim_s');
  await answerAlert('Unlink');
  await press('Link');
  await eventually(() => expect(openURL).toHaveBeenCalled());
  // Takes the address from the first recorded call. Posting to it in the background plays the part
  // of the bot, and the new account has to show once the app is active again.
  const [[bot = ''] = []] = jest.mocked(openURL).mock.calls;
  await setAppState('background');
  await host.fetch(bot, { method: 'POST' });
  await setAppState('active');
  await see('@mindal_owner');
  await back();
  await see(/^Personal data: Aigerim S/);
  expect(user).toMatchObject({ name: 'Aigerim S.', email: 'aigerim@tal.example', avatar: null });

  await press('Name and logo');
  willPick(PHOTO);
  await press({ role: 'button', name: 'Organization logo' });
  await see('Logo updated');
  await fill('Organization name', 'Mindal Group');
  await fill('Organization description', 'Family food');
  await back();
  // Leaving with unsaved changes raises an alert, and its button saves both fields.
  await answerAlert('Save changes');
  await see(/^Switch organization: Mindal Group/);
  expect(control.world.organisations[0]).toMatchObject({
    name: 'Mindal Group',
    about: 'Family food',
  });

  await press('Notifications');
  await turn('From', 'decrement');
  await turn('From', 'decrement');
  // Reading the last request makes it irrelevant whether the two steps were sent together or one
  // by one. The end of the quiet hours goes along although only their start was turned.
  await eventually(() =>
    expect(control.requests(/PUT .*notification-settings$/).at(-1)?.body).toMatchObject({
      quiet_from_hour: 21,
      quiet_to_hour: 8,
    }),
  );
});

test('what is typed into a form outlives the activity', async () => {
  // Leaves the notification settings, where the previous test ended.
  await back();
  await press(/^Personal data/);
  await fill('Name', 'Aigerim between us');
  // The name was typed but not saved, so the service cannot supply it after the renewal; the app
  // must have kept it.
  await renewActivity();
  await press('Profile');
  await press(/^Personal data/);
  await see({ role: 'textbox' }, ({ props }) => props.value === 'Aigerim between us');
});
