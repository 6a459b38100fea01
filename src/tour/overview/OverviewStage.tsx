/*
 * Lays out the dark panel from top to bottom: source pills, a line into the engine, the engine's
 * text, a line out of it and the capability list. The parts share one `state` and one `leave`, and
 * differ in the field that brings them in and the point by which they are gone. The engine's logo
 * is not drawn here: EngineCore puts it on top in window coordinates, and the text row only leaves
 * room for it.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { FittingText } from '@/platform/display/fittingText';
import { withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { absoluteFill, disc } from '@/ui/tokens/shape';
import { Glow } from '../scene/Glow';
import { Reveal } from '../scene/Reveal';
import type { Readable } from '../scene/sceneClock';
import { SceneText } from '../scene/SceneText';
import { Capabilities } from './Capabilities';
import { Connector } from './Connector';
import type { OverviewLayout } from './overviewLayout';
import type { OverviewState } from './overviewTimeline';

export type StageProps = {
  state: Readable<OverviewState>;
  leave: Readable<number>;
  /**
   * Must be the same layout that EngineCore gets, or the logo misses the gap left for it.
   */
  layout: OverviewLayout;
};

/** The dark panel: the business's data feeds the engine, and the engine yields three capabilities. */
export function OverviewStage({ state, leave, layout }: StageProps) {
  const t = useT();
  const { compact, stageWidth: width, stageHeight: height, engineInset, engineCoreSize } = layout;
  const sizes = compact ? compactSizes : regularSizes;
  // The stage is 40 narrower than the window up to its cap of 390, so this holds for windows under
  // 390: one of 375 gives a stage of 335.
  const tight = width < 350;
  const timeline = { state, leave };
  // Has the top and height of the logo core, so the centred text lines up with its middle. The
  // text starts 15 after the core: at 36 + 76 + 15 = 127 in the regular size, 28 + 64 + 15 = 107
  // in the compact one.
  const engineRow = {
    top: layout.engineTop,
    height: engineCoreSize,
    left: engineInset + engineCoreSize + 15,
    right: engineInset + (compact ? 4 : 0),
  };
  // The outer Reveal moves and fades everything inside it, on top of what each part does itself.
  // On exit the lines are gone at 0.4, the engine text at 0.42, the sources at 0.46, the list at
  // 0.6 and the panel last at 0.76, so it never empties behind visible content. The glows reach
  // past the edges, so they sit in a background layer that clips them to the rounded corners. The
  // parts hang from the top at fixed offsets, and only the list stretches with the stage's height.
  return (
    <Reveal
      {...timeline}
      by="panel"
      from={{ y: 16 }}
      to={{ y: 14, goneAt: 0.76 }}
      style={[
        styles.panel,
        sizes.corners,
        { left: layout.stageLeft, top: layout.stageTop, width, height },
      ]}
    >
      <View style={[styles.background, sizes.corners]}>
        <Glow
          x={width / 2}
          y={compact ? 142 : 192}
          radius={compact ? 116 : 145}
          color="#7169FF"
          opacity={0.38}
          via={[0.55, 0.15]}
        />
        <Glow x={24} y={height - 10} radius={compact ? 120 : 155} color="#26BEC4" opacity={0.22} />
      </View>
      <Reveal
        {...timeline}
        by="sources"
        from={{ y: -10 }}
        to={{ y: -8, goneAt: 0.46 }}
        style={[styles.sources, sizes.sources]}
      >
        <SceneText style={[styles.sourcesLabel, sizes.sourcesLabel]}>
          {t('help.overviewSourcesTitle')}
        </SceneText>
        <View style={[styles.pills, sizes.pills]}>
          <SourcePill color="#6EDCE8" label={t('help.overviewSourceSales')} tight={tight} />
          <SourcePill color="#AA88FF" label={t('help.overviewSourceFinance')} tight={tight} />
          <SourcePill color="#F58BBD" label={t('help.overviewSourceOperations')} tight={tight} />
        </View>
      </Reveal>
      <Connector {...timeline} by="feedLine" top={compact ? 78 : 101} length={compact ? 21 : 29} />
      <Reveal
        {...timeline}
        by="engineCopy"
        from={{ x: 10 }}
        to={{ x: 8, goneAt: 0.42 }}
        style={[styles.engine, engineRow]}
      >
        <SceneText style={[styles.engineTitle, sizes.engineTitle]}>
          {t('help.overviewEngineTitle')}
        </SceneText>
        <SceneText style={[styles.engineBody, sizes.engineBody]}>
          {t('help.overviewEngineBody')}
        </SceneText>
      </Reveal>
      <Connector
        {...timeline}
        by="resultLine"
        top={compact ? 180 : 228}
        length={compact ? 18 : 30}
      />
      <Capabilities {...timeline} compact={compact} />
    </Reveal>
  );
}

