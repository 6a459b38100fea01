/*
 * Covers what a user meets around an update: the tour after a new version, and the download of an
 * over-the-air one. The updates object is altered in place before the app starts, so the app sees
 * the replaced check and download. Both tests act on one running app, and the second continues
 * from the Profile tab where the first ends, so their order matters.
 */
import { act } from '@testing-library/react-native';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { updates } from '@/platform/version/updates';
import { launch } from './harness/app';
import { answerAlert, setAppState, shownAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, see } from './harness/screen';
import { back, fill, press } from './harness/user';

jest.mock('expo-application', () => ({ nativeBuildVersion: '14' }));

/**
 * With nothing stored the fallback object makes the state undefined, which matches neither
 * “pending” nor “seen”.
 */
const storedState = async () =>
  JSON.parse((await keyValueStore.get('pelmora.whatsNew')) ?? '{}').state;

const check = jest.fn().mockResolvedValue(false);
Object.assign(updates, { enabled: true, check });

test('plays what’s new after an update, to its end', async () => {
  await launch({ updated: true });
  const tour = await page('"page":"whatsnew"');
  await tour.post({ t: 'ready' });
  await tour.post({ t: 'shown' });
  expect(tour.html).toContain('"wn.s1.title":"Chat and Pulse are now one section"');

  // Neither the back key nor a trip to the background counts as having watched the tour, so the
  // state must stay pending.
  await back();
  await setAppState('background');
  expect(tour.injected.at(-1)).toContain('{"t":"pause","on":true}');
  await setAppState('active');
  expect(await storedState()).toBe('pending');

  await tour.post({ t: 'done' });
  await press({ role: 'tab', name: 'Profile' });
  expect(await storedState()).toBe('seen');
});

test('downloads an over-the-air update from the profile, and asks only once to restart', async () => {
  // Does nothing until download() runs and puts the resolver of its promise here; the 37% on
  // screen shows that this has happened.
  let finishDownload = () => {};
  Object.assign(updates, {
    async download() {
      updates.state.set({ available: true, downloading: true, progress: 0.37 });
      await new Promise<void>((resolve) => (finishDownload = resolve));
      updates.state.set({ available: true, pending: true });
    },
    reload: jest.fn(async () => {}),
  });
  // The first check fails and leads to Retry; later ones find an update.
  check.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(true);

  await press('Check');
  await press('Retry');
  await see('Downloading update · 37%');
  await press(/^Personal data/);
  await fill('Name', 'Aigerim S.');
  await act(async () => finishDownload());
  // The restart would close the form.
  expect(shownAlert()).toBeNull();
  await press('Save');
  await answerAlert('Later');
  await back();

  // Spied on after the first prompt was answered, so a call recorded here would be a second one.
  const alert = jest.spyOn(jest.requireActual('react-native').Alert, 'alert');
  await setAppState('background');
  await setAppState('active');
  await press('Install');
  await eventually(() => expect(updates.reload).toHaveBeenCalledTimes(1));
  expect(alert).not.toHaveBeenCalled();
});
