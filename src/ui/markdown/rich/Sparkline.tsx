/*
 * Draws a short series as a line with a dot on its last point, either bare for a card or inside a
 * line of text with its value. `sparkPlaces` turns the numbers into coordinates on a fixed canvas,
 * and `Sparkline` draws them hidden from assistive technology. `renderSpark` parses the text first
 * and draws just the value when no points come back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { Circle, Path, Svg } from '@/platform/display/svg';
import { colors } from '../../tokens/colors';
import { fonts } from '../../tokens/fonts';
import type { MarkdownNode } from '../draw/nodes';
import { parseSpark } from '../reading/spark';
import { tabular } from './blockLook';

const WIDTH = 56;
const HEIGHT = 18;
/**
 * The dot's radius of 2.4 exceeds this inset by 0.4, which the overhang around the canvas takes
 * up.
 */
const INSET = 2;
/** The last dot reaches a little over the edge. */
const OVERHANG = 1;
const WORD_JOINER = '\u2060';

type Props = { points: number[] };

export function Sparkline({ points }: Props) {
  const places = sparkPlaces(points);
  const [x, y] = places.at(-1) ?? [0, 0];
  return (
    <View pointerEvents="none" aria-hidden style={look.drawing}>
      <View style={look.canvas}>
        <Svg
          width={WIDTH + 2 * OVERHANG}
          height={HEIGHT + 2 * OVERHANG}
          viewBox={`${-OVERHANG} ${-OVERHANG} ${WIDTH + 2 * OVERHANG} ${HEIGHT + 2 * OVERHANG}`}
        >
          <Path
            d={`M${places.map((place) => place.map((at) => at.toFixed(1)).join(',')).join(' ')}`}
            fill="none"
            stroke={colors.brand}
            strokeWidth={1.6}
            strokeLinejoin="round"
            strokeLinecap="round"
          />
          <Circle cx={x} cy={y} r={2.4} fill={colors.brand} />
        </Svg>
      </View>
    </View>
  );
}

/** The coordinates of a series, scaled from its minimum to its maximum. */
function sparkPlaces(points: number[]): [x: number, y: number][] {
  const lowest = points.reduce((low, value) => Math.min(low, value), Infinity);
  const highest = points.reduce((high, value) => Math.max(high, value), -Infinity);
  // A flat series has no range; dividing by 1 instead puts its points along the bottom rather than
  // at NaN.
  const range = highest - lowest || 1;
  // Needs two points or more, which holds because the readers return at least five or none. For 10
  // 12 11 14 15 the step is 52 / 4 = 13, so x runs from 2 to 54, and y, which grows downwards, is
  // 16 for the 10 and 2 for the 15.
  const step = (WIDTH - 2 * INSET) / (points.length - 1);
  return points.map((value, index) => [
    INSET + index * step,
    HEIGHT - INSET - ((value - lowest) / range) * (HEIGHT - 2 * INSET),
  ]);
}

export function InlineSparkline({ points }: Props) {
  return (
    <View style={look.inline}>
      <Sparkline points={points} />
    </View>
  );
}

/** A sparkline within a line of text, followed by its value. */
export function renderSpark(
  node: MarkdownNode,
  textStyle: TextStyle,
  separator: string,
): ReactNode {
  const { points, value } = parseSpark(node.content, separator);
  const valueStyle = [textStyle, look.value];
  if (points.length === 0) return <Text style={valueStyle}>{value}</Text>;
  return (
    // The joiner keeps the value next to its sparkline; browsers also need `numberOfLines` for that.
    <Text numberOfLines={1}>
      <InlineSparkline points={points} />
      <Text style={valueStyle}>{WORD_JOINER + value}</Text>
    </Text>
  );
}

/**
 * The inline width of 63 is the drawing's 56 plus paddings of 2 and 5; it must change along with
 * `WIDTH`.
 */
const look = StyleSheet.create({
  drawing: { width: WIDTH, height: HEIGHT },
  canvas: { position: 'absolute', left: -OVERHANG, top: -OVERHANG },
  inline: {
    width: 63,
    height: HEIGHT,
    paddingLeft: 2,
    paddingRight: 5,
    transform: [{ translateY: 3 }],
  },
  value: { fontFamily: fonts.bodySemi, ...tabular },
});
