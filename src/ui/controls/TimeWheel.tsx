/*
 * Shows one value of a list with the values before and after it, and wraps round at both ends.
 * Taps on a neighbour and steps from assistive technology meet in `choose`, which gives the haptic
 * and reports the value. The wheel holds no state, so it turns when the parent passes a new
 * `selected`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { twoDigits } from '@/lib/calendar/twoDigits';
import { adjustableProps } from '@/platform/accessibility/adjustableProps';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';

export type WheelEntry = { label: string; value: number };

/**
 * Values start at 0 and rise by `step`, so 12 entries in steps of 5 run from 0 to 55. The suffix
 * goes into the label and leaves the value alone.
 */
function entries(count: number, step = 1, suffix = ''): WheelEntry[] {
  return Array.from({ length: count }, (_, index) => {
    const value = index * step;
    return { label: twoDigits(value) + suffix, value };
  });
}

export const HOURS_00 = entries(24, 1, ':00');
export const HOURS = entries(24);
export const MINUTES_5 = entries(12, 5);
/** @public The phone's time pickers count in fives. */
export const MINUTES_15 = entries(4, 15);

type TimeWheelProps = {
  label: string;
  values: readonly WheelEntry[];
  /**
   * A value from the list, not an index.
   */
  selected: number;
  onChange: (value: number) => void;
};

/** A looping wheel: the selected value between its tappable neighbours. */
export function TimeWheel({ label, values, selected, onChange }: TimeWheelProps) {
  // A value missing from the list gives -1, which is raised to 0: the wheel shows the first entry
  // without reporting a change.
  const current = Math.max(
    0,
    values.findIndex(({ value }) => value === selected),
  );
  // Wraps both ways. With 24 entries, place 24 becomes 0, and place -1 stays -1, which `at` reads
  // as the last entry. An empty list yields undefined.
  const entryAt = (place: number) => values.at(place % values.length);
  const previous = entryAt(current - 1);
  const next = entryAt(current + 1);

  function choose(entry: WheelEntry | undefined) {
    // Undefined comes from an empty list, where there is nothing to choose.
    if (!entry) return;
    tap();
    onChange(entry.value);
  }

  const adjustable = adjustableProps({
    label,
    value: entryAt(current)?.label,
    position: current + 1,
    total: values.length,
    nextLabel: next?.label ?? '',
    previousLabel: previous?.label ?? '',
    // The sign alone counts, so a step moves by one entry whatever its size.
    onStep: (step) => choose(step > 0 ? next : previous),
  });
  return (
    <View style={styles.wheel}>
      <Neighbour entry={previous} onPress={choose} />
      <View {...adjustable} style={[styles.row, styles.current]}>
        <AppText tabular style={styles.currentText}>
          {entryAt(current)?.label}
        </AppText>
      </View>
      <Neighbour entry={next} onPress={choose} />
    </View>
  );
}

type NeighbourProps = {
  entry: WheelEntry | undefined;
  onPress: (entry: WheelEntry | undefined) => void;
};

/**
 * Hands its entry back on a press, so that both neighbours can share `choose`.
 */
function Neighbour({ entry, onPress }: NeighbourProps) {
  return (
    <Pressable
      // For fingers: keyboards and screen readers turn the wheel by its chosen value.
      aria-hidden
      tabIndex={-1}
      style={styles.row}
      onPress={() => onPress(entry)}
    >
      <AppText tabular style={styles.neighbourText}>
        {entry?.label}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  wheel: { height: 160, width: 130, maxWidth: '100%', flexShrink: 1, justifyContent: 'center' },
  row: { height: 44, alignItems: 'center', justifyContent: 'center' },
  current: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.line },
  currentText: { fontFamily: fonts.bodySemi, fontSize: 22 },
  neighbourText: { fontFamily: fonts.bodyMedium, fontSize: 19, color: colors.textTertiary },
});
