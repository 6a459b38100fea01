/*
 * Renders a paper-clip button, either slim and without a fill or round and filled, in the colours
 * of the tone's palette. What a press does is left to the caller.
 */
import { Pressable, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { lineIcon } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';
import { buttonShapes } from './buttonShapes';
import { tonePalette, type ComposerTone } from './composerPalette';

const PaperClipIcon = lineIcon(
  'M20 11.4l-7.7 7.7a5 5 0 0 1-7.1-7.1l8-8a3.35 3.35 0 0 1 4.75 4.75l-8 8a1.7 1.7 0 0 1-2.4-2.4l7.3-7.3',
  { size: 22, color: colors.textSecondary, strokeWidth: 1.8 },
);

type Props = {
  onPress: () => void;
  disabled?: boolean;
  /**
   * The accessible name; the translated attach title stands in when it is missing.
   */
  label?: string;
  /** A standalone round button, instead of the slim one inside the input. */
  filled?: boolean;
  /**
   * Matters only while `tone` is undefined.
   */
  dark?: boolean;
  tone?: ComposerTone;
};

export function ComposerAttachmentButton({ onPress, disabled, label, filled, dark, tone }: Props) {
  const t = useT();
  const palette = tonePalette(tone, dark);
  // The hit slop brings both shapes to a touch width of 44: 26 + 2 * 9 for the slim one and 40 + 2
  // * 2 for the round one.
  return (
    <Pressable
      role="button"
      aria-label={label ?? t('chat.attachTitle')}
      disabled={disabled}
      hitSlop={filled ? 2 : 9}
      onPress={onPress}
      style={({ pressed }) => [
        filled ? [buttonShapes.circle, { backgroundColor: palette.button }] : buttonShapes.slim,
        pressed && styles.pressed,
      ]}
    >
      <PaperClipIcon color={palette.icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
