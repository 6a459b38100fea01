/*
 * Draws the simplified parts that sample cards are made of: a ring, a wave, bars, text
 * placeholders and a gradient background. The charts take their colours from the caller as a
 * strong `stroke` and a weaker `fill`, so the same shapes work on dark and light cards. The
 * background and text bars look up theirs from the theme. Nothing here holds state or reads real
 * data.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { generatedPalette } from '@/looks/color/generatedPalette';
import { Circle, Path, Svg } from '@/platform/display/svg';
import { absoluteFill } from '@/ui/tokens/shape';
import { WIDGET_THEME_TOKENS } from '@/ui/tokens/widgetTheme';
import { WIDGET_BACKGROUND_GEOMETRY, type WidgetTheme } from '@/widgets/host/backgrounds/catalogue';
import { gradientPoints } from './dashboardLook';

/** The small charts on the sample cards of the hero and the look preview. */

type Ink = { stroke: string; fill: string };

/**
 * Circumference of the ring, about 106.8. The 17 is the radius set again in `SampleRing`; the two
 * must change together or the arc no longer matches its share.
 */
const RING_LENGTH = 2 * Math.PI * 17;

/**
 * `share` runs from 0 to 1. For 0.72 the dash is about 76.9 long, and the gap after it is a full
 * circumference, so no second dash shows. A circle's stroke starts at three o'clock; the turn by
 * -90 degrees moves the start to the top.
 */
export function SampleRing({ stroke, fill, share, width }: Ink & { share: number; width: number }) {
  const circle = { cx: 23, cy: 23, r: 17, fill: 'none', strokeWidth: width };
  return (
    <Svg width={46} height={46}>
      <Circle {...circle} stroke={fill} />
      <Circle
        {...circle}
        stroke={stroke}
        strokeLinecap="round"
        strokeDasharray={`${RING_LENGTH * share} ${RING_LENGTH}`}
        transform="rotate(-90 23 23)"
      />
    </Svg>
  );
}

/** Three waves that climb from `from` at the left edge to the top right. */
export function SampleWave({
  stroke,
  fill,
  width,
  height,
  from,
}: Ink & { width: number; height: number; from: number }) {
  // Six points make five steps, with 2 kept free at each side for the round line ends. A width of
  // 104 gives a step of 20 and points at 2, 22, 42, 62, 82 and 102.
  const step = (width - 4) / 5;
  // SVG's y grows downwards, so level 0 lies at `from` and level 1 at 6, just under the top edge.
  // With `from` 40, level 0.5 becomes 40 - 0.5 * 34 = 23.
  const levels = [0, 0.42, 0.2, 0.7, 0.5, 1].map((level) => from - level * (from - 6));
  const line = levels
    .map((y, index) => {
      // Both control points sit half a step back, one at the height of the previous point and one
      // at that of this point. The curve is therefore level at every point, and the pieces join
      // without a corner.
      const x = 2 + index * step;
      return index === 0
        ? `M${x} ${y}`
        : `C${x - step / 2} ${levels[index - 1]} ${x - step / 2} ${y} ${x} ${y}`;
    })
    .join('');
  // The area reuses the line, then drops to the bottom, runs back to x = 2 and closes. It is drawn
  // first so that the line lies on top.
  return (
    <Svg width={width} height={height}>
      <Path d={`${line}V${height}H2Z`} fill={fill} />
      <Path d={line} fill="none" stroke={stroke} strokeWidth={2.6} strokeLinecap="round" />
    </Svg>
  );
}

export function SampleBars({
  stroke,
  fill,
  heights,
  width,
  gap,
}: Ink & { heights: number[]; width: number; gap: number }) {
  // Bars stand on a common baseline, and the last one alone takes the strong colour, as if it were
  // the latest value.
  return (
    <View style={[styles.bars, { gap }]}>
      {heights.map((height, index) => (
        <View
          key={index}
          style={{
            width,
            height,
            borderRadius: width / 2,
            backgroundColor: index === heights.length - 1 ? stroke : fill,
          }}
        />
      ))}
    </View>
  );
}

/** Stands for a line of text. */
export function TextBar({
  theme,
  width,
  faint,
}: {
  theme: WidgetTheme;
  width: number;
  faint?: boolean;
}) {
  const backgroundColor = WIDGET_THEME_TOKENS[theme]['--widget-muted'];
  return <View style={[styles.text, { width, backgroundColor, opacity: faint ? 0.32 : 0.55 }]} />;
}

type BackgroundProps = { theme: WidgetTheme; accent: string; slot: number };

export function SampleBackground({ theme, accent, slot }: BackgroundProps) {
  const { base, end } = generatedPalette(theme, accent, slot);
  return (
    <LinearGradient
      colors={[base, end]}
      {...gradientPoints(WIDGET_BACKGROUND_GEOMETRY[theme])}
      style={absoluteFill}
    />
  );
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'flex-end' },
  text: { height: 7, borderRadius: 4 },
});
