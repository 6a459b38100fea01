/*
 * Draws equal segments side by side over a gliding thumb. A press only reports the wanted value;
 * the thumb moves once the parent passes it back. The thumb lives in a rail behind the segments
 * that covers the same area, so that percentages of the rail line up with them.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { GlidingView } from '@/platform/motion/glidingView';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { SPRING } from '../tokens/motion';
import { radii } from '../tokens/shape';

/**
 * Used for the track's padding and for the rail's offsets, which must stay equal or the thumb
 * would sit beside its segment.
 */
const INSET = 3;

export type SegmentOption<Value> = { value: Value; label: string };

type Props<Value> = {
  options: readonly SegmentOption<Value>[];
  /**
   * May match no option; then no thumb is drawn and no segment is marked as selected.
   */
  value: Value;
  onChange: (value: Value) => void;
  compact?: boolean;
};

/** A row of equal segments; the thumb follows `value`, not the press. */
export function Segmented<Value extends string | number>(props: Props<Value>) {
  const { options, value, onChange, compact = false } = props;
  // -1 if nothing matches. With three options and the last one chosen, the thumb is a third of the
  // rail wide and moves by 200% of itself, to the last third.
  const chosen = options.findIndex((option) => option.value === value);
  // In percent of its own width, so that it follows a resize.
  const place = { transform: [{ translateX: `${100 * chosen}%` }] };

  return (
    <View style={styles.track}>
      <View style={styles.rail}>
        {chosen >= 0 && (
          <GlidingView
            ms={SPRING.duration}
            style={[styles.thumb, { width: `${100 / options.length}%` }, place]}
          />
        )}
      </View>
      {options.map((option, index) => (
        <Pressable
          key={option.value}
          role="button"
          {...selectedProps(index === chosen)}
          style={styles.segment}
          onPress={() => {
            // Pressing the chosen segment gives neither a haptic nor a change. With no match,
            // `chosen` is -1 and a press on any segment goes through.
            if (index === chosen) return;
            tap();
            onChange(option.value);
          }}
        >
          <AppText
            numberOfLines={1}
            style={[styles.label, compact && styles.compact, index === chosen && styles.chosen]}
          >
            {option.label}
          </AppText>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The thumb's radius is smaller than the track's by the inset, which keeps the two curves
 * parallel.
 */
const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    padding: INSET,
    backgroundColor: '#E9EBF4',
    borderRadius: radii.control,
  },
  rail: { position: 'absolute', top: INSET, bottom: INSET, left: INSET, right: INSET },
  thumb: {
    flex: 1,
    backgroundColor: colors.card,
    borderRadius: radii.control - INSET,
    boxShadow: '0 1px 4px rgba(18, 23, 43, 0.12)',
  },
  segment: { flex: 1, paddingVertical: 9, paddingHorizontal: 4 },
  label: {
    fontFamily: fonts.bodyMedium,
    fontSize: 14,
    color: colors.textSecondary,
    textAlign: 'center',
  },
  compact: { fontSize: 13 },
  chosen: { fontFamily: fonts.bodySemi, color: colors.text },
});
