import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native';

const FADE_MS = 340;
const SLIDE_MS = 680;
const SHIFT = 28;

type Props = {
  /** "none" for the first view, "fade" from the right, "drop" from above. */
  entering: 'none' | 'fade' | 'drop';
  children: ReactNode;
};

/** What a launch phase shows, on its way in. The toolkit's own animations do: the motion engine loads later. */
export function PhaseView({ entering, children }: Props) {
  const { height } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(entering === 'none' ? 1 : 0));

  useEffect(() => {
    if (entering === 'none') return;
    Animated.timing(progress, {
      toValue: 1,
      duration: entering === 'drop' ? SLIDE_MS : FADE_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }, [entering, progress]);

  const way = (from: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] });
  const motion =
    entering === 'drop'
      ? { transform: [{ translateY: way(-height) }] }
      : { opacity: progress, transform: [{ translateX: way(SHIFT) }] };
  return <Animated.View style={[styles.whole, motion]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
