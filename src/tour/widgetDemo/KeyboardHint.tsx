/*
 * Draws rows of blank keys on a tilted panel and fades them in and out by the `keyboard` value of
 * the demo state. Nothing here reacts to typing, and the key views themselves never change.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import type { Readable } from '../scene/sceneClock';
import type { WidgetDemoState } from './widgetDemoTimeline';

/**
 * The number of keys is also the row's React key, so no two rows may have the same count.
 */
const ROWS = [
  { keys: 9, inset: 0 },
  { keys: 8, inset: 12 },
  { keys: 6, inset: 26 },
];

/** The silhouette of a keyboard under the prompt card. */
export function KeyboardHint({ state }: { state: Readable<WidgetDemoState> }) {
  const shown = useDerivedValue(() => state.get().keyboard);
  // Hidden, the panel sits 18 lower. `perspective` has to come before `rotateX` to give the tilt
  // depth.
  const animated = useAnimatedStyle(() => ({
    opacity: 0.72 * shown.get(),
    transform: [{ perspective: 600 }, { translateY: 18 * (1 - shown.get()) }, { rotateX: '10deg' }],
  }));
  return (
    <Animated.View style={[styles.panel, animated]}>
      {ROWS.map(({ keys, inset }) => (
        <View key={keys} style={[styles.row, { marginHorizontal: inset }]}>
          {Array.from({ length: keys }, (_, index) => (
            <View key={index} style={styles.key} />
          ))}
        </View>
      ))}
    </Animated.View>
  );
}

/**
 * Three rows of 24, two gaps, padding and borders make 72 + 10 + 28 + 2 = 112 of the panel's 114.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 233,
    left: 40,
    width: 302,
    height: 114,
    padding: 14,
    gap: 5,
    borderRadius: 30,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.76)',
    backgroundColor: 'rgba(255, 255, 255, 0.46)',
  },
  row: { flexDirection: 'row', gap: 5 },
  key: { flex: 1, height: 24, borderRadius: 7, backgroundColor: 'rgba(255, 255, 255, 0.78)' },
});
