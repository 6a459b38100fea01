/*
 * Lets the user pick a refresh period on a month calendar and explains what is wrong with the
 * current pick. The range itself lives in the parent: a tapped day goes through `withPickedDay`
 * and back up through `onChange`, and the parent returns the new range with its fault. The only
 * state kept here is which month is on show.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { fmtDateFull, fmtDayMonthFull } from '@/i18n/dates';
import { t as translate, useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { dateFromIso, keyFromDate, isoToDayKey } from '@/lib/calendar/dayKey';
import { CalendarMonth } from '@/ui/dates/CalendarMonth';
import { GroupFooter, GroupRow, InsetGroup } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import {
  withPickedDay,
  type PeriodFault,
  type RefreshLimits,
  type RefreshRange,
} from './refreshPeriod';

type Props = {
  range: RefreshRange;
  limits: RefreshLimits;
  /**
   * Null for a valid range. 'incomplete' only brings up a hint, as the user is still picking; the
   * other faults are shown as an alert.
   */
  fault: PeriodFault | null;
  today: Date;
  onChange: (range: RefreshRange) => void;
};

export function CustomPeriod({ range, limits, fault, today, onChange }: Props) {
  const t = useT();
  const explain = useLocalized(faultText);
  // Counted from the month of `today`. The state goes when the parent swaps this component for a
  // preset, so coming back shows the current month again, while the picked range survives in the
  // parent.
  const [monthsAhead, setMonthsAhead] = useState(0);
  // Day 1 keeps the month step exact: one month on from 31 January would otherwise roll over into
  // March. `Date` also carries a month below 0 or above 11 into the neighbouring year, so the
  // offset needs no wrapping.
  const shown = new Date(today.getFullYear(), today.getMonth() + monthsAhead, 1);
  return (
    <>
      <RowGroup style={styles.card}>
        <DayRow label={t('mng.ref.from')} day={range.from} />
        <DayRow label={t('mng.ref.to')} day={range.to} />
      </RowGroup>
      <InsetGroup variant="card" style={[styles.card, styles.calendar]}>
        <CalendarMonth
          mode="range"
          year={shown.getFullYear()}
          month={shown.getMonth()}
          rangeStart={range.from && isoToDayKey(range.from)}
          rangeEnd={range.to && isoToDayKey(range.to)}
          minKey={limits.earliest && isoToDayKey(limits.earliest)}
          maxKey={keyFromDate(today)}
          onPrev={() => setMonthsAhead(monthsAhead - 1)}
          onNext={() => setMonthsAhead(monthsAhead + 1)}
          onPickDay={(key) => onChange(withPickedDay(range, key))}
        />
      </InsetGroup>
      {fault === 'incomplete' && <GroupFooter>{t('mng.ref.pickHint')}</GroupFooter>}
      {fault && fault !== 'incomplete' && (
        <AppText role="alert" style={styles.error}>
          {explain(fault, limits)}
        </AppText>
      )}
    </>
  );
}

function DayRow({ label, day }: { label: string; day: string | null }) {
  const t = useT();
  const fullDate = useLocalized(fmtDateFull);
  return (
    <GroupRow label={label}>
      <AppText style={[styles.day, !day && styles.unpicked]}>
        {day ? fullDate(dateFromIso(day)) : t('mng.ref.pickDay')}
      </AppText>
    </GroupRow>
  );
}

/**
 * A plain function rather than a component, so it uses `translate` instead of the hook;
 * `CustomPeriod` wraps it in `useLocalized`.
 */
function faultText(fault: PeriodFault, { earliest, maxDays }: RefreshLimits): string {
  if (fault === 'tooLong') return translate('mng.ref.errTooLong', { n: maxDays });
  if (fault === 'future') return translate('mng.ref.errFuture');
  // 'order' ends here with the general text, and so would 'tooEarly' without a first day. Below
  // this line `earliest` is therefore a real date.
  if (fault !== 'tooEarly' || !earliest) return translate('mng.ref.errPeriod');
  const first = dateFromIso(earliest);
  return translate('mng.ref.errTooEarly', {
    date: fmtDayMonthFull(first.getDate(), first.getMonth(), first.getFullYear()),
  });
}

const styles = StyleSheet.create({
  card: { marginTop: 12 },
  calendar: { padding: 12 },
  day: { fontSize: 16, color: colors.brand },
  unpicked: { color: colors.textTertiary },
  error: { marginTop: 8, marginLeft: 4, fontSize: 13, lineHeight: 18, color: colors.bad },
});
