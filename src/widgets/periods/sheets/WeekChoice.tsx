/*
 * Lists the weeks that periodWeeks gives for the reference day, one row each with its first and
 * last day as the label, and reports the pressed week.
 */
import { StyleSheet } from 'react-native';
import { fmtDays } from '@/i18n/periodDates';
import { useLocalized } from '@/i18n/useLocalized';
import { periodWeeks, type PeriodWeek } from '@/lib/calendar/periods';
import { useReferenceDay } from '@/lib/calendar/referenceDay';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetRow } from '@/ui/sheet/SheetRow';

type Props = { chosen: PeriodWeek; onChoose: (week: PeriodWeek) => void };

/**
 * The chosen week is found by id and not by object, since the weeks are computed again on each
 * render.
 */
export function WeekChoice({ chosen, onChoose }: Props) {
  const daysOf = useLocalized(fmtDays);
  const today = useReferenceDay();
  return (
    <SheetScroll contentContainerStyle={styles.list}>
      {periodWeeks(today).map((week) => (
        <SheetRow
          key={week.id}
          label={daysOf(week.startKey, week.endKey)}
          selected={week.id === chosen.id}
          onPress={() => onChoose(week)}
        />
      ))}
    </SheetScroll>
  );
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 20, paddingBottom: 24 } });
