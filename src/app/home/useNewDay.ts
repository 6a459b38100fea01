import { useEffect } from 'react';
import { followCalendar } from '@/lib/calendar/referenceDay';
import { useHomeOnTop } from '@/lib/navigation';
import { onAppActiveChange } from '@/ui/timing/appActive';

/**
 * Moves the dashboards on to the new day for whoever comes back to them. A screen opened from a dashboard still names
 * its period as of the old one.
 */
export function useNewDay() {
  const onTop = useHomeOnTop();
  useEffect(() => {
    if (!onTop) return undefined;
    followCalendar();
    return onAppActiveChange((active) => active && followCalendar());
  }, [onTop]);
}
