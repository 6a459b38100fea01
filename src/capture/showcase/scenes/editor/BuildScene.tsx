/*
 * Joins four views into one continuous story: the editor, the dashboard it built, the sheet that
 * offers a widget, and the home screen. BuildScene turns the time into three progress values,
 * `pushed`, `home` and `loop`, and uses them to move and fade whole layers. The views inside get
 * the time counted from their own start, so each can be timed without knowing the scene. Later
 * layers are painted over earlier ones.
 */
import { StyleSheet, View } from 'react-native';
import { easeInOut, lerp, range, smoothRange } from '@/lib/easing';
import { pose } from '@/tour/scene/pose';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';
import { PeriodSwitch, ScreenHeader } from '../../kit/appChrome';
import { band, PhoneScreen, W } from '../../kit/canvas';
import { NIGHT } from '../../kit/phone';
import { easeOutRange } from '../../motion';
import { sc } from '../../text/sc';
import { LaggingWidget } from '../../widgets/LaggingWidget';
import { PlanFactWidget } from '../../widgets/PlanFactWidget';
import { WeekWidget } from '../../widgets/WeekWidget';
import { AddSheet } from './AddSheet';
import { Editor } from './Editor';
import { Home } from './Home';

export const BUILD_DURATION = 16_800;

/** The AI editor builds a dashboard, and its widget goes to the phone's home screen. */
export default function BuildScene({ timeMs: t }: { timeMs: number }) {
  // Moves two pages at once: at 0.5 the editor is 0.15 W to the left and the dashboard still has
  // 0.5 W to go.
  const pushed = easeInOut(range(t, 6300, 7000));
  // Starts 1600 ms into the sheet's time, while its button is being pressed, so the change reads
  // as the result of the tap.
  const home = easeInOut(range(t, 11_500, 12_250));
  // Brings in a second Editor frozen at 0 as Home fades, so the final frame matches the opening
  // one.
  const loop = smoothRange(t, 16_050, BUILD_DURATION);
  // `home` is used here as the time of another range: the app stays opaque until 0.35 and is gone
  // at 0.95, while Home comes in from 0.1 to 0.7.
  const app = pose({ opacity: 1 - smoothRange(home, 0.35, 0.95), scale: lerp(1, 0.93, home) });

  return (
    <PhoneScreen root bg={NIGHT}>
      <View style={[styles.app, app]}>
        <View style={[absoluteFill, pose({ x: -0.3 * W * pushed })]}>
          <Editor t={t} duration={BUILD_DURATION} />
          <View style={[styles.veil, { opacity: 0.18 * pushed }]} />
        </View>
        {pushed > 0 && (
          <View style={[styles.pushed, pose({ x: (1 - pushed) * W })]}>
            <BuiltDashboard t={Math.max(0, t - 7000)} />
          </View>
        )}
        {t > 9900 && <AddSheet t={t - 9900} />}
      </View>
      {home > 0 && (
        <View
          style={[
            absoluteFill,
            pose({ opacity: smoothRange(home, 0.1, 0.7) * (1 - loop), scale: lerp(1.08, 1, home) }),
          ]}
        >
          <Home t={Math.max(0, t - 11_800)} />
        </View>
      )}
      {loop > 0 && (
        <View style={[absoluteFill, { opacity: loop }]}>
          <Editor t={0} duration={BUILD_DURATION} />
        </View>
      )}
    </PhoneScreen>
  );
}

const CARD_STAGGER_MS = 420;

/**
 * Its clock starts at 7000, when the push has ended, so the cards appear on a page that already
 * stands still.
 */
function BuiltDashboard({ t }: { t: number }) {
  // Progress of a card's figures, starting 50 ms before its entrance and lasting longer. For the
  // third card the shift is 840, so it runs from 940 to 1940.
  const figures = (index: number) => range(t - CARD_STAGGER_MS * index, 100, 1100);
  function entrance(index: number) {
    const shown = easeOutRange(t - CARD_STAGGER_MS * index, 150, 700);
    // Halfway in, a card is 17 below its place at a scale of 0.98.
    return pose({ opacity: shown, y: (1 - shown) * 34, scale: lerp(0.96, 1, shown) });
  }
  return (
    <PhoneScreen>
      <ScreenHeader
        left="back"
        title={sc('План и факт')}
        sub={sc('Дашборд · собран только что')}
        right="share"
      />
      <PeriodSwitch top={124} height={40} />
      <View style={[band(184), { gap: 14 }]}>
        <View style={entrance(0)}>
          <PlanFactWidget p={figures(0)} />
        </View>
        <View style={entrance(1)}>
          <LaggingWidget p={figures(1)} />
        </View>
        <View style={entrance(2)}>
          <WeekWidget p={figures(2)} width={W - 32} />
        </View>
      </View>
    </PhoneScreen>
  );
}

/**
 * Clipping `app` keeps the incoming page from showing outside it while it slides in or the app
 * shrinks.
 */
const styles = StyleSheet.create({
  app: { ...absoluteFill, overflow: 'hidden' },
  veil: { ...absoluteFill, backgroundColor: colors.text },
  pushed: { ...absoluteFill, boxShadow: '-12px 0 30px rgba(18,23,43,0.12)' },
});
