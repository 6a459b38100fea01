import type { PeriodMonth } from '@/lib/calendar/periods';
import { usePresentKey } from '@/lib/calendar/referenceDay';
import { CalendarMonth } from '@/ui/dates/CalendarMonth';
import type { DayChoice } from '@/ui/dates/monthGrid';

type Props = Omit<DayChoice, 'maxKey'> & {
  maxKey?: string;
  shown: PeriodMonth;
  onShow: (month: PeriodMonth) => void;
  onPickDay: (dayKey: string) => void;
};

/**
 * A calendar that turns its own months; by default of the days that have figures, which the new day has although the
 * dashboards still show the one that is closing.
 */
export function PeriodCalendar({ shown, onShow, maxKey, ...choice }: Props) {
  const today = usePresentKey();

  function turn(months: number) {
    const first = new Date(shown.year, shown.month + months, 1);
    onShow({ year: first.getFullYear(), month: first.getMonth() });
  }

  return (
    <CalendarMonth
      {...shown}
      {...choice}
      maxKey={maxKey ?? today}
      onPrev={() => turn(-1)}
      onNext={() => turn(1)}
    />
  );
}
