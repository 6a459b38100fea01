/*
 * Holds four sheets, of which at most one is visible. The day, week and month sheets follow the
 * choice's tab, with the custom tab sharing the month sheet, and a range dashboard uses the fourth
 * sheet whatever the tab is. A picked day, week or month goes to the period's change and closes
 * the sheet, while the custom choice gets change and onClose separately and so decides itself when
 * it is done. The day calendar and the custom choice share one turned-to month.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import type { PeriodMonth } from '@/lib/calendar/periods';
import { useReferenceDay } from '@/lib/calendar/referenceDay';
import { Sheet } from '@/ui/sheet/Sheet';
import type { Period } from '../usePeriod';
import { CustomPeriodChoice } from './CustomPeriodChoice';
import { MonthChoice } from './MonthChoice';
import { PeriodCalendar } from './PeriodCalendar';
import { RangePeriodChoice } from './RangePeriodChoice';
import { WeekChoice } from './WeekChoice';

type Props = { period: Period; visible: boolean; onClose: () => void };

/** The picker for the active period type: day, week, month or range. */
export default function PeriodSheets({ period, visible, onClose }: Props) {
  const t = useT();
  const { y, m } = useReferenceDay();
  // Null until somebody turns the calendar, so that until then it opens at the reference day's
  // month.
  const [turnedTo, showMonth] = useState<PeriodMonth | null>(null);
  const { isRange, choice, change } = period;
  const shows = (...tabs: string[]) => visible && !isRange && tabs.includes(choice.tab);
  const calendar = { shown: turnedTo ?? { year: y, month: m }, onShow: showMonth };

  // Takes a partial choice: picking a day sends only dayKey, and change keeps the tab and the
  // other picks. The month list's onChooseRange gets change itself, because the sheet must stay
  // open there.
  function choose(changed: Parameters<typeof change>[0]) {
    change(changed);
    onClose();
  }

  return (
    <>
      <Sheet
        name="dashboard_period_day"
        title={t('dash.dateTitle')}
        visible={shows('day')}
        onClose={onClose}
      >
        <PeriodCalendar
          {...calendar}
          mode="single"
          selected={choice.dayKey}
          onPickDay={(dayKey) => choose({ dayKey })}
        />
      </Sheet>
      <Sheet
        tall
        name="dashboard_period_week"
        title={t('period.week')}
        visible={shows('week')}
        onClose={onClose}
      >
        <WeekChoice chosen={choice.week} onChoose={(week) => choose({ week })} />
      </Sheet>
      <Sheet
        name="dashboard_period_month"
        title={t(choice.tab === 'custom' ? 'dash.rangeTitle' : 'period.month')}
        visible={shows('month', 'custom')}
        onClose={onClose}
      >
        {choice.tab === 'custom' ? (
          <CustomPeriodChoice {...calendar} choice={choice} change={change} onDone={onClose} />
        ) : (
          <MonthChoice
            chosen={choice.month}
            onChoose={(chosen) => choose({ month: chosen })}
            onChooseRange={change}
          />
        )}
      </Sheet>
      <Sheet
        name="dashboard_period_month"
        title={t('dash.range.sheetTitle')}
        visible={visible && isRange}
        onClose={onClose}
      >
        <RangePeriodChoice
          choice={period.rangeChoice}
          onChoose={(chosen) => {
            period.chooseRange(chosen);
            onClose();
          }}
        />
      </Sheet>
    </>
  );
}
