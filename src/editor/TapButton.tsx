/*
 * Wraps TapTarget with one look for pressed and disabled controls and passes the label on as the
 * accessible name.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { TapTarget } from '@/ui/controls/TapTarget';

/**
 * Only these three props of TapTarget are open to callers, so the pressed style stays the same
 * everywhere.
 */
type Props = Pick<ComponentProps<typeof TapTarget>, 'accessibilityHint' | 'hitSlop' | 'testID'> & {
  label?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  children?: ReactNode;
};

/** The editor's small controls: a haptic before the action, dimmed while pressed or disabled. */
export function TapButton({ label, disabled, style, onPress, ...props }: Props) {
  // The disabled style comes last, so its opacity wins over one in the caller's style.
  return (
    <TapTarget
      {...props}
      aria-label={label}
      disabled={disabled}
      style={[style, disabled && styles.disabled]}
      pressedStyle={styles.pressed}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.75 }, disabled: { opacity: 0.45 } });
