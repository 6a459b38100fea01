/*
 * Lists the months on offer, with a last row that leads to a custom range instead. That row sets
 * the "last7" preset and an empty draft, so a period is in force before a day is picked and an
 * earlier range is dropped.
 */
import { fmtMonthName, fmtMonthYear } from '@/i18n/dates';
import { t as translate, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import type { DayParts } from '@/lib/calendar/dayKey';
import { periodMonths, type PeriodMonth } from '@/lib/calendar/periods';
import { useReferenceDay } from '@/lib/calendar/referenceDay';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { NOTHING_PICKED, type PeriodChoice } from '../periodChoice';

type Props = {
  chosen: PeriodMonth;
  onChoose: (month: PeriodMonth) => void;
  /** Replaces the month tab with a custom range. */
  onChooseRange: (choice: Partial<PeriodChoice>) => void;
};

/**
 * Row keys stay distinct across years because months run from 0 to 11: December 2025 gives 24311
 * and January 2026 gives 24312.
 */
export function MonthChoice({ chosen, onChoose, onChooseRange }: Props) {
  const t = useT();
  const nameOf = useLocalized(monthLabel);
  const today = useReferenceDay();
  return (
    <SheetScroll>
      {periodMonths(today).map((month) => (
        <SheetRow
          key={month.month + 12 * month.year}
          label={nameOf(month, today)}
          selected={month.year === chosen.year && month.month === chosen.month}
          onPress={() => onChoose(month)}
        />
      ))}
      <SheetRow
        label={t('dash.chooseRangeInsteadOfMonth')}
        sub={t('dash.chooseRangeInsteadOfMonthHint')}
        onPress={() => onChooseRange({ tab: 'custom', presetId: 'last7', draft: NOTHING_PICKED })}
      />
    </SheetScroll>
  );
}

/**
 * In August 2026, June 2026 is named by its month alone, and August 2025 keeps its year.
 */
function monthLabel({ year, month }: PeriodMonth, today: DayParts): string {
  if (year !== today.y) return fmtMonthYear(month, year);
  const name = fmtMonthName(month);
  // Comparing months is enough here, since other years have already returned.
  return month === today.m ? `${name} (${translate('dash.currentMonth')})` : name;
}
