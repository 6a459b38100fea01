import { useEffect, useRef } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { followCalendar, isAnotherDay } from '@/lib/calendar/referenceDay';
import { calendarDate } from '@/lib/calendar/serviceClock';
import { onAppActiveChange } from '@/ui/timing/appActive';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';

const MORNING_HOUR = 5;
const LONG_ABSENCE_MS = 3_600_000;
const MINUTE_MS = 60_000;

/** Whether somebody who comes back wants the new day: at closing time, after a moment's absence, they don't. */
export function isNewDayWanted(leftAt: Date | null, now: Date): boolean {
  const isMorning = now.getHours() >= MORNING_HOUR;
  return isMorning || leftAt === null || now.getTime() - leftAt.getTime() >= LONG_ABSENCE_MS;
}

/**
 * Moves the dashboards on to the new day for whoever comes back to them, and in the morning where they are always in
 * front, once no detail is open any more. A screen opened from a dashboard still names its period as of the old one.
 */
export function useNewDay(isOnTop: boolean, isDetailOpen: boolean) {
  const leftAt = useRef<Date | null>(null);
  const isWanted = useRef(false);

  const moveOn = useStableCallback(() => {
    if (!isWanted.current || isDetailOpen) return;
    isWanted.current = false;
    followCalendar();
  });

  const checkDay = useStableCallback((lastThere: Date | null) => {
    // Before midnight nothing is wanted yet: a detail that is then closed after it must not bring the new day.
    isWanted.current ||= isAnotherDay() && isNewDayWanted(lastThere, calendarDate());
    moveOn();
  });

  useForegroundPoll(() => checkDay(calendarDate()), { enabled: isOnTop, intervalMs: MINUTE_MS });

  useEffect(() => {
    if (!isOnTop) return undefined;
    function leave() {
      leftAt.current = calendarDate();
    }
    const comeBack = () => checkDay(leftAt.current);
    comeBack();
    const unfollow = onAppActiveChange((active) => (active ? comeBack() : leave()));
    return () => {
      unfollow();
      leave();
    };
  }, [isOnTop, checkDay]);

  useEffect(moveOn, [isDetailOpen, moveOn]);
}
