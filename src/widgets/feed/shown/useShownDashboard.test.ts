/*
 * Runs useShownDashboard and useDashboardRequests together in one component, as the second needs
 * the choice made by the first. Server replies are held back until a test gives them with answer
 * or list, so the tests can look at the state before, between and after replies. Each test starts
 * with organisation a selected, no dashboards loaded and a last dashboard remembered for both
 * organisations.
 */
import { act, renderHook } from '@testing-library/react-native';
import { prefetchDashboards, resetDashboardSessionState } from '@/dashboards/dashboards';
import { readLastDashboardId, rememberLastDashboardId } from '@/dashboards/lastDashboard';
import type { OrgRole } from '@/lib/roles';
import { setCurrentOrg, useCurrentOrgId } from '@/session/currentOrg';
import {
  requestOpenDashboard,
  requestOpenDashboardEditor,
  requestOpenWidgetResult,
  usePendingDashboard,
} from '@/session/intents/dashboardIntents';
import { refreshOrgs } from '@/session/organisations';
import { answer, forgetRequests, sent, settle } from '@/session/testing/heldService';
import { useDashboardRequests } from './useDashboardRequests';
import { useShownDashboard } from './useShownDashboard';

// Both the code under test and this file use the same held service, which is why answer here
// resolves requests made there.
jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({
  API_BASE: 'https://api.test',
  apiEnabled: true,
}));

/**
 * The name differs from the id, kitchen being called "The kitchen", so that a test can ask for a
 * dashboard by either.
 */
const record = (id: string, changed: object = {}) => ({ id, name: `The ${id}`, ...changed });
/**
 * Wrapped in act because the reply updates the rendered hook.
 */
const list = (orgId: string, ...records: object[]) =>
  act(() => answer(`GET /orgs/${orgId}/dashboards`, records));

/**
 * The options of each openEditor call, in order; an empty array means that the editor never
 * opened.
 */
let edited: unknown[];

/**
 * Returns functions rather than values, since result.current is replaced on each render and a
 * stored copy would go stale. The role goes directly to the requests hook, whatever the
 * organisation's record says.
 */
async function open(role: OrgRole = 'admin') {
  const hook = await renderHook(() => {
    const choice = useShownDashboard(useCurrentOrgId());
    useDashboardRequests({ ...choice, role, openEditor: (options) => edited.push(options) });
    return { ...choice, pending: usePendingDashboard() };
  });
  await act(settle);
  return { live: () => hook.result.current, shown: () => hook.result.current.dashboard?.id };
}

beforeEach(async () => {
  edited = [];
  resetDashboardSessionState();
  forgetRequests();
  // Not awaited yet: the promise can't resolve before the reply below is given, so awaiting it
  // here would hang.
  const signingIn = refreshOrgs();
  await answer('GET /orgs/', [
    { id: 'a', name: 'A', role: 'admin' },
    { id: 'b', name: 'B', role: 'admin' },
  ]);
  await signingIn;
  setCurrentOrg('a');
  rememberLastDashboardId('a', 'sales');
  // No list in these tests has a dashboard with this id, which forces the fallback to the first
  // visible one.
  rememberLastDashboardId('b', 'gone');
  await settle();
  forgetRequests();
});

test('opens with the dashboard chosen last, and remembers only what people choose', async () => {
  const { live, shown } = await open();
  expect([shown(), live().settled]).toEqual([undefined, false]);
  await list('a', record('all'), record('sales'));
  expect([shown(), live().settled]).toEqual(['sales', true]);

  await act(async () => setCurrentOrg('b'));
  expect([shown(), live().settled]).toEqual([undefined, false]);
  await list('b', record('old', { hidden: true }), record('kitchen'));
  // The remembered "gone" is missing and "old" is hidden, so "kitchen" is shown. That default is
  // pinned in state only; the stored id changes once select is called, even for a hidden
  // dashboard.
  expect(shown()).toBe('kitchen');
  expect(await readLastDashboardId('b')).toBe('gone');

  await act(async () => live().select('old'));
  expect(shown()).toBe('old');
  expect(await readLastDashboardId('b')).toBe('old');
});

// With both the list and the remembered id known before the first render, firstChoice starts out
// settled.
test('a prefetched list is there at once, and is not requested again', async () => {
  prefetchDashboards('a');
  await list('a', record('all'), record('sales'));
  await readLastDashboardId('a');
  await sent();
  const { live, shown } = await open();
  expect([shown(), live().settled, await sent()]).toEqual(['sales', true, []]);
});

// Switching to b cleans up the effect for a, so its late result is discarded, and b stays
// unsettled until its own list comes.
test('a list that comes after the organisation was left changes nothing', async () => {
  const { live, shown } = await open();
  await act(async () => setCurrentOrg('b'));
  await list('a', record('sales'));
  expect([shown(), live().settled]).toEqual([undefined, false]);
});

// The list of a has no match, so the request stays pending across the switch and is cleared once
// b's list has the name.
test('a request waits for a list that has its dashboard', async () => {
  requestOpenDashboard('The kitchen');
  const { live, shown } = await open();
  await list('a', record('sales'));
  expect([shown(), live().pending]).toEqual(['sales', 'The kitchen']);

  await act(async () => setCurrentOrg('b'));
  await list('b', record('all'), record('kitchen'));
  expect([shown(), live().pending]).toEqual(['kitchen', null]);
});

// An admin is taken to kitchen with the widget in focus; a reader stays on sales and the editor
// isn't opened.
test.each<[OrgRole, unknown[]]>([
  ['admin', [{ focusWidgetId: 'w' }]],
  ['reader', []],
])('the result of a widget opens for somebody who is %s as they may', async (role, opened) => {
  const { shown } = await open(role);
  await list('a', record('sales'), record('kitchen'));
  await act(async () => requestOpenWidgetResult('kitchen', 'w'));
  expect([shown(), edited]).toEqual([role === 'reader' ? 'sales' : 'kitchen', opened]);
});

// Here the reader is switched to kitchen too, because take gets null instead of options and so
// only skips the editor.
test.each<[OrgRole, unknown[]]>([
  ['admin', [{}]],
  ['reader', []],
])('a request for the editor shows its dashboard to somebody who is %s', async (role, opened) => {
  const { shown } = await open(role);
  await list('a', record('sales'), record('kitchen'));
  await act(async () => requestOpenDashboardEditor('kitchen'));
  expect([shown(), edited]).toEqual(['kitchen', opened]);
});
