/*
 * Renders the draft's length beside its limit, or nothing while the draft is well below it. It
 * only informs: the caller does the counting and blocks the sending.
 */
import { StyleSheet } from 'react-native';
import { fmtNumber } from '@/i18n/numbers';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';

const LIMIT_HINT_RATIO = 0.9;

/** Shows once the draft is close to its limit. */
export function CharCounter({ count, max }: { count: number; max: number }) {
  const t = useT();
  // With a `max` of 10 the threshold is 9: a count of 8 shows nothing, and 9 shows the counter.
  if (count < max * LIMIT_HINT_RATIO) return null;
  // Reaching the limit is allowed, so 10 of 10 keeps the normal text and 11 switches wording and
  // colour.
  const tooLong = count > max;
  return (
    <AppText
      variant="caption"
      tabular
      aria-live="polite"
      style={[styles.counter, tooLong && styles.tooLong]}
    >
      {t(tooLong ? 'chat.inputTooLong' : 'chat.inputCounter', {
        count: fmtNumber(count),
        max: fmtNumber(max),
      })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  counter: {
    alignSelf: 'flex-end',
    marginBottom: 4,
    marginHorizontal: 8,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    textAlign: 'right',
    // The composer floats over scrolling content.
    backgroundColor: withAlpha(colors.bg, 0.92),
  },
  tooLong: { color: colors.bad },
});
