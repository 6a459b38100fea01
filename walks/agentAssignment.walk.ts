/*
 * Follows an owner through the life of an assignment, from a manual run to its deletion, and ends
 * with a new entry in the organization's memory. The app is launched once; `control` sets the pace
 * of jobs and gives the requests that were sent. The deletion has to come after the other steps on
 * the assignment's screen.
 */
import { openAgentThread } from '@/agent/openAgentThread';
import { openRoute } from '@/lib/navigation';
import { launch } from './harness/app';
import { willPick } from './harness/device/pickers';
import { answerAlert } from './harness/device/system';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

jest.mock('expo-gl', () => ({ GLView: () => null }));

test('an owner runs, pauses, shares, restyles and deletes an assignment, and adds to the memory', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  // Set before any job starts, because the result of the manual run is looked for further down.
  control.paceJobs(0);
  await press({ role: 'tab', name: /Agents/ });
  await see('Late deliveries');
  openAgentThread({ orgId: 'mindal', assignmentId: 'stock', dialogId: 'stock-aigerim' });
  await see('Next check in');
  await back();

  openRoute('agent-assignment', { orgId: 'mindal', assignmentId: 'voids' });
  await see('Always on');
  await press('Run now');
  await see('Started. I’ll send it if there’s something to report');
  await press('Skips and errors');
  await see(/nothing unusual/);
  await press('Pause');
  await answerAlert('Until tomorrow, 9:00');
  // The alert offers "9:00" while the status reads "09:00", so the two texts can't share one
  // constant.
  await see('Paused until tomorrow, 09:00');
  await press('Continue');
  await gone('Paused until tomorrow, 09:00');

  await press('Add a recipient');
  // The `^` keeps this from matching the button pressed next, whose label has the same name after
  // "Add".
  await press(/^Daniyar/);
  await press(/^Add Daniyar/);
  await see(/will receive “Register”/);
  await press('Change icon');
  await press('Violet');
  await press('Done');
  // `toMatchObject` also compares the length of an array, so the icon and the colour must leave
  // together in a single PATCH.
  await eventually(() =>
    expect(control.requests(/PATCH .*voids$/)).toMatchObject([
      { body: { icon: '3d:police_car_light', color: 'violet' } },
    ]),
  );
  await press('Delete assignment');
  await answerAlert('Delete');
  // The conditions are part of the assignment's screen, so their absence shows that the deletion
  // led away from it.
  await gone('Conditions');

  await press({ role: 'tab', name: /Profile/ });
  await press('Organization memory');
  await press('New entry');
  await fill(/What should the agent remember/, 'Closed on Mondays');
  // The picker's answer has to be in place before the press that opens the picker.
  willPick({ name: 'hours.txt', content: '9-18' });
  await press('File');
  await see(/hours/);
  await press('Save');
  await see(/5 entries/);
});
