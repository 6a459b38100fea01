/*
 * Draws a round, labelled close button in a plain or a raised look, and supplies the style that
 * puts it in the top right corner. The button doesn't position itself: callers pass the place as
 * `style`, which comes last and so wins over the button's own styles.
 */
import type { ComponentRef, Ref } from 'react';
import { Pressable, StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseIcon } from '@/ui/icons/icons';
import { lineIcon } from '@/ui/icons/lineIcon';
import { colors, withAlpha } from '@/ui/tokens/colors';

export type CloseButtonRef = ComponentRef<typeof View>;

type Props = {
  ref: Ref<CloseButtonRef>;
  label: string;
  onPress: () => void;
  onPressIn?: () => void;
  disabled?: boolean;
  /** With an edge, a shadow and a finer cross. */
  raised?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * `ref` is an ordinary prop here and reaches the `Pressable` with the rest, which lets callers
 * move the screen reader's focus to the button.
 */
export function DetailCloseButton({ label, raised = false, style, ...pressable }: Props) {
  return (
    <Pressable
      {...pressable}
      role="button"
      aria-label={label}
      hitSlop={8}
      style={({ pressed }) => [
        styles.button,
        raised && styles.raised,
        pressed && styles.pressed,
        style,
      ]}
    >
      {raised ? <FineCross /> : <CloseIcon size={22} color={colors.text} />}
    </Pressable>
  );
}

/** The top right corner, below the status bar. */
export function useCloseButtonPlace(): ViewStyle {
  // A top inset of 47 puts the button at 55.
  return { position: 'absolute', top: useSafeAreaInsets().top + 8, right: 12 };
}

/**
 * Both strokes run from 3.5 to 14.5 in a box of 18, which leaves 3.5 on each side and keeps the
 * cross centred.
 */
const FineCross = lineIcon('M3.5 3.5l11 11M14.5 3.5l-11 11', {
  size: 18,
  box: 18,
  color: colors.text,
  strokeWidth: 1.8,
});

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(colors.card, 0.9),
  },
  raised: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: withAlpha(colors.card, 0.65),
    boxShadow: `0 5px 12px ${withAlpha('#0C1230', 0.16)}`,
  },
  pressed: { opacity: 0.82, transform: [{ scale: 0.94 }] },
});
