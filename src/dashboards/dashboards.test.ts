/*
 * Tests the dashboard list and the changes made to it against a held service, where a request
 * stays open until the test answers or refuses it. Before each test the session is reset, two
 * organisations are loaded and `a` becomes the current one. A test then starts refreshes and
 * changes without awaiting them, releases the replies in an order of its choice, and checks which
 * names, flags and load state survive. Awaiting an operation before its reply is released would
 * block the test.
 */
import { renderHook } from '@testing-library/react-native';
import { resetSessionState } from '@/lib/state/sessionReset';
import { setCurrentOrg } from '@/session/currentOrg';
import { refreshOrgs } from '@/session/organisations';
import { answer, forgetRequests, refuse, sent, settle } from '@/session/testing/heldService';
import {
  addDashboard,
  disbandDashboardFolder,
  removeDashboard,
  renameDashboard,
  setDashboardHidden,
} from './dashboardChanges';
import {
  getDashboardNames,
  getDashboards,
  getDashboardsLoadState,
  refreshDashboards,
  resetDashboardSessionState,
  useDashboards,
} from './dashboards';
import { getPinnedWidgets, togglePinned } from './homescreenPins';

// The factory returns the same module that `answer`, `refuse` and `sent` are imported from, so the
// code under test and the tests work on one set of open requests.
jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

const record = (id: string, changed: object = {}) => ({
  id,
  name: id,
  point_ids: ['p'],
  created_at: '2026-03-01T09:00:00Z',
  ...changed,
});
const LIST = 'GET /orgs/a/dashboards';
const status = () => getDashboardsLoadState().status;

async function load(...records: object[]) {
  const loading = refreshDashboards();
  await answer(LIST, records);
  await loading;
}

// Resetting can leave work under way, so it settles before the requests are forgotten. The
// organisations come next, because `setCurrentOrg` picks one of them.
beforeEach(async () => {
  resetSessionState();
  await settle();
  forgetRequests();
  const signingIn = refreshOrgs();
  await answer('GET /orgs/', [
    { id: 'a', name: 'A', role: 'admin' },
    { id: 'b', name: 'B', role: 'admin' },
  ]);
  await signingIn;
  setCurrentOrg('a');
  // Takes the requests recorded so far, so a test that reads `sent()` later does not find those of
  // the sign-in.
  await sent();
});

describe('a list that was asked for before a change', () => {
  test('does not undo it, and is asked for again', async () => {
    await load(record('sales'));
    const refresh = refreshDashboards();
    const rename = renameDashboard('sales', ' Revenue ');
    // The blanks around the typed name are gone in the record that comes back.
    await answer('PATCH /orgs/a/dashboards/sales', record('sales', { name: 'Revenue' }));
    await rename;
    // This reply still has the old name, because its request went out before the rename. The store
    // drops it and sends a second request, which is answered below.
    await answer(LIST, [record('sales')]);
    expect(getDashboardNames()).toEqual(['Revenue']);
    await answer(LIST, [record('sales', { name: 'Revenue' }), record('stock')]);
    await refresh;
    expect(getDashboardNames()).toEqual(['Revenue', 'stock']);
  });

  test('does not leave the first loading without an end', async () => {
    const loading = refreshDashboards();
    const adding = addDashboard({ name: 'New', pointIds: ['p'] });
    // Adding sends a list request of its own here. `newest` answers that one and leaves the
    // refresh's older request open while the dashboard is created.
    await answer(LIST, [], 'newest');
    await answer('POST /orgs/a/dashboards', record('new'));
    await adding;
    await answer(LIST, []);
    // The older reply lacks the new dashboard and is dropped, so the first loading goes on with
    // another request. Refusing that one has to end it as an error, with the added dashboard still
    // listed.
    expect(status()).toBe('loading');
    await refuse(LIST);
    await expect(loading).rejects.toThrow('NETWORK');
    expect([status(), getDashboardNames()]).toEqual(['error', ['new']]);
  });
});

describe('hiding', () => {
  const hidden = () => getDashboards().map((dashboard) => dashboard.hidden);

  test('shows at once, and a list that does not know of it yet changes nothing', async () => {
    await load(record('sales'));
    // Not awaited, so the next line proves that the flag changes before the service has replied.
    const hiding = setDashboardHidden('sales', true);
    expect(hidden()).toEqual([true]);
    // The record carries no hidden flag, as if the service had not yet handled the open PUT. The
    // local choice has to outlast it.
    await load(record('sales'));
    expect(hidden()).toEqual([true]);
    await answer('PUT /orgs/a/dashboards/sales/hidden');
    await hiding;
    expect(hidden()).toEqual([true]);
  });

  test('is taken back when the service refuses', async () => {
    await load(record('sales'));
    const hiding = setDashboardHidden('sales', true);
    await refuse('PUT /orgs/a/dashboards/sales/hidden', 'FORBIDDEN');
    await expect(hiding).rejects.toThrow('FORBIDDEN');
    expect(hidden()).toEqual([false]);
  });
});

test('of two replies with the list the newer one stays', async () => {
  // Two calls in a row send two requests; the second does not join the first.
  const requests = [refreshDashboards(), refreshDashboards()];
  await answer(LIST, [record('new')], 'newest');
  // The older request is answered last, so a store that kept whatever arrived last would end with
  // `old`.
  await answer(LIST, [record('old')]);
  await Promise.all(requests);
  expect([status(), getDashboardNames()]).toEqual(['ready', ['new']]);
});

test('a refresh keeps what is on screen when it fails, and tells nobody when nothing is new', async () => {
  await load(record('sales'));
  const { result, unmount } = await renderHook(useDashboards);
  const shown = result.current;
  const failing = refreshDashboards();
  await refuse(LIST);
  await expect(failing).rejects.toThrow('NETWORK');
  await load(record('sales'));
  expect(status()).toBe('ready');
  // `toBe` compares identity: an equal list must leave the previous array in place, or each
  // refresh would render the screens again.
  expect(getDashboards()).toBe(shown);
  await unmount();
});

