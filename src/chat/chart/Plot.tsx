/*
 * Draws a line, area or column chart with one point selected, its label and value in large type
 * above. `Plot` owns the selected index; `Drawing` and the list of entries below both set it, so a
 * press on either moves the highlight in both. `Drawing` places shapes in the fixed view box of
 * `PLOT` and shrinks the whole to the width it measures. The drawing is hidden from screen
 * readers, which use the entries instead.
 */
import { useId, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { useSizeProps } from '@/platform/display/sizeProps';
import { Circle, Defs, LinearGradient, Path, Rect, Stop, Svg } from '@/platform/display/svg';
import { AppText } from '@/ui/text/AppText';
import { colors, mixColors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { chartGeometry, PLOT, type ChartPoint } from './chartGeometry';
import { chartStyles, type DrawingProps } from './chartLook';

/**
 * In layout units, not view box units, so the target stays 28 wide however far the drawing
 * shrinks.
 */
const TOUCH_RADIUS = 14;
const rule = (y: number) => `M${PLOT.left} ${y}H${PLOT.right}`;
/**
 * Lines at y 12, 83 and 154. Each begins with its own move command, so the three can be joined
 * into one path.
 */
const GRID = [PLOT.top, (PLOT.top + PLOT.bottom) / 2, PLOT.bottom].map(rule).join('');

/** A line, an area or columns, with one selected point. */
export function Plot({ kind, points, format }: DrawingProps & { kind: string }) {
  const [selected, select] = useState(0);
  // If the list shrinks below the selected index, the last point is shown. An empty list gives
  // undefined, and the heading is left out.
  const shown = points[selected] ?? points.at(-1);
  return (
    <>
      {shown && (
        <View style={styles.head}>
          <AppText style={chartStyles.label}>{shown.label}</AppText>
          <AppText tabular style={styles.shown}>
            {format(shown.value)}
          </AppText>
        </View>
      )}
      <Drawing kind={kind} points={points} selected={selected} onSelect={select} />
      <View style={chartStyles.twoColumns}>
        {points.map(({ label, value }, index) => (
          <Pressable
            key={index}
            role="button"
            aria-label={`${label}: ${format(value)}`}
            {...selectedProps(index === selected)}
            onPress={() => select(index)}
            style={[styles.entry, index === selected && styles.selected]}
          >
            <AppText style={chartStyles.label}>{label}</AppText>
            <AppText style={chartStyles.value}>{format(value)}</AppText>
          </Pressable>
        ))}
      </View>
    </>
  );
}

type Props = {
  kind: string;
  points: readonly ChartPoint[];
  selected: number;
  onSelect: (index: number) => void;
};

/**
 * Works in two coordinate systems: shapes use view box units and let the SVG scale them, while the
 * press areas laid over them must be multiplied by `scale` by hand. Both need the same `scale`, or
 * presses land beside their points.
 */
function Drawing({ kind, selected, onSelect, ...data }: Props) {
  // Unique to each instance, so that charts on one page don't pick up each other's gradient.
  // Non-word characters are removed because the id is also used inside `url(#...)`.
  const gradient = `area-${useId().replace(/\W/g, '')}`;
  const [scale, setScale] = useState(1);
  // A box 240 wide gives 0.75; from 320 up the scale stays 1 and the drawing is centred instead of
  // enlarged.
  const sizeProps = useSizeProps(({ width }) => setScale(Math.min(1, width / PLOT.width)));
  const { zero, points } = chartGeometry(data.points);
  // Empty when there are no points, which is why both the area and the line check for it before
  // drawing a path.
  const line = points.map(({ x, y }, index) => `${index ? 'L' : 'M'}${x} ${y}`).join('');
  // Columns use equal slots instead of the geometry's `x`, which would put the first and last on
  // the very edges. Four points give slots of 74; a column fills 68% of its slot, with 16% free on
  // either side.
  const slot = (PLOT.right - PLOT.left) / points.length;

  /** Views over the drawing take the presses: SVG shapes have no press events in a browser. */
  function touchArea(index: number, x: number, y: number) {
    // The whole height of the slot takes the press, so a very short column is as easy to hit as a
    // tall one.
    if (kind === 'columns') {
      return { left: (PLOT.left + slot * index) * scale, top: 0, bottom: 0, width: slot * scale };
    }
    // Only the centre is scaled: x 160 at scale 0.5 gives a left edge of 80 - 14 = 66.
    const [left, top, side] = [
      x * scale - TOUCH_RADIUS,
      y * scale - TOUCH_RADIUS,
      2 * TOUCH_RADIUS,
    ];
    return { left, top, width: side, height: side };
  }

  return (
    <View aria-hidden {...sizeProps} style={styles.box}>
      <View>
        <Svg
          width={PLOT.width * scale}
          height={PLOT.height * scale}
          viewBox={`0 0 ${PLOT.width} ${PLOT.height}`}
        >
          <Defs>
            <LinearGradient id={gradient} x1={0} y1={0} x2={0} y2={1}>
              <Stop offset={0} stopColor={mixColors(colors.card, colors.brand, 0.24)} />
              <Stop offset={1} stopColor={mixColors(colors.card, colors.brand, 0.02)} />
            </LinearGradient>
          </Defs>
          {kind === 'area' && line !== '' && (
            <Path d={`${line}L${PLOT.right} ${zero}H${PLOT.left}Z`} fill={`url(#${gradient})`} />
          )}
          <Path d={GRID} stroke={colors.line} strokeDasharray="3 5" />
          <Path d={rule(zero)} stroke={colors.textTertiary} opacity={0.4} />
          {kind !== 'columns' && line !== '' && (
            <Path
              d={line}
              fill="none"
              stroke={colors.brand}
              strokeWidth={2.8}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          )}
          {points.map(({ x, y }, index) =>
            kind === 'columns' ? (
              <Rect
                key={index}
                x={PLOT.left + slot * (index + 0.16)}
                y={Math.min(y, zero)}
                width={slot * 0.68}
                height={Math.max(Math.abs(y - zero), 1)}
                rx={3}
                fill={colors.brand}
                opacity={index === selected ? 1 : 0.55}
              />
            ) : (
              <Circle
                key={index}
                cx={x}
                cy={y}
                r={index === selected ? 6 : 4}
                fill={colors.brand}
                stroke={colors.card}
                strokeWidth={2}
              />
            ),
          )}
        </Svg>
        {points.map(({ x, y }, index) => (
          <Pressable
            key={index}
            tabIndex={-1}
            onPress={() => onSelect(index)}
            style={[styles.touch, touchArea(index, x, y)]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 2 },
  shown: { fontFamily: fonts.bodySemi, fontSize: 20 },
  box: { height: PLOT.height, alignItems: 'center', justifyContent: 'center' },
  touch: { position: 'absolute' },
  entry: { width: '48%', gap: 2, paddingHorizontal: 10, paddingVertical: 6, borderRadius: 10 },
  selected: { backgroundColor: colors.brandSoft },
});
