import { type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Holdable } from '@/platform/input/holdable';
import { tap } from '../tokens/haptics';

type Props = Omit<PressableProps, 'style' | 'onPress'> & {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** Dims it by default. */
  pressedStyle?: StyleProp<ViewStyle>;
};

/** A button of any shape, with the tap haptic and a pressed look. */
export function TapTarget({ onPress, style, pressedStyle = styles.dimmed, ...props }: Props) {
  return (
    <Holdable
      role="button"
      {...props}
      onPress={() => {
        tap();
        onPress();
      }}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    />
  );
}

const styles = StyleSheet.create({ dimmed: { opacity: 0.6 } });
