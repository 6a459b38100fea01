/*
 * Draws one choice of a list: a pressable area with a label, an optional second line and a check
 * mark when selected, and next to it whatever `trailing` holds. A press goes through `press`,
 * which adds the haptic tap, while a long press goes straight to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { Holdable } from '@/platform/input/holdable';
import { PRIVATE_VIEW_PROPS } from '../feedback/Private';
import { CheckIcon } from '../icons/icons';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';

/**
 * How long a press must be held before it counts as long, in milliseconds.
 */
const LONG_PRESS_MS = 350;

type Props = {
  label: string;
  /**
   * An empty string draws no second line, just like a missing one.
   */
  sub?: string;
  selected?: boolean;
  /** Rendered beside the pressable area, outside it. */
  trailing?: ReactNode;
  /** Hides the texts from screen recordings. */
  masked?: boolean;
  haptic?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
};

/** A row of the lists to choose from in sheets. */
export function SheetRow(props: Props) {
  // When masked, the row carries its texts in its own label: "A" with sub "B" reads "A, B", and
  // without a sub just "A".
  const { label, sub, selected = false, trailing, masked = false, haptic = true } = props;
  const { onPress, onLongPress } = props;

  // The tap comes before the callback, so it doesn't wait for the work `onPress` does.
  function press() {
    if (haptic) tap();
    onPress();
  }

  // `trailing` is a sibling of the pressable area, so a press on it doesn't also choose the row.
  return (
    <View style={styles.row}>
      <Holdable
        role="button"
        {...selectedProps(selected)}
        // The mask hides the texts from screen readers too.
        aria-label={masked ? [label, sub].filter(Boolean).join(', ') : undefined}
        delayLongPress={LONG_PRESS_MS}
        onPress={press}
        onLongPress={onLongPress}
        style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
      >
        <View style={styles.texts} {...(masked ? PRIVATE_VIEW_PROPS : null)}>
          <AppText style={[styles.label, selected && styles.selected]}>{label}</AppText>
          {sub ? <AppText variant="caption">{sub}</AppText> : null}
        </View>
        {selected && <CheckIcon />}
      </Holdable>
      {trailing}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingVertical: 13,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  label: { fontFamily: fonts.bodyMedium, fontSize: 16 },
  selected: { fontFamily: fonts.bodySemi, color: colors.brand },
});
