/*
 * Checks that viewing time follows elapsed time and not the calendar clock.
 */
import { track } from '@/analytics/analytics';
import { reportViewing, resumeViewing, viewDashboard } from './viewingTime';

jest.mock('@/analytics/analytics');

test('setting the clock adds nothing to the time that a dashboard was viewed', () => {
  jest.useFakeTimers();
  viewDashboard(null, 'sales');
  resumeViewing();
  jest.advanceTimersByTime(20_000);
  // This moves `Date` a day ahead but not `performance.now()`, so 20 seconds remain.
  jest.setSystemTime(Date.now() + 86_400_000);
  reportViewing();
  expect(track).toHaveBeenCalledWith('dashboard_dwell', { dashboard_id: 'sales', seconds: 20 });
  jest.useRealTimers();
});
