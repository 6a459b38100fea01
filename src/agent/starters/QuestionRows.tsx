/*
 * Shows example questions as one or two drifting rows of chips, or as still placeholders while
 * they load. The labels come from welcomeExamples, and a tapped label is turned back into the
 * prompt it stands for.
 */
import { StyleSheet, View } from 'react-native';
import type { AgentSuggestion } from '@/api/agent/starters';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { welcomeExamples, type Industry } from './examples';
import { CHIP_GAP, CHIP_HEIGHT, Marquee } from './Marquee';

type Props = {
  suggestions: readonly AgentSuggestion[];
  industry: Industry;
  onPick: (prompt: string) => void;
  /** One row instead of two. */
  single?: boolean;
  loading?: boolean;
};

/**
 * The negative margins start the rows beyond the left edge, where they are clipped, so they look
 * like rows caught in motion. Margins and widths double as keys, so they must not repeat within
 * their list.
 */
const PLACEHOLDER_ROWS = [
  { marginLeft: -40, widths: [170, 130, 190, 150] },
  { marginLeft: -90, widths: [150, 200, 120, 180] },
];

export function QuestionRows({ suggestions, industry, onPick, single, loading }: Props) {
  const labels = useLocalized(welcomeExamples)(suggestions, industry);
  // Chips carry only labels. A suggestion's label leads to its longer prompt, while a built-in
  // example has no match and is sent as it reads. If two suggestions share a label, the first one
  // counts.
  const pick = (label: string) =>
    onPick(suggestions.find((one) => one.label === label)?.prompt ?? label);

  if (loading) {
    return (
      <View style={styles.rows}>
        {PLACEHOLDER_ROWS.slice(0, single ? 1 : 2).map(({ marginLeft, widths }) => (
          <View key={marginLeft} style={[styles.placeholders, { marginLeft }]}>
            {widths.map((width) => (
              <Skeleton key={width} width={width} height={CHIP_HEIGHT} />
            ))}
          </View>
        ))}
      </View>
    );
  }
  // There are at most 8 labels. Two rows split them into the first 4 and the rest, the second
  // drifting the other way; a single row takes the first 6 and drops the others.
  return (
    <Private style={styles.rows}>
      <Marquee items={labels.slice(0, single ? 6 : 4)} onPick={pick} />
      {!single && <Marquee reverse items={labels.slice(4)} onPick={pick} />}
    </Private>
  );
}

const styles = StyleSheet.create({
  rows: { gap: CHIP_GAP, marginVertical: 10, overflow: 'hidden' },
  placeholders: { flexDirection: 'row', gap: CHIP_GAP },
});
