/*
 * Checks isDashboardFeedLoading by starting from a state in which all has loaded and changing one
 * aspect per row.
 */
import { isDashboardFeedLoading } from './feedState';

/**
 * Not loading as it stands, so a row's own change alone decides its result. Without an
 * organisation, for example, even dashboardsLoading: true gives false.
 */
const THERE = {
  orgsHydrated: true,
  orgId: 'a',
  dashboardsLoading: false,
  settledDashboardOrgId: 'a',
  widgetsLoading: false,
};

test.each<[string, Partial<Parameters<typeof isDashboardFeedLoading>[0]>, boolean]>([
  ['everything is there', {}, false],
  ['the organisations are on their way', { orgsHydrated: false }, true],
  ['the dashboards are those of another organisation', { settledDashboardOrgId: 'b' }, true],
  ['there is no organisation', { orgId: null, dashboardsLoading: true }, false],
  ['the widgets are on their way', { widgetsLoading: true }, true],
])('while %s', (_, state, loading) => {
  expect(isDashboardFeedLoading({ ...THERE, ...state })).toBe(loading);
});
