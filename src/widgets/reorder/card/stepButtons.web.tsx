/*
 * Renders a card's up and down buttons, which stay invisible until one of them has the focus. A
 * press only reports -1 or 1 through onStep; moving the card is left to the caller.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { lineIcon } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';
import { iconCircleBtn } from '@/ui/tokens/shape';
import type { StepButtonsType } from './stepButtons.types';

const LOOK = { size: 20, color: colors.text, strokeWidth: 2 };
const UpIcon = lineIcon('M12 19V5M5.8 11.2L12 5l6.2 6.2', LOOK);
const DownIcon = lineIcon('M12 5v14M5.8 12.8L12 19l6.2-6.2', LOOK);

export const StepButtons: StepButtonsType = ({ card, labels, isFirst, isLast, onStep }) => {
  // One flag serves both buttons: when the focus goes from one to the other, blur comes before
  // focus, so it ends up true.
  const [focused, setFocused] = useState(false);
  const steps = [
    { step: -1, label: labels.up, disabled: isFirst, Icon: UpIcon },
    { step: 1, label: labels.down, disabled: isLast, Icon: DownIcon },
  ] as const;
  return (
    <View role="group" aria-label={card} style={[styles.row, !focused && styles.unseen]}>
      {steps.map(
        ({ step, label, disabled, Icon }) =>
          label !== undefined && (
            <Pressable
              key={step}
              role="button"
              aria-label={label}
              // Not removed at the ends, or the focus would be lost.
              aria-disabled={disabled}
              onFocus={() => setFocused(true)}
              onBlur={() => setFocused(false)}
              onPress={() => {
                // A button at the end of the list stays focusable, so the press is stopped here:
                // the first card never reports -1.
                if (!disabled) onStep(step);
              }}
              style={[iconCircleBtn, disabled && styles.disabled]}
            >
              <Icon />
            </Pressable>
          ),
      )}
    </View>
  );
};

/**
 * Hidden by opacity, since an element with display none couldn't receive the focus that reveals
 * it.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', top: 10, right: 10, flexDirection: 'row', gap: 8 },
  unseen: { opacity: 0, pointerEvents: 'none' },
  disabled: { opacity: 0.4 },
});
