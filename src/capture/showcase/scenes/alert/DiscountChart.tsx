/*
 * Draws the discounts by hour: bars that grow one after another, a dashed line at the usual level
 * and a badge over the peak. The shapes are SVG, while the texts are absolute views laid over it
 * in the same coordinates, so both read their positions from BARS and the constants below.
 */
import { View } from 'react-native';
import Svg, { Line, Rect } from 'react-native-svg';
import { colors } from '@/ui/tokens/colors';
import { W } from '../../kit/canvas';
import { QUIET_BAR } from '../../kit/charts';
import { Pill, T } from '../../kit/texts';
import { easeOutRange, pop } from '../../motion';
import { hour, nb } from '../../text/figures';
import { sc } from '../../text/sc';

const PLOT_WIDTH = W - 68;
const BASELINE = 148;
const BAR_WIDTH = 34;
/**
 * The tallest bar, 520 dollars, gets 122 pixels and so reaches up to y = 148 - 122 = 26.
 */
const PIXELS_PER_DOLLAR = 122 / 520;
/**
 * 131 is about the usual 920 dollars of the day shared among seven hours; it lands near y = 117.
 */
const USUAL_LEVEL_Y = BASELINE - 131 * PIXELS_PER_DOLLAR;

/**
 * The values add up to 1840, the sum AlertScene prints, and the hours 12 to 14 to 480 + 520 + 430
 * = 1430, the figure in the badge. Those texts are written by hand and must follow a change here.
 */
const BARS = [90, 120, 150, 480, 520, 430, 50].map((dollars, index) => ({
  dollars,
  ofDay: 9 + index,
  x: 4 + 48 * index,
}));

export function DiscountChart({ s }: { s: number }) {
  const level = easeOutRange(s, 2300, 2900);
  return (
    <View style={{ marginTop: 14 }}>
      <Svg width={PLOT_WIDTH} height={188}>
        {BARS.map(({ dollars, ofDay, x }, index) => {
          // Each bar starts 140 ms after the one before; the last grows from 1740 to 2540, so the
          // usual level begins at 2300 while it is still rising.
          const height =
            dollars * PIXELS_PER_DOLLAR * easeOutRange(s, 900 + 140 * index, 1700 + 140 * index);
          const fill = ofDay >= 12 && ofDay <= 14 ? colors.bad : QUIET_BAR;
          return (
            <Rect
              key={ofDay}
              x={x}
              y={BASELINE - height}
              width={BAR_WIDTH}
              height={height}
              rx={9}
              fill={fill}
            />
          );
        })}
        <Line x1={0} x2={PLOT_WIDTH} y1={BASELINE} y2={BASELINE} stroke={colors.line} />
        <Line
          x1={0}
          x2={PLOT_WIDTH * level}
          y1={USUAL_LEVEL_Y}
          y2={USUAL_LEVEL_Y}
          stroke={colors.textSecondary}
          strokeWidth={1.5}
          strokeDasharray="5 5"
        />
      </Svg>
      {BARS.map(({ ofDay, x }) => (
        <T
          key={ofDay}
          size={13}
          color={colors.textTertiary}
          style={[at(x, 156), { width: BAR_WIDTH, textAlign: 'center' }]}
        >
          {hour(ofDay)}
        </T>
      ))}
      <Pill
        fill={colors.badSoft}
        radius={12}
        size={13}
        color={colors.bad}
        style={[at(144, -6), pop(s, 2900, 3500)]}
      >
        {nb(sc('12–14 ч · 1 430 $'))}
      </Pill>
      <T
        size={12.5}
        color={colors.textSecondary}
        style={[at(2, USUAL_LEVEL_Y - 22), { opacity: level }]}
      >
        {sc('обычный уровень')}
      </T>
    </View>
  );
}

/**
 * `as const` keeps 'absolute' a literal type; widened to a string, it would not fit a view's
 * style.
 */
function at(left: number, top: number) {
  return { position: 'absolute', left, top } as const;
}
