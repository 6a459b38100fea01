/*
 * Sums up the health of an organization in one pressable card. The level picks the icon and its
 * colours, the attention count picks the title, and the counts by kind feed a proportional bar
 * with a legend. The figures arrive ready in stats; here they are only filtered and drawn. A
 * skeleton built on the same card styles stands in for the layout.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { CheckIcon, WarnIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { RowChevron } from '@/ui/lists/RowChevron';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { Dot } from '../status/Dot';
import type { HealthStats } from './health';
import { TONES } from './tones';

/**
 * This order sets both the bar's segments from left to right and the legend's entries.
 */
const LEGEND = [
  { kind: 'bad', key: 'mng.data.legBad' },
  { kind: 'stale', key: 'mng.data.legStale' },
  { kind: 'sync', key: 'mng.data.legSync' },
  { kind: 'ok', key: 'mng.data.legOk' },
] as const;

export function OrgHealthSummary({ stats, onPress }: { stats: HealthStats; onPress: () => void }) {
  const t = useT();
  const { by, level, attention } = stats;
  // Kinds with a count of 0 are dropped, so they take up neither a segment nor a legend entry. If
  // just one kind is left, the bar and legend are omitted, as there is nothing to compare.
  const present = LEGEND.filter(({ kind }) => by[kind] > 0);
  // Any level other than ok gets the warning icon; the tone of the level tells them apart.
  const Icon = level === 'ok' ? CheckIcon : WarnIcon;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.top}>
        <IconTile size={44} radius={14} tint={TONES[level].soft}>
          <Icon size={24} color={TONES[level].solid} />
        </IconTile>
        <View style={styles.texts}>
          <AppText style={styles.title}>
            {attention > 0 ? t('mng.data.attention', { n: attention }) : t('mng.data.allGood')}
          </AppText>
          <AppText numberOfLines={1} style={styles.secondary}>
            {`${t('mng.data.objectsCount', { n: stats.objects })} · ${t('mng.data.sourcesCount', { n: stats.sources })}`}
          </AppText>
        </View>
        <RowChevron />
      </View>
      {present.length > 1 && (
        <>
          <View style={styles.bar}>
            {present.map(({ kind }) => (
              <View
                key={kind}
                style={[styles.segment, { flexGrow: by[kind], backgroundColor: TONES[kind].solid }]}
              />
            ))}
          </View>
          <View style={styles.legend}>
            {present.map(({ kind, key }) => (
              <View key={kind} style={styles.legendItem}>
                <Dot color={TONES[kind].solid} />
                <AppText style={styles.secondary}>{t(key, { n: by[kind] })}</AppText>
              </View>
            ))}
          </View>
        </>
      )}
    </Pressable>
  );
}

/**
 * Repeats the card's measures, such as the 44-point tile with radius 14 and the bar of height 6,
 * so change them in both places. It draws the bar and the legend in any case, though the loaded
 * card may have neither.
 */
export function OrgHealthSummarySkeleton() {
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Skeleton width={44} height={44} borderRadius={14} />
        <View style={[styles.texts, styles.bars]}>
          <Skeleton width="58%" height={16} borderRadius={7} />
          <Skeleton width="42%" height={12} borderRadius={6} />
        </View>
      </View>
      <Skeleton width="100%" height={6} borderRadius={3} />
      <View style={styles.bars}>
        <Skeleton width="70%" height={13} borderRadius={6} />
        <Skeleton width="46%" height={13} borderRadius={6} />
      </View>
    </View>
  );
}

/**
 * A segment's basis of 0 lets its count alone set the share: with 1 bad and 3 ok, the space left
 * after the gap splits 1 to 3. The minimum width of 6 keeps a tiny share visible, such as 1 among
 * 200.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, gap: 12, padding: 14 },
  pressed: { opacity: 0.58 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17 },
  secondary: { fontSize: 13, color: colors.textSecondary },
  bar: { flexDirection: 'row', gap: 2, height: 6 },
  segment: { flexBasis: 0, minWidth: 6, borderRadius: 3 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 4 },
  legendItem: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bars: { gap: 9 },
});