test('an answer for the organisation or the user before is not shown', async () => {
  await load(record('sales'));
  const rename = renameDashboard('sales', 'Revenue');
  setCurrentOrg('b');
  // `b` has not been loaded in this test, so its list is empty and idle rather than showing the
  // dashboards of `a`.
  expect([getDashboards(), status()]).toEqual([[], 'idle']);
  await answer('PATCH /orgs/a/dashboards/sales', record('sales', { name: 'Revenue' }));
  await rename;
  expect(getDashboards()).toEqual([]);

  setCurrentOrg('a');
  const adding = addDashboard({ name: 'Mine alone', pointIds: ['p'], personal: true });
  // Stands for a change of user. The organisation is still `a`, so comparing organisation ids
  // would not be enough to recognise the late POST reply as stale.
  resetDashboardSessionState();
  await load(record('sales'));
  await answer('POST /orgs/a/dashboards', record('mine'));
  expect(await adding).toBeUndefined();
  expect(getDashboardNames()).toEqual(['sales']);
});

describe('one whose reply was lost', () => {
  /** Asks for it once more while only the dashboard `filled` has widgets. */
  async function askAgain(lost: string, { filled }: { filled: string }) {
    await load(record('sales'));
    const adding = addDashboard({ name: 'New', pointIds: ['p'] });
    // After a lost reply the client can't tell whether the dashboard was created. It looks in the
    // list, and refusing that request too makes the first try reject.
    await refuse('POST /orgs/a/dashboards');
    await refuse(LIST);
    await expect(adding).rejects.toThrow('NETWORK');
    const records = [record('sales'), record(lost, { name: 'New' })];
    await load(...records);
    const again = addDashboard({ name: 'New', pointIds: ['p'] });
    // The second try looks before it creates: it asks for the list, the user and the widget
    // catalogue, which tells whether the dashboard found is still empty.
    await answer(LIST, records);
    await answer('GET /auth/me', { id: 'me' });
    await answer('GET /orgs/a/widget-catalog', [{ widget_id: 'w', dashboard_id: filled }]);
    // Wrapped in an object because an async function waits for a promise it returns, and in the
    // second test `again` can't settle until the caller answers the POST.
    return { again };
  }

  test('is found by the next try, though its name is taken by then', async () => {
    const { again } = await askAgain('lost', { filled: 'sales' });
    // No POST was answered, so the id can only come from the dashboard found in the list.
    expect(await again).toMatchObject({ id: 'lost' });
    expect(getDashboardNames()).toEqual(['New', 'sales']);
  });

  test('is left alone once somebody has filled it', async () => {
    const { again } = await askAgain('in-use', { filled: 'in-use' });
    await answer('POST /orgs/a/dashboards', record('another', { name: 'New 2' }));
    expect(await again).toMatchObject({ id: 'another' });
  });
});

test('a copy says where it comes from', async () => {
  await load(record('source'));
  await sent();
  const adding = addDashboard({
    name: ' Copy ',
    pointIds: ['p'],
    source: { id: 'source', orgId: 'b' },
    grantUserIds: [],
  });
  await answer('POST /orgs/a/dashboards', record('copy'));
  expect(await adding).toMatchObject({ id: 'copy', periodMode: 'tabs', personal: false });
  // The name is trimmed, the source is split into two fields, and an empty list of grants is left
  // out of the body.
  expect(await sent()).toEqual([
    [
      'POST /orgs/a/dashboards',
      { name: 'Copy', point_ids: ['p'], source_dashboard_id: 'source', source_org_id: 'b' },
    ],
  ]);
});

test('what changes nothing is not sent', async () => {
  await load(record('sales'));
  await sent();
  // Four calls that must stay local: a blank new name, a flag that already has the wanted value, a
  // dashboard without points and one with a blank name.
  await renameDashboard('sales', '  ');
  await setDashboardHidden('sales', false);
  expect([
    await addDashboard({ name: 'New', pointIds: [] }),
    await addDashboard({ name: ' ', pointIds: ['p'] }),
  ]).toEqual([undefined, undefined]);
  expect(await sent()).toEqual([]);
});

test('a removed dashboard takes its home-screen widgets along, also from another organisation', async () => {
  await load(record('sales'), record('stock'));
  for (const [widgetId, dashId] of [
    ['w1', 'sales'],
    ['w2', 'stock'],
    ['w3', 'sales'],
  ] as const) {
    togglePinned({ widgetId, dashId, title: '', period: 'day' });
  }
  const removing = removeDashboard('sales');
  // The switch comes before the DELETE is answered, so the pins must be cleaned up by dashboard
  // and not by the current organisation. `w1` and `w3` go, `w2` stays.
  setCurrentOrg('b');
  await answer('DELETE /orgs/a/dashboards/sales');
  await removing;
  expect(getPinnedWidgets().map(({ widgetId }) => widgetId)).toEqual(['w2']);
});

test('the dashboards of a folder stay when it goes', async () => {
  await load(
    record('sales', { folder_id: 'f', folder_name: 'F' }),
    record('stock', { folder_id: 'g', folder_name: 'G' }),
  );
  const disbanding = disbandDashboardFolder('f');
  await answer('DELETE /orgs/a/dashboard-folders/f');
  await disbanding;
  // Only the dashboard of folder `f` loses its folder id and name; the one in `g` keeps both.
  expect(getDashboards().map(({ folderId, folderName }) => [folderId, folderName])).toEqual([
    [null, null],
    ['g', 'G'],
  ]);
});
