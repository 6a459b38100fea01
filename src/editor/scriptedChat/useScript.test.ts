/*
 * Drives the scripted chat hook on fake timers through a request, a rollback and a second request.
 * confirmSheet is mocked, so the test plays the user by calling the captured onCancel itself, and
 * the number of mock calls shows whether the scope question was asked again.
 */
import { act, renderHook } from '@testing-library/react-native';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { DEFAULT_QUERY } from '../demo/defaultQuery';
import { buildDashboardFor, type DemoWidget } from '../demo/demoDashboard';
import { useScript } from './useScript';

jest.mock('@/ui/feedback/confirmSheet');

afterEach(() => jest.useRealTimers());

test('a shared widget asks about its scope once, and a rollback brings its own document back', async () => {
  jest.useFakeTimers();
  const widget = buildDashboardFor({ ...DEFAULT_QUERY, period: 'day' })[1] as DemoWidget;
  const { result } = await renderHook(() => useScript({ kind: 'widget', widget }));
  async function request() {
    await act(() => result.current.run('Compare'));
    // 3799 + 1 ms lands exactly on the hook's 3800 ms result delay, which pins the last moment of
    // thinking.
    await act(() => jest.advanceTimersByTime(3799));
    expect(result.current).toMatchObject({ phase: 'thinking', step: 2 });
    await act(() => jest.advanceTimersByTime(1));
  }
  const confirm = jest.mocked(confirmSheet);

  await request();
  // The time is up, but the turn stays in thinking until the sheet is answered.
  expect(result.current.phase).toBe('thinking');
  await act(() => confirm.mock.calls[0]?.[0].onCancel?.());
  expect(result.current.widget).toMatchObject({
    html: widget.compareHtml,
    beforeHtml: widget.html,
  });

  await act(() => result.current.rollback(2));
  expect(result.current.widget.html).toBe(widget.html);
  expect(result.current.widget.versions[0]).toEqual({
    v: 5,
    label: 'Откат на версию 2',
    date: 'сейчас',
  });

  await request();
  expect(result.current.phase).toBe('answered');
  expect(confirm).toHaveBeenCalledTimes(1);
});
