/*
 * Checks when the dashboards move on to a new day: first the plain decision, then the hook on a
 * faked clock. Each hook test sets the clock to the evening of the 28th and calls followCalendar,
 * so that the reference day starts there.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { followCalendar, getReferenceDay } from '@/lib/calendar/referenceDay';
import { isNewDayWanted, useNewDay } from './useNewDay';

/**
 * Months count from 0, so 6 is July.
 */
const at = (day: number, hour: number, minute = 0) => new Date(2026, 6, day, hour, minute);

// From 23:50 to 0:05 is 15 minutes, too short, but 0:50 makes exactly an hour, which counts. At
// 5:00 two minutes suffice, because it is morning.
test.each([
  ['a moment after midnight', at(28, 23, 50), at(29, 0, 5), false],
  ['an hour after midnight', at(28, 23, 50), at(29, 0, 50), true],
  ['a moment in the early morning', at(29, 4, 58), at(29, 5), true],
  ['a start in the night', null, at(29, 0, 5), true],
])('coming back after %s', (_, leftAt, now, wanted) =>
  expect(isNewDayWanted(leftAt, now)).toBe(wanted),
);

test.each([
  ['before midnight, the day stays', at(28, 23, 52), at(29, 0, 5), 28],
  ['in the morning, the new day comes', at(29, 8), at(29, 8, 1), 29],
])('when a detail is closed to which somebody came back %s', async (_, back, closed, day) => {
  jest.useFakeTimers({ now: at(28, 23) });
  followCalendar();
  const { rerender } = await renderHook(
    ({ onTop, detail }: { onTop: boolean; detail: boolean }) => useNewDay(onTop, detail),
    { initialProps: { onTop: true, detail: true } },
  );
  // Goes away at 23:00 with the detail open. Back at 23:52 it is still the 28th, so closing at
  // 0:05 changes nothing; back at 8:00 the new day is wanted, but waits for the closing.
  await rerender({ onTop: false, detail: true });
  jest.setSystemTime(back);
  await rerender({ onTop: true, detail: true });
  jest.setSystemTime(closed);
  await rerender({ onTop: true, detail: false });
  expect(getReferenceDay().d).toBe(day);
  jest.useRealTimers();
});

test('dashboards that are always in front stay on the closing day until the morning', async () => {
  jest.useFakeTimers({ now: at(28, 23) });
  AppState.currentState = 'active';
  followCalendar();
  await renderHook(() => useNewDay(true, false));
  const shownAt = async (now: Date) => {
    jest.setSystemTime(now);
    // The hook checks the day once a minute, so this lets one check run.
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    return getReferenceDay().d;
  };
  expect(await shownAt(at(29, 3))).toBe(28);
  expect(await shownAt(at(29, 5))).toBe(29);
  jest.useRealTimers();
});
