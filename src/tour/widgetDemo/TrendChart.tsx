/*
 * Draws a fixed curve with a shaded area below it and a dot at its end. The drawing itself is
 * static; the `chart` value of the demo state only fades and stretches the view around it.
 */
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { lerp } from '@/lib/easing';
import type { Readable } from '../scene/sceneClock';
import type { WidgetDemoState } from './widgetDemoTimeline';

/**
 * Open, so that it can be stroked as it is; the area adds `V52H2Z` to close it along the bottom.
 * It must start at x = 2 for that, and end at 186, 5, the centre of the dot.
 */
const LINE =
  'M2 47C18 43 24 36 38 38C53 41 61 29 75 31C91 33 96 17 111 20C127 23 136 12 148 14C164 17 169 7 186 5';

/** The end dot reaches past the chart's 188 × 52 box; the drawing is larger so as not to clip it. */
const BLEED = 4;
/**
 * With its stroke the dot reaches 5 from its centre, so to x = 191. The drawing ends at 188 + 4 =
 * 192, and the negative margin gives the extra back, so the layout still counts 188 × 52.
 */
const WIDTH = 188 + 2 * BLEED;
const HEIGHT = 52 + 2 * BLEED;

/** The ready widget's chart; it grows leftwards from its end dot. */
export function TrendChart({ state }: { state: Readable<WidgetDemoState> }) {
  // Gradients are referred to by id, so each mounted chart needs its own.
  const area = useId();
  const stroke = useId();
  const grown = useDerivedValue(() => state.get().chart);
  const growth = useAnimatedStyle(() => ({
    opacity: grown.get(),
    transform: [{ scaleX: lerp(0.25, 1, grown.get()) }],
  }));
  return (
    <Animated.View style={[styles.chart, growth]}>
      <Svg width={WIDTH} height={HEIGHT} viewBox={`${-BLEED} ${-BLEED} ${WIDTH} ${HEIGHT}`}>
        <Defs>
          <LinearGradient id={area} x1="0" y1="0" x2="0" y2="1">
            <Stop offset={0} stopColor="#6DB9FF" stopOpacity={0.38} />
            <Stop offset={1} stopColor="#6DB9FF" stopOpacity={0} />
          </LinearGradient>
          <LinearGradient id={stroke} x1="0" y1="0.6" x2="1" y2="0.4">
            <Stop offset={0} stopColor="#55D5D1" />
            <Stop offset={0.55} stopColor="#6B87FF" />
            <Stop offset={1} stopColor="#BA78FF" />
          </LinearGradient>
        </Defs>
        <Path d={`${LINE}V52H2Z`} fill={`url(#${area})`} />
        <Path
          d={LINE}
          fill="none"
          stroke={`url(#${stroke})`}
          strokeWidth={3}
          strokeLinecap="round"
        />
        <Circle cx={186} cy={5} r={4} fill="#EFF3FF" stroke="#8A71FF" strokeWidth={2} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ chart: { margin: -BLEED, transformOrigin: 'right center' } });
