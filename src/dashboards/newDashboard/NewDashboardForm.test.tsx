/*
 * Renders the form for a copy of dashboard d1 and checks which name, points and source are sent.
 * The tests answer or refuse each request themselves, so they decide when a save fails and what
 * the list holds. signIn has to run before show, because the form works out its first values from
 * the loaded points and dashboards when it mounts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { setLocale } from '@/i18n/locale';
import { refreshOrgs } from '@/session/organisations';
import { answer, refuse, sent } from '@/session/testing/heldService';
import { closeSheets } from '@/ui/sheet/openSheets';
import { fromApi } from '../dashboard';
import { refreshDashboards } from '../dashboards';
import type { CopySource } from './copySource';
import { NewDashboardForm } from './NewDashboardForm';

// Jest lifts these mocks above the imports, so the factory loads the module itself. It is the same
// one that answer, refuse and sent come from.
jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));

const record = (id: string, name: string) => ({
  id,
  name,
  point_ids: ['p1'],
  created_at: '2026-03-01T09:00:00Z',
});
const point = (id: string) => ({ id, name: `Place ${id}`, city: null, city_id: null });

async function signIn(points: object[]) {
  setLocale('en');
  const loading = refreshOrgs();
  await answer('GET /orgs/', [{ id: 'a', name: 'A', role: 'admin' }]);
  await loading;
  await answer('GET /orgs/a/points', points);
  const dashboards = refreshDashboards();
  // Sales and Sales 2 are both taken, which makes Sales 3 the free name for a copy of d1.
  await answer('GET /orgs/a/dashboards', [record('d1', 'Sales'), record('d2', 'Sales 2')]);
  await dashboards;
  await sent();
}

/**
 * The creating prop stays false whatever onCreating is told, so the form never locks and a second
 * press of the button goes through. An org of null means a copy within the current organisation.
 */
async function show(org: CopySource['org']) {
  const onCreated = jest.fn();
  await render(
    <NewDashboardForm
      source={{ dashboard: fromApi(record('d1', 'Sales')), org }}
      onDropSource={jest.fn()}
      creating={false}
      onCreating={jest.fn()}
      onClose={jest.fn()}
      onCreated={onCreated}
    />,
  );
  return onCreated;
}

const nameField = () => screen.getByLabelText('New dashboard name');
const create = () => fireEvent.press(screen.getByText('Create dashboard'));

test('a copy gets a free name, also when somebody types a taken one; a refused one keeps it', async () => {
  await signIn([point('p1'), point('p2')]);
  const onCreated = await show(null);
  expect(nameField().props.value).toBe('Sales 3');
  await fireEvent.changeText(nameField(), ' Sales ');
  await create();
  await refuse('POST /orgs/a/dashboards');
  await refuse('GET /orgs/a/dashboards');
  // The field still holds the text as typed, spaces included, although the request carried Sales
  // 3.
  expect([onCreated.mock.calls, nameField().props.value]).toEqual([[], ' Sales ']);
  await create();
  await answer('GET /orgs/a/dashboards', []);
  await answer('POST /orgs/a/dashboards', record('d3', 'Sales 3'));
  const body = { name: 'Sales 3', point_ids: ['p1'], source_dashboard_id: 'd1' };
  // Reads of the list have no body, so the filter leaves the two POSTs. Both carry the same name,
  // even though the list was answered as empty in between.
  const bodies = (await sent()).map(([, sentBody]) => sentBody);
  expect(bodies.filter(Boolean)).toEqual([body, body]);
  expect(onCreated).toHaveBeenCalledWith(expect.objectContaining({ id: 'd3' }));
});

test.each([
  ['the only place of this organisation', [point('p1')], ['p1']],
  ['none of several places, and waits for a choice', [point('p1'), point('p2')], undefined],
])('a copy from another organisation takes %s', async (_, points, pointIds) => {
  await signIn(points);
  await show({ id: 'b', name: 'B' });
  await create();
  const [request] = await sent();
  // With several places none is preselected, the button is disabled and no request goes out, hence
  // undefined.
  expect((request?.[1] as { point_ids?: string[] } | undefined)?.point_ids).toEqual(pointIds);
});

test('what a push closed is there when the same dashboard is copied next', async () => {
  await signIn([point('p1'), point('p2')]);
  await show(null);
  await fireEvent.changeText(nameField(), 'Bars');
  await fireEvent.press(screen.getByText('Place p2'));
  // Closing and unmounting without a save leaves the input unsettled, so the next form for d1
  // starts with Bars and with p2 added to p1.
  closeSheets();
  await screen.unmount();
  await show(null);
  await create();
  expect(await sent()).toContainEqual([
    'POST /orgs/a/dashboards',
    { name: 'Bars', point_ids: ['p1', 'p2'], source_dashboard_id: 'd1' },
  ]);
});
