/*
 * Fixes the native build at 14 and walks through what the agents then take over: the tabs, a
 * widget's discussion, pushes for answers, notices and reports, and the rows of the profile. Each
 * visited screen is left again with back, because the next step presses something on the tabs. The
 * service's control both fakes one reply and, through buildReport, supplies a preview for the last
 * push to name.
 */
import { act, screen } from '@testing-library/react-native';
import type { ReportPreview, ReportSchedule } from '@/api/assistant/reportSchedules';
import { routePushData } from '@/app/push/pushRouting';
import type { Control } from '../service/control';
import { launch } from './harness/app';
import { eventually, findAll, gone, see } from './harness/screen';
import { back, longPress, press } from './harness/user';

// Jest hoists this above the imports, so a module that reads the build number while loading
// already gets '14'.
jest.mock('expo-application', () => ({ nativeBuildVersion: '14' }));
jest.mock('expo-gl', () => ({ GLView: () => null }));

test('from build 14 agents replace the chat and the pulse, and open what was meant for them', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  await see('“Revenue”. Open details');
  await see({ role: 'tab', name: /Agents/ });
  // An empty result counts only because the Agents tab was awaited first; before the tabs are
  // drawn this would pass for nothing.
  expect(findAll({ role: 'tab', name: /AI Chat|Pulse/ })).toHaveLength(0);

  await longPress(/^“Revenue”/);
  await press('Discuss with AI');
  await eventually(() =>
    screen.getByText(/^Break down the “Revenue” widget/, { includeHiddenElements: true }),
  );
  await gone({ role: 'button', name: 'Stop' });
  await back();

  const org_id = 'mindal';
  const answer = { id: 'n1', kind: 'ai_answer', target_id: 'c1', title: 'Guests' };
  // The notifications request now yields this single answer. Its target_id 'c1' equals the id in
  // the push below, which is how the text to show can be found.
  control.garble(/GET .*\/notifications$/, [
    { ...answer, body_md: 'Mostly regulars', created_at: new Date().toISOString() },
  ]);
  await act(() => routePushData({ kind: 'conversation', org_id, id: 'c1' }));

  await see('Mostly regulars');
  // Has to come before the next pushes: they name 'stale-reviews' and 'daily-report', which the
  // one-item list lacks.
  control.heal();
  await back();
  await see('Late deliveries');

  const notification_id = 'stale-reviews';
  await press({ role: 'tab', name: /Dashboards/ });
  await act(() => routePushData({ kind: 'source_health', org_id, notification_id }));
  await see(/^Mindal Mangilik El/);
  await back();
  await act(() => routePushData({ kind: 'ai_report', org_id, notification_id: 'daily-report' }));
  await see('Yesterday in numbers');
  await back();
  const preview_id = await buildReport(control);
  await act(() => routePushData({ kind: 'report_preview', org_id, preview_id }));
  await see('First version is ready');
  await back();
  await see('Late deliveries');

  await press('All assignments');
  await see(/^Ingredients running low/);
  await back();

  await press({ role: 'tab', name: /Profile/ });
  for (const [row, shown] of [
    [/^Team/, 'Invite a teammate'],
    [/^Data/, /^Mindal Abay\./],
    [/^Organization memory/, 'New entry'],
    [/^Notifications/, 'Quiet hours'],
  ] as const) {
    await press({ role: 'button', name: row });
    await see(shown);
    await back();
    // Waits until the screen has really left, so that the next row is not looked for while the old
    // screen is still there.
    await gone(shown);
  }
});

/** Builds the first version of the first schedule there is. */
async function buildReport({ callAs, user }: Control): Promise<string> {
  // Calls the service as the launched user and unwraps the `data` envelope. T is only a cast, so a
  // reply of another shape goes unnoticed here.
  const call = async <T>(...request: [string, string, object?]) =>
    ((await callAs(user.id, ...request)) as { data: T }).data;
  const [draft] = await call<ReportSchedule[]>('GET', '/orgs/mindal/report-schedules');
  const order = { create_schedule: false, context_id: 'c', schedule_id: draft?.id, draft };
  return (await call<ReportPreview>('POST', '/orgs/mindal/report-schedule-previews', order)).id;
}
