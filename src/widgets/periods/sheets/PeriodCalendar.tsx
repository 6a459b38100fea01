import { REFERENCE_KEY, type PeriodMonth } from '../../../lib/periods';
import { CalendarMonth } from '../../../ui/dates/CalendarMonth';
import type { DayChoice } from '../../../ui/dates/monthGrid';

type Props = Omit<DayChoice, 'maxKey'> & {
  shown: PeriodMonth;
  onShow: (month: PeriodMonth) => void;
  onPickDay: (dayKey: string) => void;
};

/** A calendar of the days that have figures. */
export function PeriodCalendar({ shown, onShow, ...choice }: Props) {
  function turn(months: number) {
    const first = new Date(shown.year, shown.month + months, 1);
    onShow({ year: first.getFullYear(), month: first.getMonth() });
  }

  return (
    <CalendarMonth
      {...shown}
      {...choice}
      maxKey={REFERENCE_KEY}
      onPrev={() => turn(-1)}
      onNext={() => turn(1)}
    />
  );
}
