/*
 * Draws the round send and stop buttons of the input. Both hold no state and are driven by their
 * props. They share the circle shape and the brand fill, which changes while pressed; the send
 * button takes that fill only when `ready`, and the palette's neutral one otherwise.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { SendIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { buttonShapes } from './buttonShapes';
import type { TonePalette } from './composerPalette';

type SendProps = {
  palette: TonePalette;
  /** Fills the button with the brand colour. */
  ready: boolean;
  /**
   * Blocks presses and fades the button. `ready` affects only the colours, so a button that is not
   * ready still calls `onPress`.
   */
  disabled: boolean;
  /**
   * Replaces the icon but does not block presses; that takes `disabled`.
   */
  spinning?: boolean;
  /**
   * Shown in the corner only when truthy, so a count of 0 hides it.
   */
  badge?: string | number;
  onPress: () => void;
};

/**
 * Calls `onPress` without arguments, which keeps the press event from reaching the caller's
 * handler. Unlike `StopButton`, it triggers no haptic tap of its own.
 */
export function SendButton(props: SendProps) {
  const { palette, ready, disabled, spinning, badge, onPress } = props;
  const t = useT();
  return (
    <Pressable
      role="button"
      aria-label={t('reportEditor.send')}
      disabled={disabled}
      hitSlop={2}
      onPress={() => onPress()}
      style={({ pressed }) => [
        buttonShapes.circle,
        { backgroundColor: ready ? brandFill(pressed) : palette.button },
        disabled && styles.disabled,
      ]}
    >
      {spinning ? (
        <RainbowSpinner size={20} tone={ready ? 'light' : palette.spinner} />
      ) : (
        <SendIcon color={ready ? WHITE : palette.onButton} />
      )}
      {badge ? (
        <View style={styles.badge}>
          <AppText allowFontScaling={false} style={styles.badgeText}>
            {badge}
          </AppText>
        </View>
      ) : null}
    </Pressable>
  );
}

/**
 * Without an `onPress` the button can still be pressed and gives its tap, but does nothing more.
 */
export function StopButton({ onPress }: { onPress?: () => void }) {
  const t = useT();
  return (
    <Pressable
      role="button"
      aria-label={t('chat.stop')}
      hitSlop={2}
      onPress={() => {
        tap();
        onPress?.();
      }}
      style={({ pressed }) => [buttonShapes.circle, { backgroundColor: brandFill(pressed) }]}
    >
      <View style={styles.stop} />
    </Pressable>
  );
}

function brandFill(pressed: boolean): string {
  return pressed ? colors.brandPressed : colors.brand;
}

const WHITE = '#FFFFFF';

const styles = StyleSheet.create({
  disabled: { opacity: 0.55 },
  stop: { width: 14, height: 14, borderRadius: 3.5, backgroundColor: WHITE },
  badge: {
    position: 'absolute',
    top: -5,
    right: -5,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: WHITE,
    backgroundColor: colors.text,
  },
  badgeText: { fontFamily: fonts.bodyBold, fontSize: 11, color: WHITE },
});
