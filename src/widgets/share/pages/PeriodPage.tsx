/*
 * Lets the user choose the period of a link as a day, a week, a month or a free range. Picks
 * change a local draft, which reaches the form only when Apply hands it to onApply. The draft's
 * kind decides what is shown: a calendar for days and ranges, a list of rows for weeks and months.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PeriodKind } from '@/api/dashboards/period';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import type { DayParts } from '@/lib/calendar/dayKey';
import { periodMonths, periodWeeks } from '@/lib/calendar/periods';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { useReferenceDay } from '@/lib/calendar/referenceDay';
import { Segmented } from '@/ui/controls/Segmented';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { PeriodCalendar } from '../../periods/sheets/PeriodCalendar';
import {
  currentPeriod,
  labelForSelection,
  monthOf,
  pickRangeDay,
  selectionDays,
} from '../linkPeriod';
import { pageStyles } from './pageStyles';

const KINDS = ['day', 'week', 'month', 'custom'] as const;

/**
 * Each row is a full selection, so a tap can put it into the draft unchanged.
 */
function rowsOf(period: 'week' | 'month', today: DayParts): PeriodSelection[] {
  return period === 'week'
    ? periodWeeks(today).map(({ endKey }) => ({ period, anyDayKeyInWeek: endKey }))
    : periodMonths(today, 18).map((month) => ({ period, ...month }));
}

type Props = { initial: PeriodSelection; onApply: (selection: PeriodSelection) => void };

/** Edits a copy of the link's period; going back drops it. */
export function PeriodPage({ initial, onApply }: Props) {
  const t = useT();
  const labelOf = useLocalized(labelForSelection);
  const today = useReferenceDay();
  // Holds a complete selection after each change, even after the first tap of a range, so Apply
  // needs no disabled state.
  const [draft, setDraft] = useState(initial);
  // Opens on the month of the last day: a range from 28 January to 3 February shows February.
  const [month, showMonth] = useState(() => monthOf(selectionDays(initial).endKey));
  const calendar = { shown: month, onShow: showMonth };
  const { startKey, endKey } = selectionDays(draft);

  // Starts the new kind at its current period; what was picked under the old kind is not kept. The
  // month moves along, or the calendar could stay on one that does not contain the new selection.
  function changeKind(kind: PeriodKind) {
    const current = currentPeriod(kind);
    setDraft(current);
    showMonth(monthOf(selectionDays(current).endKey));
  }

  function renderChoices() {
    if (draft.period === 'day') {
      return (
        <PeriodCalendar
          {...calendar}
          mode="single"
          selected={draft.dayKey}
          onPickDay={(dayKey) => setDraft({ period: 'day', dayKey })}
        />
      );
    }
    if (draft.period === 'custom') {
      return (
        <PeriodCalendar
          {...calendar}
          mode="range"
          rangeStart={startKey}
          rangeEnd={endKey}
          onPickDay={(day) => setDraft(pickRangeDay(draft, day))}
        />
      );
    }
    return rowsOf(draft.period, today).map((row) => {
      const firstDay = selectionDays(row).startKey;
      // Compares first days, because a week in the draft may be stored by another of its days than
      // the row's last one. Both lead to the same first day. A period older than the rows leaves
      // none selected.
      const selected = firstDay === startKey;
      return (
        <SheetRow
          key={firstDay}
          label={labelOf(row)}
          selected={selected}
          haptic={!selected}
          onPress={() => setDraft(row)}
        />
      );
    });
  }

  // The key mounts a new scroll area for each kind, so a long list of weeks does not pass its
  // scroll position on to the next kind.
  return (
    <>
      <View style={styles.kinds}>
        <Segmented
          options={KINDS.map((value) => ({ value, label: t(`period.${value}`) }))}
          value={draft.period}
          onChange={changeKind}
        />
      </View>
      <SheetScroll key={draft.period} contentContainerStyle={pageStyles.page}>
        {renderChoices()}
      </SheetScroll>
      <SheetFooter label={t('dash.sharePeriodApply')} onPress={() => onApply(draft)} />
    </>
  );
}

const styles = StyleSheet.create({ kinds: { paddingHorizontal: 20, paddingTop: 16 } });
