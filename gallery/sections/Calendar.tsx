/*
 * Shows the month calendar in its two modes, then the dividers between days of a conversation.
 * Both calendars share one month and one pair of limits, so paging either of them turns both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { chatDayLabel } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { CalendarMonth } from '@/ui/dates/CalendarMonth';
import { DayDivider } from '@/ui/dates/DayDivider';
import { cardBase } from '@/ui/tokens/shape';
import { State, States } from '../States';

/**
 * Day keys are written without leading zeros, and the selected days below follow the same form.
 */
const LIMITS = { minKey: '2026-1-3', maxKey: '2026-2-24' };

export default function CalendarSection() {
  const t = useT();
  // Months count from zero in a Date, so this is the first of March.
  const [shown, setShown] = useState(new Date(2026, 2, 1));
  const [selected, setSelected] = useState('2026-2-9');
  // A pick on a complete range starts a new one with that day alone, and the next pick completes
  // it.
  const [range, setRange] = useState(['2026-2-10', '2026-2-19']);
  const month = {
    year: shown.getFullYear(),
    month: shown.getMonth(),
    // Date carries the year over: from January, month 0 - 1 gives December of the year before.
    // Starting from day 1 keeps a short month from being skipped.
    onPrev: () => setShown(new Date(shown.getFullYear(), shown.getMonth() - 1, 1)),
    onNext: () => setShown(new Date(shown.getFullYear(), shown.getMonth() + 1, 1)),
    ...LIMITS,
  };
  return (
    <States>
      <State name="one day">
        <View style={styles.card}>
          <CalendarMonth {...month} mode="single" selected={selected} onPickDay={setSelected} />
        </View>
      </State>
      <State name="a range">
        <View style={styles.card}>
          <CalendarMonth
            {...month}
            mode="range"
            rangeStart={range[0]}
            rangeEnd={range[1]}
            onPickDay={(key) => setRange(range.length === 1 ? [...range, key].sort() : [key])}
          />
        </View>
      </State>
      <State name="days of a conversation">
        <DayDivider label={chatDayLabel(new Date(2025, 8, 30))} />
        <DayDivider label={t('common.today')} />
      </State>
    </States>
  );
}

const styles = StyleSheet.create({ card: { ...cardBase, padding: 16 } });
