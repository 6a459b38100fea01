/*
 * Edits a widget through two finished steps, a change and a rollback, and then leaves an edit
 * unanswered while the organisation changes. The editor is opened by route with a widget fetched
 * straight from the API, so the dashboards have to be loaded first, which the wait for the
 * widget's label ensures.
 */
import { act } from '@testing-library/react-native';
import { widgets } from '@/api/dashboards/widgets';
import { getDashboards } from '@/dashboards/dashboards';
import { getReferenceDay } from '@/lib/calendar/referenceDay';
import { openRoute } from '@/lib/navigation';
import { setCurrentOrgById } from '@/session/currentOrg';
import { periodQuery } from '@/widgets/periods/dashboardQuery';
import { firstChoice } from '@/widgets/periods/periodChoice';
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { eventually, gone, see } from './harness/screen';
import { fill, press } from './harness/user';

test('edits a widget, rolls it back, and leaves with the organisation', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  control.paceJobs(0);
  await see('“Revenue”. Open details');
  const dashboard = getDashboards().find(({ id }) => id === 'network')?.name;
  const [widget] = (await widgets.run('mindal', 'network', { period: 'day' })).widgets;
  openRoute('widget-editor', {
    widgetId: widget?.id ?? '',
    query: { ...periodQuery(firstChoice(getReferenceDay())), dashboard, org: '' },
  });
  await press('Make it dark');
  await see('Change applied · v2');
  await press('Desktop');
  await see('980 px');
  // The version label opens the history; going back to the first version undoes the dark change.
  await press('v2');
  await press(/First version/);
  await answerAlert('Roll back');
  await see('Rolled back to version 1');

  // Keeps the second edit without an answer while the organisation is switched.
  const release = control.hold('/edit-job');
  await fill('Describe the change…', 'Call it "Takings"');
  await press('Send');
  // The earlier dark change was the first request, so this one makes two.
  await eventually(() => expect(control.requests('/edit-job')).toHaveLength(2));
  await act(() => setCurrentOrgById('tal'));
  await gone('Call it "Takings"');
  // The late answer arrives in the other organisation and must not bring the editor back.
  release();
  await see('Choose dashboard');
}, 90_000);
