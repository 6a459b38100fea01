/*
 * Draws the introduction to creating a dashboard with AI: a title and a line of text under three
 * tilted sample cards that float up and down. The illustration is built from the shared sample
 * graphics in the brand colour and is hidden from screen readers. Each card runs its own endless
 * animation, started after its own delay, and holds still when reduced motion is on.
 */
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { WIDGET_THEME_TOKENS } from '@/ui/tokens/widgetTheme';
import type { WidgetTheme } from '@/widgets/host/backgrounds/catalogue';
import { SampleBackground, SampleBars, SampleRing, SampleWave, TextBar } from './sampleGraphics';

const INK = WIDGET_THEME_TOKENS.dark['--widget-foreground'];
/**
 * The duration is for one direction, so a full rise and fall takes 5200 ms. The sine easing slows
 * the card at both ends, which hides the moment it turns.
 */
const BOB = { duration: 2600, easing: Easing.inOut(Easing.sin) };

export function NewDashboardHero() {
  const t = useT();
  return (
    <View style={styles.hero}>
      <MetricsIllustration />
      <AppText role="heading" style={styles.title}>
        {t('dash.ai.heroTitle')}
      </AppText>
      <AppText style={styles.sub}>{t('dash.ai.heroSub')}</AppText>
    </View>
  );
}

/**
 * Later children paint over earlier ones, so the order here is the stacking order: light card,
 * middle card, front card, dots. On the stage of 300 the back card spans 0 to 150 and the middle
 * one 136 to 300, and the front card, from 56 to 244, covers part of both.
 */
function MetricsIllustration() {
  return (
    <View aria-hidden style={styles.stage}>
      <FloatingCard theme="light" slot={1} tilt={-9} amplitude={5} delay={0} style={styles.back}>
        <View style={styles.gauge}>
          <SampleRing stroke={colors.brand} fill={`${colors.brand}33`} share={0.72} width={6} />
          <View style={styles.lines}>
            <TextBar theme="light" width={52} />
            <TextBar faint theme="light" width={34} />
          </View>
        </View>
      </FloatingCard>
      <FloatingCard theme="dark" slot={1} tilt={7} amplitude={7} delay={500} style={styles.middle}>
        <TextBar theme="dark" width={44} />
        <View>
          <SampleWave stroke={INK} fill={withAlpha(INK, 0.18)} width={132} height={52} from={40} />
        </View>
      </FloatingCard>
      <FloatingCard
        theme="dark"
        slot={0}
        tilt={-1.5}
        amplitude={6}
        delay={1000}
        style={styles.front}
      >
        <TextBar theme="dark" width={50} />
        <View style={styles.value} />
        <SampleBars
          stroke={INK}
          fill={withAlpha(INK, 0.3)}
          heights={[16, 26, 20, 34, 28, 44, 52]}
          width={12}
          gap={6}
        />
      </FloatingCard>
      <View style={[styles.dot, styles.topDot]} />
      <View style={[styles.dot, styles.bottomDot]} />
    </View>
  );
}

type CardProps = {
  theme: WidgetTheme;
  slot: number;
  /**
   * Degrees; a negative value leans the card to the left.
   */
  tilt: number;
  /**
   * How far the card rises above its resting place, in layout points; it does not sink below it.
   */
  amplitude: number;
  /**
   * Milliseconds before the first rise.
   */
  delay: number;
  style: ViewStyle;
  children: ReactNode;
};

function FloatingCard({ theme, slot, tilt, amplitude, delay, style, children }: CardProps) {
  const reducedMotion = useReducedMotionSetting();
  // Progress of the float, from 0 at rest to 1 at the top.
  const lift = useSharedValue(0);
  useEffect(() => {
    // Without an animation `lift` stays at 0, so the card keeps its tilt and place but does not
    // move.
    if (reducedMotion) return undefined;
    // The delay wraps the repeat, so it is waited out once and not in every cycle. With -1 the
    // repeat has no end, and `true` runs every second pass backwards, so the card glides down
    // instead of jumping. Delays of 0, 500 and 1000 keep the three cards out of step.
    lift.set(withDelay(delay, withRepeat(withTiming(1, BOB), -1, true)));
    // An endless animation has to be cancelled when the card goes away. The reset to 0 matters
    // when reduced motion is switched on midway: the card would otherwise stay wherever it was
    // stopped.
    return () => {
      cancelAnimation(lift);
      lift.set(0);
    };
  }, [reducedMotion, lift, delay]);
  // The translation comes before the rotation, so the card moves straight up the screen; the other
  // way round it would slide along its own tilted axis. With amplitude 7, a lift of 0.5 gives
  // -3.5.
  const bob = useAnimatedStyle(() => ({
    transform: [{ translateY: -amplitude * lift.get() }, { rotate: `${tilt}deg` }],
  }));
  // The outer view carries position, shadow and movement, while the inner one clips the background
  // to the rounded corners.
  return (
    <Animated.View style={[styles.card, style, bob]}>
      <View style={[styles.face, theme === 'light' && styles.outlined]}>
        <SampleBackground theme={theme} accent={colors.brand} slot={slot} />
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  hero: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 28 },
  title: {
    marginTop: 20,
    fontFamily: fonts.bodySemi,
    fontSize: 22,
    lineHeight: 28,
    textAlign: 'center',
  },
  sub: {
    marginTop: 8,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: colors.textSecondary,
  },
  stage: { width: 300, height: 230 },
  card: {
    position: 'absolute',
    borderRadius: 22,
    boxShadow: `0 12px 20px ${withAlpha(colors.text, 0.22)}`,
  },
  face: {
    flex: 1,
    justifyContent: 'space-between',
    padding: 14,
    borderRadius: 22,
    overflow: 'hidden',
  },
  outlined: { borderWidth: 1, borderColor: WIDGET_THEME_TOKENS.light['--widget-outline'] },
  back: { left: 0, top: 30, width: 150, height: 100 },
  middle: { right: 0, top: 4, width: 164, height: 112 },
  front: {
    left: 56,
    top: 78,
    width: 188,
    height: 128,
    boxShadow: `0 12px 20px ${withAlpha(colors.brand, 0.4)}`,
  },
  gauge: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { gap: 7 },
  value: { width: 96, height: 22, borderRadius: 8, backgroundColor: withAlpha(INK, 0.92) },
  dot: { position: 'absolute', backgroundColor: colors.brand },
  topDot: { ...disc(12), left: 18, top: 6, opacity: 0.35 },
  bottomDot: { ...disc(9), right: 22, bottom: 14, opacity: 0.5 },
});
