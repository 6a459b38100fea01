/*
 * Shows a title, a calendar in range mode and a button that applies the range. It keeps no state:
 * the draft and the shown month come from the parent, and picked days and turned months go back to
 * it through callbacks.
 */
import { StyleSheet } from 'react-native';
import type { RangeDraft } from '@/dashboards/rangeChoice';
import { useT } from '@/i18n/translate';
import type { PeriodMonth } from '@/lib/calendar/periods';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/text/AppText';
import { sectionTitle } from '@/ui/tokens/textStyles';
import { PeriodCalendar } from './PeriodCalendar';

type Props = {
  title: string;
  /**
   * Either end may be missing while the range is being picked, and the button stays disabled until
   * both are there.
   */
  draft: RangeDraft;
  shown: PeriodMonth;
  onShow: (month: PeriodMonth) => void;
  onPickDay: (dayKey: string) => void;
  onApply: () => void;
};

/** Picks the first and the last day of a range. */
export function RangeCalendar({ title, draft, onApply, ...calendar }: Props) {
  const t = useT();
  return (
    <>
      <AppText style={styles.title}>{title}</AppText>
      <PeriodCalendar {...calendar} mode="range" rangeStart={draft.start} rangeEnd={draft.end} />
      <Button
        label={t('dash.apply')}
        disabled={!draft.start || !draft.end}
        style={styles.apply}
        onPress={onApply}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { ...sectionTitle, marginTop: 22, marginBottom: 14 },
  apply: { marginTop: 18 },
});
