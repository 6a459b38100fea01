/*
 * Walks one launched app through the life of a scheduled report: filling in the sheet, building,
 * being called back by a push, editing, deleting, and finally a draft handed over from outside.
 * The steps share one session, so each stage relies on the schedules, the organisation and the
 * screen the previous one left. The pace of jobs is the lever: builds are held open at first and
 * let through once the push is about to arrive.
 */
import { act } from '@testing-library/react-native';
import { routeUrl } from '@/app/links/followLinks';
import { routePushData } from '@/app/push/pushRouting';
import { getReportSchedules } from '@/pulse/schedules/reportSchedules';
import { getCurrentOrgId, setCurrentOrg } from '@/session/currentOrg';
import { requestScheduleDraft } from '@/session/intents/pulseIntents';
import { launch } from './harness/app';
import { willPick } from './harness/device/pickers';
import { answerAlert } from './harness/device/system';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

test('schedules a report, comes back to its build by a push from another organisation, deletes it, and takes a draft from the chat', async () => {
  const { control } = await launch();
  // With this pace the build stays unfinished, so the walk can leave while “Building your report…”
  // is still showing.
  control.paceJobs(Infinity);
  await press({ role: 'tab', name: /Pulse/ });
  await see('Last 7 days');
  await press('Schedule');
  await press('Create');
  await press('Scheduled report');
  await fill('Name', 'Guests');
  await fill('What should the report cover?', 'Who came and when');

  // The letters come from the name typed above: “Guests” gives “GU”, which the saved avatar must
  // carry too.
  await press('Schedule icon');
  await press('Letters');
  await see('GU');
  await back();
  await press('Preview');
  await see('1 / 4');
  await back();
  await press('When');
  await press('Repeat');
  await press('Weekly');
  await press('Done');
  await back();
  await press('Keep editing');
  await press('Build report');
  await see('Building your report…');
  // The new schedule is expected at index 0, ahead of the three that were there before.
  await eventually(() =>
    expect(getReportSchedules()[0]).toMatchObject({
      name: 'Guests',
      cadence: 'weekly',
      avatar: { text: 'GU' },
    }),
  );
  // Kept now because the pushes further down must name this build after the organisation has
  // changed.
  const preview_id = getReportSchedules()[0]?.initial_preview_id;
  await back();
  await see('4 schedules');

  // Leaving for another organisation first makes the push prove that it switches back to the one
  // in its org_id.
  await act(() => setCurrentOrg('tal'));
  await see('No schedules yet');
  control.paceJobs(0);
  await act(() => routePushData({ kind: 'report_preview', org_id: 'mindal', preview_id }));
  await see('First version is ready');
  expect(getCurrentOrgId()).toBe('mindal');
  await back();

  // What a push or a link opens takes the place of the sheet, which keeps what was typed.
  await press('Create');
  await press('Scheduled report');
  await fill('Name', 'Half typed');
  await act(() => routePushData({ kind: 'report_preview', org_id: 'mindal', preview_id }));
  await see('First version is ready');
  await act(() => routeUrl('pelmora://report/mindal/daily-report'));
  await press('Close presentation');
  await press('Schedule');
  await press('Create');
  await press('Scheduled report');
  // The draft has outlived both a push and a link by now.
  await see('Name', ({ props }) => props.value === 'Half typed');
  await back();
  await press('Discard changes');

  await press('Edit: The week in numbers');
  await press('Edit with AI');
  await see('What should change in the report?');
  // The back key closes the editor, then the report.
  await back();
  await see('Close presentation');
  await back();
  await see('Settings for future reports');
  await back();

  // So does a theme's logo, also while the sheet shows a build of the same schedule.
  await press('Edit: Guests');
  await press('Custom theme');
  // The file is set before the press that asks for it.
  willPick({ name: 'logo.png', content: 'png' });
  await press('Upload logo');
  await see('Replace logo');
  await act(() => routePushData({ kind: 'report_preview', org_id: 'mindal', preview_id }));
  await see('First version is ready');
  await back();
  await press('Edit: Guests');
  await press('Custom theme');
  await see('Replace logo');
  await back();

  // The count falls from 4 back to 3, so just the schedule made here is gone.
  await press('Delete schedule');
  await answerAlert('Remove');
  await gone('Delete schedule');
  await see('3 schedules');

  await press({ role: 'tab', name: /Profile/ });
  const draft = { orgId: 'mindal', userId: 'aigerim', name: 'From chat', prompt: 'Voids' };
  // The draft arrives while the Profile tab is open and must still bring up the sheet, already
  // filled in.
  await act(() => requestScheduleDraft(draft));
  await press('Build report');
  await see('First version is ready');
  expect(getReportSchedules()[0]).toMatchObject({ name: 'From chat', prompt: 'Voids' });
});
