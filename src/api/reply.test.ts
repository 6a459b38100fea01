import { auth } from './account/auth';
import { api } from './client';
import { dashboards } from './dashboards/dashboards';
import { liveWidgets } from './dashboards/liveWidgets';
import { orgs } from './organisation/orgs';
import { team } from './organisation/team';

jest.mock('./client');

const CALLS = {
  user: auth.me,
  organisations: orgs.list,
  dashboards: () => dashboards.list('o'),
  widgets: () => liveWidgets.run('o', 'd', { period: 'day' }),
  invitation: () => team.resolveInvite('token'),
};

function answer(call: keyof typeof CALLS, data: unknown): Promise<unknown> {
  jest.mocked(api).mockResolvedValue(data);
  return CALLS[call]();
}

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
])('%s: what is usable of %j is kept', async (call, data, read) => {
  await expect(answer(call, data)).resolves.toMatchObject(read);
});

test.each<[keyof typeof CALLS, unknown]>([
  ['user', null],
  ['organisations', {}],
  ['widgets', { widgets: null }],
  ['widgets', { widgets: [null] }],
  ['invitation', {}],
])('%s: %j is a failed call, not an empty result', async (call, data) => {
  await expect(answer(call, data)).rejects.toMatchObject({ code: 'BAD_RESPONSE' });
});
