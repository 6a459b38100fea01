/*
 * Fades a cover over its container and closes the panel when the cover is pressed. `shown` drives
 * only the opacity, while `open` decides about touches, so the content below can be used again as
 * soon as closing starts.
 */
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';

type Props = { shown: SharedValue<number>; open: boolean; solid?: boolean; onPress: () => void };

/** Covers its container while the own-colour panel is open. */
export function Veil({ shown, open, solid = false, onPress }: Props) {
  const fade = useAnimatedStyle(() => ({ opacity: shown.get() }));
  return (
    <Animated.View
      style={[absoluteFill, solid ? styles.solid : styles.plain, !open && styles.closed, fade]}
    >
      {open && <Pressable aria-hidden tabIndex={-1} onPress={onPress} style={absoluteFill} />}
    </Animated.View>
  );
}

/**
 * `plain` is opaque at its top edge and lets the content show through from 24 px down.
 */
const styles = StyleSheet.create({
  solid: { backgroundColor: colors.card },
  plain: {
    backgroundImage: `linear-gradient(to bottom, ${colors.card} 0px, ${withAlpha(colors.bg, 0.6)} 24px)`,
  },
  closed: { pointerEvents: 'none' },
});
