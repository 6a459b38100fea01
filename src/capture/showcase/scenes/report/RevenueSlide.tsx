/*
 * Draws the revenue slide: the amount, its growth, a week's curve and three key figures. The parts
 * appear from top to bottom, each with its own window on the slide's time `s`, and the last one
 * settles at 1900 ms. The curve's points are computed once for the module, while the texts are
 * built on each render because they depend on the film's language. That language also tunes sizes
 * and column widths, as converted amounts can be much longer.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { W } from '../../kit/canvas';
import { AreaCurve, WEEK_REVENUE, WeekDays } from '../../kit/charts';
import { Pill, T } from '../../kit/texts';
import { easeOutRange, rise } from '../../motion';
import type { Point } from '../../smoothPath';
import { money, nb, num, pct } from '../../text/figures';
import { byLang } from '../../text/language';
import { sc } from '../../text/sc';
import { MUTED, PANEL, type SlideProps } from './storyLook';

/**
 * Used for both the SVG's height and the bottom of the filled area, so the fill reaches the lower
 * edge of the plot.
 */
const PLOT_HEIGHT = 176;
/**
 * Days are 58.5 apart, and a thousand dollars is 22 high. SVG's y grows downwards, hence the
 * subtraction: 8.5 lands at 150 and 12.5 at 150 - 4 * 22 = 62. Values below about 7.3 or above
 * about 15.3 would fall outside the plot.
 */
const POINTS = WEEK_REVENUE.map((value, day): Point => [10 + 58.5 * day, 150 - (value - 8.5) * 22]);
const LINE = '#8fa2ff';

export function RevenueSlide({ s }: SlideProps) {
  // The end dot begins to grow at 1500, shortly before the curve's drawing ends at 1700, so it
  // appears as the line arrives. It scales both radii, so the halo and the core grow together.
  const dot = easeOutRange(s, 1500, 1900);
  // The empty fallback is for the type checker, since `at` may return undefined.
  const [endX, endY] = POINTS.at(-1) ?? [];
  // The flex values share out the row by text length. In Uzbek the average bill becomes 137 400
  // so‘m, so it gets 1.55 against 0.8 for the short count beside it. The deltas are strings
  // because a number would lose its plus sign.
  const keyFigures = [
    { label: sc('Чеки'), value: num(1164), delta: '+9', flex: byLang(1, { uz: 0.8 }) },
    {
      label: sc('Средний чек'),
      value: money(10.99, 2),
      delta: '+5',
      flex: byLang(1, { kk: 1.1, uz: 1.55 }),
    },
    { label: sc('Гости'), value: num(2031), delta: '+7', flex: byLang(1, { uz: 1.05 }) },
  ];
  // The headline shrinks from 50 to 30 in Uzbek, where 12_787 dollars turn into 159 800 000 so‘m
  // and must still fit on one line. The key figures start 130 ms apart: 1000, 1130 and 1260.
  return (
    <>
      <T size={16.5} color={MUTED} style={rise(s, 0, 450, 10)}>
        {sc('Вчера, вторник')}
      </T>
      <T
        font="disp"
        size={byLang(50, { uz: 30 })}
        top={6}
        color="#fff"
        numberOfLines={1}
        style={rise(s, 120, 700, 18)}
      >
        {money(12_787)}
      </T>
      <Pill
        fill="rgba(14,159,116,0.24)"
        radius={16}
        size={15.5}
        color="#62e6b6"
        style={[styles.growth, rise(s, 360, 860, 12)]}
      >
        {nb(sc('+15 % к прошлому вторнику'))}
      </Pill>
      <View style={[styles.chart, rise(s, 500, 1000, 18)]}>
        <T size={14.5} color={MUTED} style={styles.caption}>
          {sc('Выручка за 7 дней, тыс. $')}
        </T>
        <Svg width={W - 28} height={PLOT_HEIGHT}>
          <AreaCurve
            points={POINTS}
            bottom={PLOT_HEIGHT}
            drawn={easeOutRange(s, 500, 1700)}
            line={{ color: LINE, width: 3.4 }}
            area={{ color: '#6f86ff', opacity: 0.42 }}
          />
          <Circle cx={endX} cy={endY} r={9 * dot} fill={LINE} fillOpacity={0.28} />
          <Circle cx={endX} cy={endY} r={5 * dot} fill="#fff" />
        </Svg>
        <WeekDays size={13} color={MUTED} lastColor="#fff" style={styles.days} />
      </View>
      <View style={styles.figures}>
        {keyFigures.map(({ label, value, delta, flex }, index) => (
          <View
            key={label}
            style={[styles.figure, { flex }, rise(s, 1000 + 130 * index, 1500 + 130 * index, 16)]}
          >
            <T size={13.5} color={MUTED}>
              {label}
            </T>
            <T font="dispM" size={byLang(19, { uz: 16 })} top={8} color="#fff" numberOfLines={1}>
              {value}
            </T>
            <T font="semi" size={14} top={6} color="#5fe0b0">
              {pct(delta)}
            </T>
          </View>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  growth: { alignSelf: 'flex-start', marginTop: 12 },
  chart: {
    marginTop: 26,
    paddingTop: 16,
    paddingBottom: 12,
    borderRadius: 24,
    backgroundColor: PANEL,
  },
  caption: { marginLeft: 16 },
  days: { paddingHorizontal: 12 },
  figures: { flexDirection: 'row', gap: 10, marginTop: 14 },
  // No padding on the right, which the longest amounts need.
  figure: { paddingVertical: 14, paddingLeft: 14, borderRadius: 20, backgroundColor: PANEL },
});
