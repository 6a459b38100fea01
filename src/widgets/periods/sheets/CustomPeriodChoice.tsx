/*
 * Lets the user pick a custom period, either from ready presets or day by day in a calendar. Both
 * write to the same choice through `change` and exclude each other: a preset empties the draft,
 * and a picked day clears the preset. A preset closes the sheet at once, while a picked day leaves
 * it open.
 */
import { Pressable, StyleSheet } from 'react-native';
import { nextRangePick } from '@/dashboards/rangeChoice';
import { useT } from '@/i18n/translate';
import { CUSTOM_PERIOD_PRESETS, type PeriodMonth } from '@/lib/calendar/periods';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { NOTHING_PICKED, type PeriodChoice } from '../periodChoice';
import { PresetChips } from './PresetChips';
import { RangeCalendar } from './RangeCalendar';

type Props = {
  choice: PeriodChoice;
  /**
   * Takes only the fields that change.
   */
  change: (choice: Partial<PeriodChoice>) => void;
  /**
   * This and `onShow` reach the calendar through the rest props.
   */
  shown: PeriodMonth;
  onShow: (month: PeriodMonth) => void;
  onDone: () => void;
};

/** A custom range applies as soon as its last day is picked; the button only closes the sheet. */
export function CustomPeriodChoice({ choice, change, onDone, ...calendar }: Props) {
  const t = useT();
  return (
    <SheetScroll>
      <Pressable
        role="button"
        style={styles.back}
        onPress={() => {
          tap();
          // Switches only the tab, so the preset and draft are kept.
          change({ tab: 'month' });
        }}
      >
        <AppText style={styles.backText}>{t('dash.backToMonths')}</AppText>
      </Pressable>
      <PresetChips
        presets={CUSTOM_PERIOD_PRESETS}
        chosenId={choice.presetId}
        onChoose={(presetId) => {
          // The draft must be emptied too, because `periodQuery` prefers a complete draft to the
          // preset.
          change({ presetId, draft: NOTHING_PICKED });
          onDone();
        }}
      />
      <RangeCalendar
        {...calendar}
        title={t('dash.orPickRange')}
        draft={choice.draft}
        onPickDay={(day) => change({ presetId: null, draft: nextRangePick(choice.draft, day) })}
        onApply={onDone}
      />
    </SheetScroll>
  );
}

const styles = StyleSheet.create({
  back: { alignSelf: 'flex-start', paddingVertical: 8, marginBottom: 6 },
  backText: { fontFamily: fonts.bodyMedium, color: colors.brand },
});
