/*
 * Draws the card shown while the widget is being built: a heading, three steps joined by a rail,
 * and a progress bar. `Reveal` brings the card in from the shared `state`, and `ProgressStep` gets
 * the same `state` with the key of its own step. The bar follows `progress` on the UI thread, so a
 * moving bar causes no React render.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { lerp } from '@/lib/easing';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { ProgressStep, type StepLook } from '../scene/ProgressStep';
import { Reveal } from '../scene/Reveal';
import type { Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import { glassCard, MiniLogo } from './glassCard';
import type { WidgetDemoState } from './widgetDemoTimeline';

/**
 * `by` names the part of the demo state that drives a step and doubles as its React key, so it
 * must be unique. `name` and `note` are translation keys, resolved on render.
 */
const STEPS = [
  { by: 'stepOne', name: 'trn.widget.step1', note: 'trn.widget.step1Note' },
  { by: 'stepTwo', name: 'trn.widget.step2', note: 'trn.widget.step2Note' },
  { by: 'stepThree', name: 'trn.widget.step3', note: 'trn.widget.step3Note' },
] as const;

const ACCENT = '#334CF2';
const RAIL = '#DFE3EF';

/**
 * `markSize` and the rail belong together: the rail is 1 wide at left 15, so its middle is 15.5,
 * half of 31.
 */
const STEP_LOOK: StepLook = {
  row: { minHeight: 40, gap: 12 },
  indent: 4,
  markSize: 31,
  outlineColor: RAIL,
  spinnerSize: 19,
  spinnerColor: ACCENT,
  badgeSize: 31,
  badgeColor: '#18A979',
  checkColor: '#FFFFFF',
};

type Props = { state: Readable<WidgetDemoState>; time: Readable<number> };

export function BuildCard({ state, time }: Props) {
  const t = useT();
  // Narrowed to one number, so that the bar's style runs again only when the progress changes and
  // not on every new state.
  const progress = useDerivedValue(() => state.get().progress);
  // Scaling avoids a layout pass per frame. The bar starts as a stub of 0.08, not empty; at a
  // progress of 0.5 it is 0.54 of the track.
  const fill = useAnimatedStyle(() => ({ transform: [{ scaleX: lerp(0.08, 1, progress.get()) }] }));
  return (
    <Reveal state={state} by="building" from={{ y: 24, scale: 0.92 }} style={styles.card}>
      <View style={styles.head}>
        <MiniLogo />
        <View style={styles.texts}>
          <SceneText style={styles.author}>{t('trn.widget.author')}</SceneText>
          <SceneText style={styles.title}>{t('trn.widget.building')}</SceneText>
        </View>
        <View style={styles.pill}>
          <SceneText style={styles.pillLabel}>{t('trn.widget.progress')}</SceneText>
        </View>
      </View>
      <View style={styles.steps}>
        <View style={styles.rail} />
        {STEPS.map(({ by, name, note }) => (
          <ProgressStep key={by} state={state} by={by} time={time} look={STEP_LOOK}>
            <View style={styles.texts}>
              <SceneText style={styles.name}>{t(name)}</SceneText>
              <SceneText style={styles.note}>{t(note)}</SceneText>
            </View>
          </ProgressStep>
        ))}
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, fill]} />
      </View>
    </Reveal>
  );
}

/**
 * `fill` must keep its left `transformOrigin`, or the bar would grow from its middle, and `track`
 * clips it to the rounded ends. The rail is absolute, so it takes no `gap` among the steps, and it
 * comes before them so that they are painted over it.
 */
const styles = StyleSheet.create({
  card: { ...glassCard, top: 61.5, left: 5, width: 372, borderRadius: 34, padding: 22, gap: 22 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 11 },
  texts: { flex: 1 },
  author: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textTertiary },
  title: { fontFamily: fonts.bodyBold, fontSize: 20 },
  pill: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 11,
    borderRadius: 15,
    backgroundColor: 'rgba(51, 76, 242, 0.09)',
  },
  pillLabel: { fontFamily: fonts.bodyBold, fontSize: 13, color: ACCENT },
  steps: { gap: 16 },
  rail: { position: 'absolute', left: 15, top: 17, bottom: 17, width: 1, backgroundColor: RAIL },
  name: { fontFamily: fonts.bodySemi, fontSize: 16 },
  note: { marginTop: 2, fontSize: 12, color: colors.textTertiary },
  track: { height: 5, borderRadius: 2.5, overflow: 'hidden', backgroundColor: '#E8EAF4' },
  fill: {
    flex: 1,
    transformOrigin: 'left center',
    backgroundImage: 'linear-gradient(to right, #3155F5, #7748F5, #41BADA)',
  },
});
