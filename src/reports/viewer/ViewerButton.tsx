import type { ReactNode } from 'react';
import {
  Pressable,
  StyleSheet,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { tap } from '@/ui/tokens/haptics';

type Props = Pick<PressableProps, 'disabled' | 'testID' | 'hitSlop'> & {
  /** For a button without a text. */
  label?: string;
  onPress: () => void;
  /** False where the action plays its own. */
  haptic?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A bare button of at least 44 × 44 with its content in the centre. */
export function ViewerButton({ label, onPress, haptic = true, style, ...props }: Props) {
  return (
    <Pressable
      {...props}
      role="button"
      aria-label={label}
      onPress={() => {
        if (haptic) tap();
        onPress();
      }}
      style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
