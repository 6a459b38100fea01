/*
 * Shows a column of widgets being scrolled, as a picture that depends on `timeMs` alone. There is
 * no scroll view: scrollY turns the time into an offset, and the whole column is shifted up by it.
 * The backdrop, the header row, the period switch and the tab bar are drawn after the column and
 * stay still, so the widgets pass beneath them.
 */
import { StyleSheet, View } from 'react-native';
import { easeInOut, range } from '@/lib/easing';
import { GlassTabBar } from '@/ui/screen/GlassTabBar';
import { colors } from '@/ui/tokens/colors';
import { DeclaredSafeArea } from '../../CaptureRoot';
import { headerRow, PeriodSwitch } from '../kit/appChrome';
import { band, H, HAIRLINE_RING, PhoneScreen, row, TOP, W } from '../kit/canvas';
import { RoundBtn } from '../kit/Glyph';
import { T } from '../kit/texts';
import { sc } from '../text/sc';
import { ChannelsWidget } from '../widgets/ChannelsWidget';
import { LaggingWidget } from '../widgets/LaggingWidget';
import { PlanFactWidget } from '../widgets/PlanFactWidget';
import { PulseWidget } from '../widgets/PulseWidget';
import { WeekWidget } from '../widgets/WeekWidget';

/**
 * The last scroll ends at 12,300, which leaves 700 ms at rest at the top.
 */
export const DASHBOARD_DURATION = 13_000;

/** Three steps down, and one back to the top. */
const SCROLLS = [
  { from: 1000, to: 2900, distance: 200 },
  { from: 3900, to: 5800, distance: 205 },
  { from: 6800, to: 8700, distance: 198 },
  { from: 10_000, to: 12_300, distance: -603 },
];

/**
 * The frame is the canvas itself, so the tab bar is laid out against W and H.
 */
const SAFE_AREA = {
  frame: { x: 0, y: 0, width: W, height: H },
  insets: { top: TOP, right: 0, bottom: 34, left: 0 },
};

/**
 * Adds up the steps, counting on `range` to stay at 0 before a step and at 1 after it. At 6000 the
 * first two are complete, giving 200 + 205 = 405; at 8700 it is 603, and the last step of -603
 * brings it back to 0. If one distance changes, the last must change with it, or the scene won't
 * end where it began.
 */
function scrollY(timeMs: number): number {
  return SCROLLS.reduce(
    (sum, { from, to, distance }) => sum + distance * easeInOut(range(timeMs, from, to)),
    0,
  );
}

/** The dashboard tab, scrolled through its five widgets. */
export default function DashboardScene({ timeMs }: { timeMs: number }) {
  return (
    <PhoneScreen root>
      <View style={[band(184), { gap: 14, transform: [{ translateY: -scrollY(timeMs) }] }]}>
        <PulseWidget p={1} />
        <ChannelsWidget p={1} />
        <PlanFactWidget p={1} />
        <LaggingWidget p={1} />
        <WeekWidget p={1} width={W - 32} />
      </View>
      <View style={styles.headerBackdrop} />
      <View style={[headerRow, row(10)]}>
        <View style={[styles.pill, { flex: 1 }]}>
          <T font="semi" size={15.5}>
            {sc('Сеть «Альфа»')}
          </T>
        </View>
        <View style={styles.pill}>
          <T font="med" size={15.5}>
            {sc('21 октября')}
          </T>
        </View>
        <RoundBtn icon="share" />
      </View>
      <PeriodSwitch top={124} />
      <DeclaredSafeArea metrics={SAFE_AREA}>
        <GlassTabBar active="reports" onChange={() => {}} />
      </DeclaredSafeArea>
    </PhoneScreen>
  );
}

/**
 * The backdrop ends at 178 and the column starts at 184, so the first widget is clear of it until
 * the scroll begins.
 */
const styles = StyleSheet.create({
  headerBackdrop: { ...band(0, 0), height: 178, opacity: 0.97, backgroundColor: colors.bg },
  pill: {
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: '#fff',
    boxShadow: HAIRLINE_RING,
  },
});
