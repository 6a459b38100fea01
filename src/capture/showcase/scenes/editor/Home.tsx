/*
 * Draws one frame of a phone home screen from the time `t` in ms, keeping no state between frames.
 * The wallpaper, the app icons and the dock don't depend on `t`. The widget has two clocks:
 * `popped` drives its opacity and scale, and `counted` multiplies its percentages and meters, so a
 * number and its bar grow together. The figures come from PlanFactWidget, so a change there shows
 * here too.
 */
import { StyleSheet, View } from 'react-native';
import { clamp01, lerp, range } from '@/lib/easing';
import { pose } from '@/tour/scene/pose';
import { PhoneScreen, spread } from '../../kit/canvas';
import { Meter } from '../../kit/charts';
import { Wallpaper, white } from '../../kit/phone';
import { T } from '../../kit/texts';
import { easeOutRange, spring } from '../../motion';
import { pct } from '../../text/figures';
import { sc } from '../../text/sc';
import { PLAN_BY_BRANCH, PLAN_PERCENT } from '../../widgets/PlanFactWidget';

/** Four icons a row; the widget sits between the first row and the second. */
const ICON_ROWS = [
  { top: 78, fills: ['#3b82f6', '#10b981', '#f59e0b', '#ef4444'] },
  { top: 420, fills: ['#8b5cf6', '#06b6d4', '#ec4899', '#64748b'] },
  { top: 524, fills: ['#14b8a6', '#f97316', '#6366f1', '#84cc16'] },
];
/**
 * These colours double as React keys, so a colour must not repeat within the dock. The icon rows
 * are flattened into one list, so there a colour must be unique across the three rows. The two
 * lists are separate, which lets the dock reuse colours from the rows.
 */
const DOCK = ['#f59e0b', '#ef4444', '#8b5cf6', '#06b6d4'];

/** The phone's home screen, where the new widget pops in and counts up. */
export function Home({ t }: { t: number }) {
  // Opacity runs ahead of scale: `1.4 * popped` reaches 1 when `popped` is about 0.71, while the
  // scale is still about 0.91. The clamp keeps opacity within 0 to 1 whatever the spring returns;
  // the scale has no clamp and follows the spring.
  const popped = spring(range(t, 350, 1150));
  // Counting starts at 1000, 150 ms before the pop's range ends, so the two motions overlap. At
  // 0.5 the headline shows 45 (89 * 0.5 = 44.5, rounded) and a branch with share 0.96 shows 48.
  const counted = easeOutRange(t, 1000, 2700);
  return (
    <PhoneScreen>
      <Wallpaper />
      {ICON_ROWS.flatMap(({ top, fills }) =>
        fills.map((fill, column) => (
          <View key={fill} style={[styles.app, { top, left: 26 + 96 * column }]}>
            <View style={[styles.icon, styles.raised, { backgroundColor: fill }]} />
            <View style={styles.appLabel} />
          </View>
        )),
      )}
      <View style={styles.dock}>
        {DOCK.map((fill) => (
          <View key={fill} style={[styles.icon, { backgroundColor: fill }]} />
        ))}
      </View>
      <View
        style={[
          styles.widget,
          pose({ opacity: clamp01(1.4 * popped), scale: lerp(0.7, 1, popped) }),
        ]}
      >
        <T font="med" size={14} color={white(0.7)}>
          {sc('План и факт')}
        </T>
        <T font="disp" size={44} top={8} color="#fff">
          {pct(Math.round(PLAN_PERCENT * counted))}
        </T>
        <T size={13.5} top={6} color={white(0.6)}>
          {sc('на сегодня, 15:00')}
        </T>
        <View style={styles.branches}>
          {PLAN_BY_BRANCH.map(({ name, share, colorOnDark }) => (
            <View key={name} style={{ gap: 5 }}>
              <View style={spread}>
                <T font="med" size={13} color={white(0.85)}>
                  {sc(name)}
                </T>
                <T font="semi" size={13} color={colorOnDark}>
                  {pct(Math.round(share * 100 * counted))}
                </T>
              </View>
              <Meter share={share * counted} height={6} color={colorOnDark} track={white(0.14)} />
            </View>
          ))}
        </View>
      </View>
    </PhoneScreen>
  );
}

/**
 * The positions are fixed and depend on each other. The widget spans 186 to 346, below the first
 * row's labels, which end at 78 + 62 + 9 + 6 = 155, and above the next row at 420. `branches` is
 * absolute, so the text on the left can't push it; its width is 354 - 178 - 20 = 156.
 */
const styles = StyleSheet.create({
  app: { position: 'absolute', alignItems: 'center', gap: 9 },
  icon: { width: 62, height: 62, borderRadius: 15, opacity: 0.92 },
  raised: { boxShadow: `inset 0 1px 0 ${white(0.3)}, 0 6px 14px rgba(3,6,24,0.3)` },
  appLabel: { width: 38, height: 6, borderRadius: 3, backgroundColor: white(0.55) },
  dock: {
    position: 'absolute',
    left: 14,
    right: 14,
    bottom: 22,
    flexDirection: 'row',
    gap: 26,
    paddingVertical: 15,
    paddingLeft: 12,
    borderRadius: 34,
    backgroundColor: white(0.16),
  },
  widget: {
    position: 'absolute',
    left: 24,
    top: 186,
    width: 354,
    height: 160,
    paddingLeft: 20,
    paddingTop: 18,
    borderRadius: 28,
    backgroundImage: 'linear-gradient(to bottom right, #1d2a6b, #0b1130)',
    boxShadow: `0 22px 44px -12px rgba(3,6,24,0.7), 0 0 0 1px ${white(0.12)}`,
  },
  branches: { position: 'absolute', left: 178, right: 20, top: 24, gap: 15 },
});
