/*
 * Draws the finished widget: a dark card with a header, a revenue line, three figures and a chart,
 * and a pill on its top edge. An outer `Reveal` brings in the whole, and a second one inside it
 * adds the pill's own movement, both on the `ready` part of `state`. Only the pill reads `leave`
 * here; the card goes out with the canvas around it. `TrendChart` gets the same `state` and grows
 * at its own pace.
 */
import { StyleSheet, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { range } from '@/lib/easing';
import { FittingText } from '@/platform/display/fittingText';
import { CheckIcon } from '@/ui/icons/icons';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { Glow } from '../scene/Glow';
import { Reveal } from '../scene/Reveal';
import type { Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import { TrendChart } from './TrendChart';
import { WIDGET_DEMO_CANVAS, type WidgetDemoState } from './widgetDemoTimeline';

type Props = { state: Readable<WidgetDemoState>; leave: Readable<number> };

/** The widget that the AI has built, under a pill that says so. */
export function ReadyWidget({ state, leave }: Props) {
  const t = useT();
  // The pill's exit is squeezed into the first 0.32 of the scene's, so it is gone while the card
  // is still fading.
  const pillExit = useDerivedValue(() => range(leave.get(), 0, 0.32));
  // Each entry is label, value, note, in the order in which the columns are destructured below.
  // The list is fixed, so its index serves as key, and every column but the first gets a dividing
  // line. A note may shrink to 0.85 of its 9.5, about 8.1, to fit its narrow column.
  const figures = [
    [t('trn.widget.costs'), t('trn.widget.costsValue'), t('trn.widget.costsNote')],
    [t('trn.widget.profit'), '$642K', t('trn.widget.profitNote')],
    [t('trn.widget.margin'), t('trn.widget.marginValue'), t('trn.widget.marginNote')],
  ];
  // The pill is a sibling of the card because the card clips its overflow, which would cut off the
  // half that stands above the edge. Being inside the outer `Reveal`, it gets both entrances: its
  // scale starts from 0.9 × 0.82, about 0.74. The glows come first in the card so that the texts
  // are painted over them.
  return (
    <Reveal state={state} by="ready" from={{ y: 28, scale: 0.9 }} style={styles.wrap}>
      <View style={styles.card}>
        <Glow x={330} y={12} radius={176} color="#7180FF" opacity={0.34} via={[0.48, 0.16]} />
        <Glow x={54} y={348} radius={164} color="#29C4D4" opacity={0.2} via={[0.5, 0.09]} />
        <View style={styles.spread}>
          <View>
            <SceneText style={styles.kicker}>{t('trn.widget.kicker')}</SceneText>
            <SceneText style={styles.name}>{t('trn.widget.name')}</SceneText>
          </View>
          <SceneText style={styles.date}>{t('trn.widget.date')}</SceneText>
        </View>
        <View style={styles.valueRow}>
          <SceneText tabular style={styles.revenue}>
            {t('trn.widget.revenue')}
          </SceneText>
          <View style={styles.delta}>
            <SceneText style={styles.deltaLabel}>{t('trn.widget.delta')}</SceneText>
          </View>
        </View>
        <SceneText style={styles.subtitle}>{t('trn.widget.subtitle')}</SceneText>
        <View style={styles.figures}>
          {figures.map(([label, value, note], index) => (
            <View key={index} style={[styles.figure, index > 0 && styles.divided]}>
              <SceneText style={styles.figureLabel}>{label}</SceneText>
              <SceneText tabular style={styles.figureValue}>
                {value}
              </SceneText>
              <FittingText
                allowFontScaling={false}
                minimumFontScale={0.85}
                style={styles.figureNote}
              >
                {note}
              </FittingText>
            </View>
          ))}
        </View>
        <View style={styles.spread}>
          <View>
            <SceneText style={styles.chartTitle}>{t('trn.widget.chartTitle')}</SceneText>
            <SceneText style={styles.chartCaption}>{t('trn.widget.chartCaption')}</SceneText>
          </View>
          <TrendChart state={state} />
        </View>
      </View>
      <Reveal
        state={state}
        by="ready"
        from={{ y: 8, scale: 0.82 }}
        leave={pillExit}
        to={{ y: -6 }}
        style={styles.pill}
      >
        <View style={styles.check}>
          <CheckIcon size={13} color="#FFFFFF" strokeWidth={3.2} />
        </View>
        <SceneText style={styles.pillLabel}>{t('trn.widget.ready')}</SceneText>
      </Reveal>
    </Reveal>
  );
}

const MUTED = 'rgba(214, 221, 255, 0.62)';
const RULE = 'rgba(255, 255, 255, 0.12)';
/**
 * Spread first in a style, so that a later `color` replaces the white, as in `deltaLabel` and
 * `pillLabel`.
 */
const bold = { fontFamily: fonts.bodyBold, color: '#FFFFFF' };

/**
 * The card's height is fixed and its overflow hidden, so the measures have to add up. With each
 * text on one line, the content ends at about 334 of 358, counted from the top border; one more
 * subtitle line of 16 still fits, but little beyond that. The pill's `top` of -19 is half its
 * height of 38, which centres it on the card's edge. Its `left` centres it at a width of 120,
 * while the real width follows the label.
 */
const styles = StyleSheet.create({
  wrap: { position: 'absolute', top: 26, left: 0, width: WIDGET_DEMO_CANVAS.width },
  card: {
    height: 358,
    paddingHorizontal: 23,
    paddingTop: 25,
    overflow: 'hidden',
    borderRadius: 34,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.15)',
    backgroundColor: '#11162F',
    backgroundImage: 'linear-gradient(to bottom right, #111833 0%, #17214B 58%, #11162F 100%)',
    boxShadow: '0 14px 26px rgba(20, 26, 72, 0.26)',
  },
  spread: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  kicker: { fontFamily: fonts.bodyMedium, fontSize: 12, lineHeight: 14, color: '#B4BDEB' },
  name: { ...bold, marginTop: 3, fontSize: 22, lineHeight: 26 },
  date: { fontSize: 12, lineHeight: 14, color: MUTED },
  valueRow: { flexDirection: 'row', alignItems: 'flex-end', gap: 10, marginTop: 24 },
  revenue: { ...bold, fontSize: 39, lineHeight: 42, letterSpacing: -1 },
  delta: {
    marginBottom: 4,
    paddingHorizontal: 9,
    paddingVertical: 5,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: 'rgba(102, 239, 200, 0.16)',
    backgroundColor: 'rgba(37, 199, 151, 0.18)',
  },
  deltaLabel: { ...bold, fontSize: 12, lineHeight: 14, color: '#D7FFF3' },
  subtitle: { marginTop: 6, fontSize: 13, lineHeight: 16, color: 'rgba(232, 236, 255, 0.7)' },
  figures: {
    flexDirection: 'row',
    marginTop: 22,
    marginBottom: 18,
    paddingVertical: 15,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: RULE,
  },
  figure: { flex: 1, paddingLeft: 13, paddingRight: 4 },
  divided: { borderLeftWidth: 1, borderColor: RULE },
  figureLabel: { fontSize: 11, lineHeight: 13, color: MUTED },
  figureValue: { ...bold, marginTop: 4, fontSize: 18, lineHeight: 22 },
  figureNote: { fontFamily: fonts.body, marginTop: 2, fontSize: 9.5, lineHeight: 12, color: MUTED },
  chartTitle: { fontFamily: fonts.bodySemi, fontSize: 13, color: '#FFFFFF' },
  chartCaption: { marginTop: 3, fontSize: 10, color: MUTED },
  pill: {
    position: 'absolute',
    top: -19,
    left: WIDGET_DEMO_CANVAS.width / 2 - 60,
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 9,
    paddingRight: 14,
    borderRadius: 19,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.92)',
    backgroundColor: 'rgba(235, 255, 247, 0.94)',
  },
  check: {
    ...disc(20),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#11A979',
  },
  pillLabel: { ...bold, fontSize: 13, color: '#087D5B' },
});
