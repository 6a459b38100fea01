/*
 * Slides a repeating gradient in the background colour over a line of text, so that the ink seems
 * to lighten in passing bands. The measured width of the line sets how many repeats the track
 * holds, and the track moves only while the scene is active.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { MovingView } from '@/platform/motion/movingView';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { absoluteFill } from '../tokens/shape';
import { useSceneActive } from './sceneActivity';
import { rgb, SHIMMER_STOPS } from './spinnerArc';
import { tones } from './tones';

/** The width of one repeat of the gradient, so that the loop is seamless. */
const PERIOD = 182;

/** Shimmering text for a step in progress. It animates under reduced motion too. */
export function ShimmerText({ text, style }: { text: string; style?: StyleProp<TextStyle> }) {
  const sceneActive = useSceneActive();
  // Zero until the first layout, and the overlay is left out until then.
  const [width, setWidth] = useState(0);
  // The track starts one period to the left, so it needs one more than covers the text. A width of
  // 200 gives 3 periods, or 546: the track spans -182 to 364 at first and 0 to 546 at the end.
  const periods = Math.ceil(width / PERIOD) + 1;
  return (
    <View
      style={styles.line}
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
    >
      <AppText numberOfLines={1} aria-label={text} style={[style, styles.ink]}>
        {text}
      </AppText>
      {width > 0 && (
        <View testID="shimmer-glint" aria-hidden style={styles.glint}>
          <MovingView
            motion={sceneActive ? TRAVELLING : null}
            style={[styles.track, { width: PERIOD * periods }]}
          >
            <LinearGradient
              style={styles.light}
              colors={glintColors(periods)}
              start={{ x: 0, y: 0.5 }}
              end={{ x: 1, y: 0.5 }}
            />
          </MovingView>
        </View>
      )}
    </View>
  );
}

function glintColors(periods: number) {
  // Four evenly spaced alphas make one period. The next period's 0 closes it, so two periods need
  // 4 + 4 + 1 = 9 stops.
  const glint = [0, 0.24, 0.62, 0.24] as const;
  const others = Array.from({ length: periods - 1 }, () => glint).flat();
  return tones(colors.bg, [...glint, ...others, 0]);
}

const TRAVELLING = {
  frames: [
    { at: 0, x: 0 },
    { at: 1, x: PERIOD },
  ],
  ms: 3000,
  endless: true,
};

const styles = StyleSheet.create({
  line: { alignSelf: 'flex-start', maxWidth: '100%' },
  ink: { color: rgb(SHIMMER_STOPS[0]) },
  glint: { ...absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  track: { position: 'absolute', top: 0, bottom: 0, left: -PERIOD },
  light: { flex: 1 },
});
