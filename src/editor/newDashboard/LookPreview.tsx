/*
 * Shows how the chosen accent will look on three sample cards, two dark and one light. Each card
 * gets its theme and figure from a fixed list and the accent from the look, and draws a gradient
 * background, text bars and a small chart. When the accent changes, a new layer fades in over a
 * background that still has the previous colour. To a screen reader the whole stack is one
 * labelled image, so the invented figures are not read out.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInUp } from 'react-native-reanimated';
import { NBSP } from '@/i18n/numbers';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { WIDGET_THEME_TOKENS } from '@/ui/tokens/widgetTheme';
import type { WidgetTheme } from '@/widgets/host/backgrounds/catalogue';
import type { DashboardLook } from './dashboardLook';
import { SampleBackground, SampleBars, SampleRing, SampleWave, TextBar } from './sampleGraphics';

const FADE = FadeIn.duration(300);

/**
 * The position in this list also picks the chart: 0 gets bars, 1 the wave, 2 the ring. Reordering
 * the cards would part a figure from its chart, such as 86% from the ring drawn with share 0.86.
 */
const CARDS = [
  { theme: 'dark', slot: 0, value: `412${NBSP}600` },
  { theme: 'dark', slot: 1, value: `1${NBSP}284` },
  { theme: 'light', slot: 0, value: '86%' },
] as const;

/** Three sample cards in the chosen colours. */
export function LookPreview({ look }: { look: DashboardLook }) {
  const t = useT();
  return (
    <View accessible role="img" aria-label={t('dash.look.previewLabel')} style={styles.stack}>
      {CARDS.map((card, index) => (
        <PreviewCard key={index} {...card} index={index} accent={look.accent} />
      ))}
    </View>
  );
}

type CardProps = { theme: WidgetTheme; slot: number; value: string; index: number; accent: string };

function PreviewCard({ theme, slot, value, index, accent }: CardProps) {
  // The previous accent stays underneath while the new one fades in.
  const [accents, setAccents] = useState({ lower: accent, upper: accent });
  // Setting state during render makes React render again before it draws, so the new accent never
  // appears over the wrong base. From blue to violet the state becomes lower blue, upper violet;
  // the next pass finds `upper` equal to `accent` and stops.
  if (accents.upper !== accent) setAccents({ lower: accents.upper, upper: accent });

  const foreground = WIDGET_THEME_TOKENS[theme]['--widget-foreground'];
  // Dark cards draw their chart in the theme's foreground and show the accent in the background;
  // the light card draws the chart in the accent itself. The suffix `38` is a hex alpha of 56/255,
  // about 22%, so `accent` must be a six-digit hex colour.
  const ink =
    theme === 'dark'
      ? { stroke: foreground, fill: withAlpha(foreground, 0.26) }
      : { stroke: accent, fill: `${accent}38` };
  // The outer view has no key of its own, so the cards slide in once, 70 ms apart. The inner view
  // is keyed by `accent`: each change mounts it anew, which is what makes `FADE` play again.
  return (
    <Animated.View
      entering={FadeInUp.duration(380).delay(70 * index)}
      style={[styles.card, theme === 'light' && styles.outlined]}
    >
      <SampleBackground theme={theme} accent={accents.lower} slot={slot} />
      <Animated.View key={accent} entering={FADE} style={styles.content}>
        <SampleBackground theme={theme} accent={accent} slot={slot} />
        <View style={styles.texts}>
          <TextBar theme={theme} width={64} />
          <AppText tabular allowFontScaling={false} style={[styles.value, { color: foreground }]}>
            {value}
          </AppText>
          <TextBar faint theme={theme} width={104} />
        </View>
        <View>
          {index === 0 && (
            <SampleBars {...ink} heights={[14, 22, 18, 28, 24, 34, 42]} width={7} gap={5} />
          )}
          {index === 1 && <SampleWave {...ink} width={104} height={44} from={34} />}
          {index === 2 && <SampleRing {...ink} share={0.86} width={5} />}
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
  card: { height: 86, borderRadius: 20, overflow: 'hidden' },
  outlined: { borderWidth: 1, borderColor: WIDGET_THEME_TOKENS.light['--widget-outline'] },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 18 },
  texts: { flex: 1, gap: 6 },
  value: { fontFamily: fonts.bodySemi, fontSize: 26, lineHeight: 30 },
});
