/*
 * Follows a linked report through playing, sharing, editing and rolling back, then moves between
 * organisations by link and signs out. The story page is driven by posted messages, and its
 * replies are read from the scripts injected into it. Jobs are held while an edit is to be stopped
 * and released for the repeat. The files gathered along the way are what the last step expects to
 * find deleted.
 */
import { act } from '@testing-library/react-native';
import { shareAsync } from 'expo-sharing';
import { routeUrl } from '@/app/links/followLinks';
import { topRoute } from '@/lib/navigation';
import { files } from '@/platform/files/files';
import { getCurrentOrgId } from '@/session/currentOrg';
import { launch } from './harness/app';
import { willPick } from './harness/device/pickers';
import { answerAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => {}) }));

const CACHES = ['report-pdf-v1', 'presentation-v3', 'presentation-story-motion-v7-fullscreen'];
/**
 * Gives one flag per name in CACHES, in the same order, true when the directory holds a file.
 */
const cachesInUse = async () =>
  (await Promise.all(CACHES.map((name) => files.list(files.sessionDir(name))))).map(
    (names) => names.length > 0,
  );

test('plays, shares and edits a linked report, reads another, and leaves no file after signing out', async () => {
  const { control } = await launch();
  await page('Revenue');
  await act(() => routeUrl('pelmora://report/mindal/daily-report'));

  // The first slide is short and the other four are long, so the story moves on to slide 2 by
  // itself and stays there for the steps below.
  const story = await page('pelmora-story');
  await story.post({
    type: 'story-ready',
    count: 5,
    sound: true,
    durations: [1500, 9e4, 9e4, 9e4, 9e4],
  });
  await see('Slide 2 of 5');
  await press('Turn sound off');
  // Slides count from 0 in the page, so showSlide(1) is “Slide 2 of 5”. The s flag lets the match
  // run across line breaks in the joined scripts.
  await eventually(() => expect(story.injected.join()).toMatch(/"sound":false.*showSlide\(1\)/s));
  await press('Share PDF');
  await eventually(() =>
    expect(shareAsync).toHaveBeenCalledWith(
      expect.stringMatching(/numbers\.pdf$/),
      expect.anything(),
    ),
  );

  // Holding the job leaves time to press Stop before an answer comes.
  control.paceJobs(Infinity);
  await press('Edit with AI');
  await press('Attach');
  willPick({ name: 'plan.csv', content: 'a,b', mime: 'text/csv' });
  await press('File');
  await see('plan.csv');
  await fill('What should change in the report?', 'Add a metric, please');
  await press('Send');
  await see(/You can close this page/);
  await eventually(() => expect(control.requests('/editor/messages')).toHaveLength(1));
  await gone('Remove');
  await press('Stop');
  await gone(/You can close this page/);
  control.paceJobs(0);
  // Nothing is typed again, so the stopped message must still be ready to send. The edit adds a
  // slide, turning 5 into 6, and the rollback below returns to 5.
  await press('Send');
  await see('2 of 6 · Busy times');

  await press('Version history');
  await press('Undo these changes');
  await answerAlert('Roll back');
  await see('2 of 5 · Busy times');
  await gone('All changes');

  // The back key closes the editor first.
  await back();
  await press('Close presentation');
  await press('The week in numbers');
  await see('Tap a slide to zoom in');
  await press('Open slide 1 of 5');
  await back();
  await press('Close presentation');

  await press('Reviews are not updating');
  await press(/Mindal Mangilik El.*Data is not updating/);
  await gone('Data status');
  await eventually(() => expect(topRoute.get()).toBe('org-point'));
  await back();

  // A link into another organisation closes the report, and one back opens it again.
  await press('Yesterday in numbers');
  await see('Close presentation');
  await act(() => routeUrl('pelmora://report/tal/unknown'));
  await see('Pulse is quiet for now');
  expect([getCurrentOrgId(), topRoute.get()]).toEqual(['tal', 'home']);
  await act(() => routeUrl('pelmora://report/mindal/daily-report'));
  await press('Close presentation');

  // Checked before signing out, since empty directories afterwards would prove nothing if they had
  // never been filled.
  expect(await cachesInUse()).toEqual([true, true, true]);
  await press({ role: 'tab', name: 'Profile' });
  await press('Sign out');
  await answerAlert('Sign out');
  await eventually(async () => expect(await cachesInUse()).toEqual([false, false, false]));
});
