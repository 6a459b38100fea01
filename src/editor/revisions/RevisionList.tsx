/*
 * Renders the loaded revisions as tappable cards with a control for fetching more, and supplies
 * the placeholder shown while the history loads. The list keeps no state: a tap reports the
 * revision and the button asks for the next page, both through callbacks. What stands below the
 * cards depends only on the paging state.
 */
import { StyleSheet, View } from 'react-native';
import type { DashboardRevision } from '@/api/dashboards/dashboardRevisions';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { Skeleton, SkeletonLines, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';
import { PREVIEW_HEIGHT } from './previewStates';
import { RevisionAuthor } from './RevisionAuthor';
import type { HistoryState } from './revisionHistory';

type Props = Pick<HistoryState, 'revisions' | 'more'> & {
  /**
   * Gets the whole revision, not its id.
   */
  onSelect: (revision: DashboardRevision) => void;
  onLoadMore: () => void;
};

export function RevisionList({ revisions, more, onSelect, onLoadMore }: Props) {
  const t = useT();
  // An empty history shows only this message, with no paging control under it.
  if (revisions.length === 0)
    return <AppText style={styles.empty}>{t('editor.historyEmpty')}</AppText>;
  // A fragment, so the cards are direct children of the sheet's body and take their spacing from
  // its gap. The cards stay in place when a further page fails: the button then reads retry and
  // calls the same onLoadMore. In any paging state besides loading, available and error, nothing
  // follows the last card.
  return (
    <>
      {revisions.map((revision) => (
        <TapTarget
          key={revision.id}
          onPress={() => onSelect(revision)}
          style={styles.card}
          pressedStyle={styles.pressed}
        >
          <AppText style={sectionTitle}>
            {t('editor.historyRevisionTitle', { number: revision.number })}
          </AppText>
          <Private>
            <AppText style={styles.summary}>{revision.summary}</AppText>
          </Private>
          <RevisionAuthor revision={revision} />
        </TapTarget>
      ))}
      {more === 'loading' && <RainbowSpinner size={20} style={styles.spinner} />}
      {(more === 'available' || more === 'error') && (
        <Button
          variant="ghost"
          label={t(more === 'error' ? 'dash.retry' : 'editor.historyLoadMore')}
          onPress={onLoadMore}
        />
      )}
    </>
  );
}

/**
 * Three cards stand in for the content. They share the real card style and the preview height,
 * which keeps the jump small when the content arrives.
 */
export function HistorySkeleton() {
  const t = useT();
  return (
    <SkeletonShell label={t('editor.historyTitle')} bodyStyle={styles.skeleton}>
      <SkeletonLines widths={[45, 80]} />
      {[0, 1, 2].map((card) => (
        <View key={card} style={styles.card}>
          <View style={styles.skeletonHead}>
            <Skeleton width="40%" height={16} />
            <Skeleton width={142} height={32} borderRadius={16} />
          </View>
          <Skeleton height={PREVIEW_HEIGHT} borderRadius={18} />
          <SkeletonLines widths={[70, 50]} />
        </View>
      ))}
    </SkeletonShell>
  );
}

/**
 * The skeleton sets its own gap of 12, equal to that of the sheet's body, because its cards sit
 * inside a shell where the body's gap does not reach them.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, padding: 14, gap: 8 },
  pressed: { opacity: 0.75 },
  summary: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  empty: { paddingVertical: 48, textAlign: 'center', color: colors.textTertiary },
  spinner: { alignSelf: 'center', margin: 12 },
  skeleton: { gap: 12 },
  skeletonHead: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
