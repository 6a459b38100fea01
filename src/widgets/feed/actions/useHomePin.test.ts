/*
 * Follows one widget from pinning to unpinning against a held service, whose requests stay open
 * until the test answers or refuses them. The flow passes through error, retry, processing and
 * capturing, with fake timers for the wait between requests. usePeriod and useHomePin render
 * together, so a range chosen in one reaches the other.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { fromApi } from '@/dashboards/dashboard';
import { getPinnedWidgets } from '@/dashboards/homescreenPins';
import { answer, forgetRequests, refuse, sent } from '@/session/testing/heldService';
import { usePeriod } from '../../periods/usePeriod';
import { useHomePin } from './useHomePin';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/lib/calendar/dayKey', () => ({
  ...jest.requireActual<object>('@/lib/calendar/dayKey'),
  // Months count from zero here: 7 is August, so yesterday is 2026-08-04.
  todayParts: () => ({ y: 2026, m: 7, d: 5 }),
}));

const ACCESS = 'POST /homescreen-widgets/access';
const dashboard = fromApi({
  id: 'd',
  name: 'Delivery',
  created_at: '2026-07-01T00:00:00Z',
  period_mode: 'range',
});
/**
 * The type 'custom' is what makes the pin carry dates; other period types get none.
 */
const widget: LiveWidget = {
  id: 'w',
  title: 'Orders',
  body_html: '',
  error: null,
  version_id: 'v',
  period_type: 'custom',
  position: 0,
};

test('asks until the widget is drawn for the home screen, and keeps the range that was chosen', async () => {
  jest.useFakeTimers();
  forgetRequests();
  const { result } = await renderHook(() => {
    const period = usePeriod(dashboard);
    const { selection, query } = period;
    const shown = {
      orgId: 'o',
      dashboard,
      selection,
      query: { ...query, dashboard: '', org: '' },
    };
    // The pin's dates come from period; from shown the hook reads orgId and dashboard.
    return { period, home: useHomePin(shown, period) };
  });
  const phase = () => result.current.home.flow?.phase;
  const reply = (adaptation_status: string) => act(() => answer(ACCESS, { adaptation_status }));

  await act(async () => result.current.period.chooseRange({ kind: 'preset', preset: 'yesterday' }));
  await act(async () => result.current.home.pin(widget));
  await act(() => refuse(ACCESS));
  expect(phase()).toBe('error');
  // Raises retries from 0 to 1, which changes the effect's key and sends the second request.
  await act(async () => result.current.home.retry());
  await reply('pending');
  expect(phase()).toBe('processing');
  expect(await sent()).toHaveLength(2);

  // Exactly RETRY_MS: the pending answer set a timer that now asks a third time. sent() lists the
  // requests made since it was last called, hence one below after two above.
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  const dates = { date_start: '2026-08-04', date_end: '2026-08-04' };
  const asked = { org_id: 'o', dashboard_id: 'd', widget_id: 'w', period_type: 'custom', ...dates };
  expect(await sent()).toEqual([[ACCESS, asked]]);
  await reply('ready');
  expect(phase()).toBe('capturing');
  // The preset is kept beside the dates it gave.
  expect(getPinnedWidgets()).toEqual([
    {
      widgetId: 'w',
      dashId: 'd',
      title: 'Delivery · Orders',
      period: 'custom',
      dateStart: '2026-08-04',
      dateEnd: '2026-08-04',
      preset: 'yesterday',
    },
  ]);

  await act(async () => result.current.home.unpin(widget));
  expect(getPinnedWidgets()).toEqual([]);
  jest.useRealTimers();
});
