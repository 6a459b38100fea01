/*
 * Feeds raw replies to the calls of several API modules and checks what their readers make of
 * them. `answer` lets the mocked `api` resolve with the data and then runs the call from `CALLS`,
 * so no request leaves the test. The first table holds replies that are mended or thinned out, the
 * second those that must fail with BAD_RESPONSE.
 */
import { auth } from './account/auth';
import { reports } from './assistant/reports';
import { reportSchedules } from './assistant/reportSchedules';
import { reportThemes } from './assistant/reportThemes';
import { api } from './client';
import { dashboards } from './dashboards/dashboards';
import { firstDashboard } from './dashboards/firstDashboard';
import { liveWidgets } from './dashboards/liveWidgets';
import { widgetJobs } from './dashboards/widgetJobs';
import { orgs } from './organisation/orgs';
import { team } from './organisation/team';

jest.mock('./client');

const CALLS = {
  user: auth.me,
  organisations: orgs.list,
  dashboards: () => dashboards.list('o'),
  widgets: () => liveWidgets.run('o', 'd', { period: 'day' }),
  invitation: () => team.resolveInvite('token'),
  account: auth.deletionPreview,
  schedules: () => reportSchedules.list('o'),
  reportBuild: () => reportSchedules.getPreview('o', 'p'),
  reportTheme: () => reportThemes.get('o', 't'),
  dashboardPlan: () => firstDashboard.plan('o', 'p'),
  dashboardBuild: () => widgetJobs.bulkJob('o', 'j'),
  notifications: () => reports.notificationSettings('o'),
  unread: () => reports.unreadCount('o'),
};

function answer(call: keyof typeof CALLS, data: unknown): Promise<unknown> {
  // Set before the call runs, since the call asks `api` at once.
  jest.mocked(api).mockResolvedValue(data);
  return CALLS[call]();
}

// The last column names just the fields of interest. A wrong field falls back (the name 7 becomes
// null, the role "owner" becomes "reader"), an unreadable item is dropped, and an unknown state
// such as "queued" counts as work that goes on.
test.each<[keyof typeof CALLS, unknown, object]>([
  ['user', { id: 'u', name: 7, required_build: 3 }, { name: null, required_build: 3 }],
  ['organisations', [{ id: 'o', name: 'Cafe', role: 'owner' }], [{ role: 'reader' }]],
  ['dashboards', [{ id: 'd', name: null, point_ids: 'p' }], [{ name: '', point_ids: [] }]],
  ['dashboards', [null, { name: 'No id' }, { id: 'd' }], [{ id: 'd' }]],
  [
    'widgets',
    { widgets: [{ id: 'w', body_html: 5 }] },
    { widgets: [{ body_html: '', error: null }] },
  ],
  ['widgets', { widgets: [] }, { widgets: [] }],
  ['dashboards', null, []],
  ['unread', { count: null }, { count: 0 }],
  ['account', { owned_organizations: null }, { owned_organizations: [] }],
  ['schedules', [{ id: 's', cadence: 'hourly', hour: null }], [{ id: 's', cadence: 'hourly' }]],
  [
    'reportBuild',
    { id: 'p', status: 'queued', draft: { hour: 9, minute: 0 } },
    { status: 'running' },
  ],
  ['reportTheme', { id: 't', status: 'queued' }, { status: 'pending' }],
  ['dashboardPlan', { id: 'p', status: 'queued' }, { status: 'planning' }],
  ['dashboardBuild', { status: 'queued' }, { status: 'running' }],
  [
    'notifications',
    { push_enabled: true, quiet_enabled: false, quiet_from_hour: null, quiet_to_hour: null },
    { quiet_from_hour: 23, quiet_to_hour: 8 },
  ],
])('%s: what is usable of %j is kept', async (call, data, read) => {
  // `toMatchObject` ignores further fields but compares the length of lists, so the row with three
  // dashboards proves that two were dropped.
  await expect(answer(call, data)).resolves.toMatchObject(read);
});

// An empty list of widgets is a valid answer above, but `[null]` is not: items came and none was
// readable. The invitation fails for want of `org_name`, which has no fallback.
test.each<[keyof typeof CALLS, unknown]>([
  ['user', null],
  ['organisations', {}],
  ['widgets', {}],
  ['widgets', { widgets: [null] }],
  ['invitation', {}],
])('%s: %j is a failed call, not an empty result', async (call, data) => {
  await expect(answer(call, data)).rejects.toMatchObject({ code: 'BAD_RESPONSE' });
});
