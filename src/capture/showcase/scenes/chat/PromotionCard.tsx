/*
 * Draws the chart card of the chat's answer: eight bars, a dashed line where the promotion starts,
 * and the averages before and after it. The card rises first, the bars grow from left to right
 * while it settles, then the marker and finally the badge appear. `t` is the chat scene's own
 * time, not counted from the card's entrance, so these windows must move together with those in
 * ChatScene.
 */
import { View } from 'react-native';
import Svg, { Line, Rect } from 'react-native-svg';
import { colors } from '@/ui/tokens/colors';
import { band, card, spread, W } from '../../kit/canvas';
import { QUIET_BAR } from '../../kit/charts';
import { Pill, T } from '../../kit/texts';
import { easeOutRange, pop, rise } from '../../motion';
import { money, nb, pct } from '../../text/figures';
import { sc } from '../../text/sc';

/** The average check in dollars on eight Tuesdays; the promotion starts with the fifth. */
const CHECKS = [10.9, 11.1, 10.8, 11.2, 12, 12.3, 12.1, 12.4];
/**
 * An index from zero, so weeks 0 to 3 come before the promotion. They average 44 / 4 = 11 and the
 * other four 48.8 / 4 = 12.2, about 11 % more. The card prints these results as fixed figures, and
 * ChatScene's answer repeats the 11 %, so new data means new texts.
 */
const FIRST_PROMOTED = 4;

const PLOT_WIDTH = W - 68;
/**
 * Serves as the full height of the scale too, since the plot begins at y = 0.
 */
const BASELINE = 120;

export function PromotionCard({ t }: { t: number }) {
  // One value fades in the dashed line, its label and the row of averages, so they appear
  // together.
  const marker = easeOutRange(t, 7700, 8300);
  return (
    <View style={[card, band(350), rise(t, 6900, 7700, 22)]}>
      <View style={[spread, { alignItems: 'flex-start' }]}>
        <View>
          <T font="semi" size={16}>
            {sc('Средний чек по вторникам')}
          </T>
          <T size={13} color={colors.textTertiary}>
            {sc('8 недель, $')}
          </T>
        </View>
        <Pill
          fill={colors.okSoft}
          radius={14}
          size={14.5}
          color={colors.ok}
          style={pop(t, 8300, 8900)}
        >
          {pct('+11')}
        </Pill>
      </View>
      <View style={{ marginTop: 16 }}>
        <Svg width={PLOT_WIDTH} height={154}>
          <Line x1={0} x2={PLOT_WIDTH} y1={BASELINE} y2={BASELINE} stroke={colors.line} />
          {CHECKS.map((check, week) => {
            const promoted = week >= FIRST_PROMOTED;
            // The scale starts at zero and tops out at 13, a little over the highest check: 12.4
            // gives about 114 of the 120 pixels. The last bar finishes at 8595.
            const height =
              (check / 13) * BASELINE * easeOutRange(t, 7250 + 85 * week, 8000 + 85 * week);
            // Promoted bars move 14 to the right to open a gap for the marker: week 3 ends at 4 +
            // 117 + 28 = 149 and week 4 starts at 4 + 156 + 14 = 174, with the line at 163 between
            // them.
            return (
              <Rect
                key={week}
                x={4 + 39 * week + (promoted ? 14 : 0)}
                y={BASELINE - height}
                width={28}
                height={height}
                rx={8}
                fill={promoted ? colors.brand : QUIET_BAR}
              />
            );
          })}
          <Line
            x1={163}
            x2={163}
            y1={6}
            y2={126}
            stroke={colors.brand}
            strokeOpacity={0.5 * marker}
            strokeWidth={1.4}
            strokeDasharray="4 4"
          />
        </Svg>
        <Pill
          fill={colors.brandSoft}
          radius={10}
          size={12.5}
          color={colors.brand}
          style={{ position: 'absolute', left: 138, top: 130, opacity: marker }}
        >
          {sc('Старт акции')}
        </Pill>
      </View>
      <View style={[spread, { marginTop: 6, opacity: marker }]}>
        <T size={13.5} color={colors.textSecondary}>
          {nb(`${sc('до акции')}  ${money(11, 2)}`)}
        </T>
        <T font="semi" size={13.5} color={colors.brand}>
          {nb(`${sc('после')}  ${money(12.2, 2)}`)}
        </T>
      </View>
    </View>
  );
}
