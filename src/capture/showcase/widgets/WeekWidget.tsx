/*
 * Draws a week's revenue as a curve that grows with `p`, inside a card with a title above and day
 * names below. The values of `WEEK_REVENUE` become plot points, `AreaCurve` draws them as far as
 * the eased `p` allows, and a dot appears at the end of the line in the last fifth of the run.
 */
import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { easeOut, range } from '@/lib/easing';
import { colors } from '@/ui/tokens/colors';
import { card } from '../kit/canvas';
import { AreaCurve, WEEK_REVENUE, WeekDays } from '../kit/charts';
import type { Point } from '../smoothPath';
import { sc } from '../text/sc';
import { WTitle, type WidgetProps } from './WTitle';

const HEIGHT = 104;

export function WeekWidget({ p, width }: WidgetProps & { width: number }) {
  const plotWidth = width - 2 * card.padding;
  // Day 0 sits at x = 6 and day 6 at `plotWidth - 6`. A value of 8.5 gives y = 92 and 10 gives 71,
  // as y grows downwards.
  const points = WEEK_REVENUE.map((value, day): Point => [
    6 + (day * (plotWidth - 12)) / 6,
    92 - (value - 8.5) * 14,
  ]);
  const [endX, endY] = points.at(-1) ?? [];
  return (
    <View style={card}>
      <WTitle title={sc('Динамика недели')} sub={sc('Выручка по дням, тыс. $')} />
      {/* A little wider than the plot, for the end dot's outline. */}
      <Svg width={plotWidth + 2} height={HEIGHT}>
        <AreaCurve
          points={points}
          bottom={HEIGHT}
          drawn={easeOut(p)}
          line={{ color: colors.brand, width: 3.2 }}
          area={{ color: colors.brand, opacity: 0.22 }}
        />
        {p > 0.8 && (
          <Circle
            cx={endX}
            cy={endY}
            r={5.5 * range(p, 0.8, 1)}
            fill="#fff"
            stroke={colors.brand}
            strokeWidth={3}
          />
        )}
      </Svg>
      <WeekDays size={12.5} color={colors.textTertiary} style={{ marginTop: 6 }} />
    </View>
  );
}
