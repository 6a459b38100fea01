/*
 * Holds the parts that the demo and live source screens share: the name, the hero with the status,
 * the problem note and the sync progress. They draw from a `SourceItem` or its sync state alone
 * and load nothing, so both kinds of source look the same. The name hook is used here and by the
 * screens, which keeps titles and texts consistent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Private } from '@/ui/feedback/Private';
import { ProgressBar } from '@/ui/feedback/ProgressBar';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { SysLogo } from '../catalogue/SysLogo';
import { useSysName } from '../catalogue/systemTexts';
import type { SourceItem, SourceSync } from '../connections/sourceItem';
import { sourceName, type SourceName } from '../connections/sourceName';
import { WarningNote } from '../layout/notices';
import { namedRights, problemText } from '../status/problems';
import { StatusLine, StatusTextLine } from '../status/StatusLine';
import { formatEtaDuration } from '../status/times';

/**
 * Combines the translated system name with the source's own label and ordinal. Callers use `title`
 * for headings, `sub` for the line under the logo and `masked` to pass on to the page.
 */
export function useSourceName({ sys, label, ordinal }: SourceItem): SourceName {
  const t = useT();
  return sourceName(useSysName()(sys), label, ordinal, t);
}

/** `warning` takes the place of the status. */
export function SourceHero({ item, warning }: { item: SourceItem; warning?: string }) {
  const { sub } = useSourceName(item);
  // `sub` is left out when there is none. A source that isn't syncing has no `sync`, so its status
  // line simply gets no percentage.
  return (
    <View style={styles.hero}>
      <View style={styles.logo}>
        <SysLogo sys={item.sys} size={72} />
      </View>
      {sub && <AppText variant="caption">{sub}</AppText>}
      {warning ? (
        <StatusTextLine center tone="warn" text={warning} />
      ) : (
        <StatusLine
          center
          status={item.status}
          lastSyncAt={item.lastSyncAt}
          percent={item.sync?.percent}
          problem={item.problem}
        />
      )}
    </View>
  );
}

/** Missing rights are granted in the other system, so `action` isn't offered for them. */
export function ProblemBlock({ item, action }: { item: SourceItem; action: ReactNode }) {
  const t = useT();
  // The label is cleared so that the problem text is built from the name without the user's own
  // label.
  const { title } = useSourceName({ ...item, label: null });
  return (
    <View style={styles.problem}>
      <Private>
        <WarningNote text={problemText(item.problem, title, t)} />
      </Private>
      {namedRights(item.problem).length === 0 && action}
    </View>
  );
}

/**
 * An unknown `percent` draws an empty bar and leaves out the figure, while a real 0 does show as a
 * figure. A value of 41.6 is shown as 42, but the bar gets it unrounded. Without a `year` the
 * title is the general syncing text.
 */
export function SyncCard({ sync: { percent, year, etaMinutes } }: { sync: SourceSync }) {
  const t = useT();
  // When no duration comes out, the card says that the estimate is still pending.
  const eta = useLocalized(formatEtaDuration)(etaMinutes);
  return (
    <View style={styles.card}>
      <AppText style={styles.title}>
        {year ? t('mng.src.syncCardTitle', { year }) : t('mng.src.statusSyncing')}
      </AppText>
      <ProgressBar label={t('mng.src.statusSyncing')} percent={percent ?? 0} />
      <View style={styles.figures}>
        {percent !== null && (
          <AppText tabular style={styles.percent}>
            {t('mng.src.syncCardPct', { pct: Math.round(percent) })}
          </AppText>
        )}
        <AppText tabular style={styles.eta}>
          {eta ? t('mng.src.syncEta', { eta }) : t('mng.src.syncEtaPending')}
        </AppText>
      </View>
      <AppText variant="caption">{t('mng.src.syncCardFresh')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: 2, paddingTop: 8 },
  logo: { marginBottom: 8 },
  problem: { gap: 12 },
  card: { ...cardBase, gap: 10, marginTop: 16, padding: 16 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  figures: { flexDirection: 'row', gap: 12 },
  percent: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.brand },
  eta: { flex: 1, fontSize: 13, color: colors.textSecondary, textAlign: 'right' },
});
