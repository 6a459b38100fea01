import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { tap } from '../ui/tokens/haptics';

type Props = Pick<ComponentProps<typeof Pressable>, 'accessibilityHint' | 'hitSlop' | 'testID'> & {
  label?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  children?: ReactNode;
};

/** The editor's small controls: a haptic before the action, dimmed while pressed or disabled. */
export function TapButton({ label, disabled, style, onPress, ...props }: Props) {
  return (
    <Pressable
      {...props}
      role="button"
      aria-label={label}
      disabled={disabled}
      style={({ pressed }) => [style, pressed && styles.pressed, disabled && styles.disabled]}
      onPress={() => {
        tap();
        onPress();
      }}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.75 }, disabled: { opacity: 0.45 } });