/**
 * Tight pills save 13 each, 3 in the gap and 10 in padding, which is 39 across the row. A label
 * that is still too long may shrink to 0.8 of its size.
 */
function SourcePill({ color, label, tight }: { color: string; label: string; tight: boolean }) {
  const dot = { backgroundColor: color, boxShadow: `0 0 8px ${withAlpha(color, 0.8)}` };
  return (
    <View style={[styles.pill, tight && styles.tightPill]}>
      <View style={[disc(6), dot]} />
      <FittingText
        allowFontScaling={false}
        minimumFontScale={0.8}
        style={[styles.pillLabel, tight && styles.tightLabel]}
      >
        {label}
      </FittingText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', boxShadow: '0 18px 34px rgba(24, 37, 86, 0.26)' },
  background: {
    ...absoluteFill,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.25)',
    backgroundColor: '#182858',
    backgroundImage: 'linear-gradient(to bottom right, #111A3B 0%, #233576 68%, #182858 100%)',
  },
  sources: { position: 'absolute', left: 12, right: 12 },
  sourcesLabel: { color: 'rgba(255, 255, 255, 0.66)', textAlign: 'center' },
  pills: { flexDirection: 'row', justifyContent: 'center' },
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.12)',
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  tightPill: { gap: 4, paddingHorizontal: 7 },
  pillLabel: {
    fontFamily: fonts.body,
    flexShrink: 1,
    fontSize: 13,
    lineHeight: 17,
    color: 'rgba(255, 255, 255, 0.88)',
  },
  // Fits in every language: shrunk one by one, the labels would differ in size.
  tightLabel: { fontSize: 11 },
  engine: { position: 'absolute', justifyContent: 'center' },
  engineTitle: { fontFamily: fonts.bodyMedium, color: '#FFFFFF' },
  engineBody: { maxWidth: 225, color: 'rgba(255, 255, 255, 0.65)' },
});

/**
 * With a one-line label the sources end at 25 + 19 + 12 + 36 = 92, and the feed line starts at
 * 101. A change to these sizes has to keep that order.
 */
const regularSizes = StyleSheet.create({
  corners: { borderRadius: 31 },
  sources: { top: 25, gap: 12 },
  sourcesLabel: { fontSize: 14, lineHeight: 19 },
  pills: { gap: 8 },
  engineTitle: { fontSize: 23, lineHeight: 28 },
  engineBody: { marginTop: 4, fontSize: 15, lineHeight: 19 },
});

/**
 * Here the sources end at 17 + 16 + 8 + 36 = 77, just 1 above the feed line's start at 78.
 */
const compactSizes = StyleSheet.create({
  corners: { borderRadius: 27 },
  sources: { top: 17, gap: 8 },
  sourcesLabel: { fontSize: 12, lineHeight: 16 },
  pills: { gap: 5 },
  engineTitle: { fontSize: 19, lineHeight: 23 },
  engineBody: { marginTop: 2, fontSize: 12, lineHeight: 15 },
});
