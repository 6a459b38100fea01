import { StyleSheet } from 'react-native';
import { fmtDays } from '../../../i18n/periodDates';
import { useLocalized } from '../../../i18n/useLocalized';
import { PERIOD_WEEKS, type PeriodWeek } from '../../../lib/calendar/periods';
import { SheetScroll } from '../../../ui/sheet/sheetContent';
import { SheetRow } from '../../../ui/sheet/SheetRow';

type Props = { chosen: PeriodWeek; onChoose: (week: PeriodWeek) => void };

export function WeekChoice({ chosen, onChoose }: Props) {
  const daysOf = useLocalized(fmtDays);
  return (
    <SheetScroll contentContainerStyle={styles.list}>
      {PERIOD_WEEKS.map((week) => (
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
