/*
 * Lists the widgets of a running job, each with a status mark, its title, the time spent and a
 * line of text about its stage. The rows come from buildRows, which pairs each item with its
 * progress entry; an item may have none yet. A running row also shows dots for its design variants
 * and a note when no update has come for a while.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import type {
  ChangeItemProgress,
  ChangeJobItem,
  DashboardChangeJob,
} from '@/api/dashboards/dashboardChanges';
import type { WidgetSurface } from '@/api/dashboards/period';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { formatElapsed, useElapsedLabel, useElapsedSeconds } from '@/ui/timing/elapsedLabel';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { ExclamationIcon } from './ExclamationIcon';
import { isBuilt } from './jobProgress';
import { buildRows, dotLabel, liveLine, QUIET_AFTER_SECONDS } from './liveLine';

/** Follows each widget of a running job through its stages. */
export function BuildProgressRows({
  items,
  progress,
}: Pick<DashboardChangeJob, 'items' | 'progress'>) {
  // With nothing to list, no wrapper is rendered, so the parent card's gap is not spent on an
  // empty view.
  const rows = buildRows(items, progress);
  if (rows.length === 0) return null;
  return (
    <Private style={styles.rows}>
      {rows.map((row) => (
        <Row key={row.key} item={row.item} progress={row.progress} />
      ))}
    </Private>
  );
}

function Row({ item, progress }: { item: ChangeJobItem; progress?: ChangeItemProgress }) {
  const t = useT();
  // Both timers get a start time only while the item runs; otherwise they get null.
  const running = item.status === 'running';
  const elapsed = useElapsedLabel(running ? progress?.started_at : null);
  // Seconds since the last update, not since the start. A missing value counts as 0, which keeps
  // the quiet note hidden.
  const quietFor = useElapsedSeconds(running ? progress?.updated_at : null) ?? 0;
  return (
    <View style={styles.row}>
      <View style={styles.mark}>
        <StatusMark item={item} />
      </View>
      <View style={styles.body}>
        <View style={styles.titleLine}>
          <AppText numberOfLines={1} style={styles.title}>
            {item.title}
          </AppText>
          <AppText variant="caption" tabular>
            {elapsed}
          </AppText>
        </View>
        <AppText style={[styles.status, !running && !isBuilt(item) && styles.muted]}>
          {liveLine(item, progress, t)}
        </AppText>
        {running && <VariantDots variants={progress?.variants ?? []} />}
        {quietFor >= QUIET_AFTER_SECONDS && (
          <AppText variant="caption" tabular>
            {t('editor.liveQuiet', { time: formatElapsed(quietFor) })}
          </AppText>
        )}
      </View>
    </View>
  );
}

/**
 * Built wins over the other states, so both ready and done show the check. Whatever is neither
 * built, running nor failed gets the hollow ring.
 */
function StatusMark({ item }: { item: ChangeJobItem }) {
  if (isBuilt(item)) return <CheckIcon size={16} color={colors.ok} />;
  if (item.status === 'running') return <RainbowSpinner size={16} />;
  return item.status === 'failed' ? <ExclamationIcon size={16} /> : <View style={styles.ring} />;
}

/**
 * Shows a pair of dots for each variant, the phone one first and the desktop one second.
 */
function VariantDots({ variants }: { variants: Record<WidgetSurface, string>[] }) {
  const t = useT();
  if (variants.length === 0) return null;
  // Colour alone carries the meaning of the dots, so each pair is also put into words, numbered
  // from 1.
  const labels = variants.map(({ mobile, desktop }, index) =>
    t('editor.liveVariantA11y', {
      n: index + 1,
      phone: dotLabel(mobile, t),
      desktop: dotLabel(desktop, t),
    }),
  );
  // The whole group is one accessible image with one label; two variants are read as two phrases
  // joined by a semicolon.
  return (
    <View accessible role="img" aria-label={labels.join('; ')} style={styles.pairs}>
      {variants.map(({ mobile, desktop }, index) => (
        <View key={index} style={styles.pair}>
          <Dot state={mobile} />
          <Dot state={desktop} />
        </View>
      ))}
    </View>
  );
}

function Dot({ state }: { state: string }) {
  // The hook must stay above the early return, because hooks have to run in the same order on each
  // render.
  const reducedMotion = useReducedMotion();
  // An unknown state falls through to the waiting look instead of failing.
  if (state !== 'working')
    return <View style={[styles.dot, state === 'accepted' ? styles.accepted : styles.waiting]} />;
  // With reduced motion the dot keeps its brand colour but does not pulse.
  return <Animated.View style={[styles.dot, styles.working, !reducedMotion && PULSE]} />;
}

/**
 * Alternating direction makes one full pulse last 1400 ms: 700 ms fading to 0.35 and 700 ms back.
 */
const PULSE = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.35 } },
  animationDuration: 700,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
} as const;

/**
 * The mark box is as high as a title line, 20, so the icon stays centred on the title even when
 * the body below grows by several lines.
 */
const styles = StyleSheet.create({
  rows: { gap: 14 },
  row: { flexDirection: 'row', gap: 10 },
  mark: { width: 18, height: 20, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 8, height: 8, borderRadius: 4, borderWidth: 1.5, borderColor: chevronColor },
  body: { flex: 1, gap: 2 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 20 },
  status: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  muted: { color: colors.textTertiary },
  pairs: { flexDirection: 'row', gap: 10, marginTop: 5 },
  pair: { flexDirection: 'row', gap: 3 },
  dot: { width: 9, height: 9, borderRadius: 5 },
  accepted: { backgroundColor: colors.ok },
  working: { backgroundColor: colors.brand },
  waiting: { borderWidth: 1.5, borderColor: colors.line },
});
