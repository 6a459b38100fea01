/*
 * Lays the feed out as sticky section headers with blocks of rows, mounting only as much as has
 * been scrolled to. `useMountedRows` gives `count`, the number of rows reached over the whole
 * feed; sections and blocks beyond it are left out, and the last block within it may be partly
 * filled. The same hook's `onScroll` and `scrollTop` tie the scroll view to the blocks.
 */
import { useMemo, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useT } from '@/i18n/translate';
import { longList } from '@/platform/display/longList';
import { useMountedRows } from '@/ui/lists/useMountedRows';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { FeedBlock } from './FeedBlock';
import { feedSections, type PulseFeedEntry, type TriggerStyle } from './feedEntry';

type Props = {
  entries: readonly PulseFeedEntry[];
  triggerStyles: Partial<Record<string, TriggerStyle>>;
  refreshControl: ScrollViewProps['refreshControl'];
  onOpen: (entry: PulseFeedEntry) => void;
  onEditTrigger: (entry: PulseFeedEntry) => void;
};

/**
 * `rowProps` goes on to every block as it is, so a callback or style map that is new on each
 * render makes all the blocks render again.
 */
export function FeedList({ entries, refreshControl, ...rowProps }: Props) {
  const t = useT();
  const paddingBottom = useTabBarClearance();
  const { count, scrollTop, onScroll } = useMountedRows(entries.length);
  // By hand: React Compiler would cache it with the loop below, and give every block new entries for each page.
  const sections = useMemo(() => feedSections(entries), [entries]);

  const children: ReactElement[] = [];
  // Headers and blocks are siblings in one flat array, because `stickyHeaderIndices` refers to
  // direct children of the scroll view. A first section with two blocks puts the headers at 0 and
  // 3.
  const headerIndices: number[] = [];
  for (const { key, label, blocks } of sections) {
    // `start` is measured against the whole feed, like `count`. With blocks starting at 0 and 20
    // and a count of 30, both are mounted and the second gets at most 30 - 20 = 10 rows.
    const mounted = blocks.filter(({ start }) => start < count);
    // Sections follow feed order, so once one has nothing to mount, the later ones have nothing
    // either.
    if (mounted.length === 0) break;
    // Must come before the push, while the length is still the header's own index.
    headerIndices.push(children.length);
    children.push(
      <View key={key} style={styles.header}>
        <AppText role="heading" style={styles.label}>
          {t(label)}
        </AppText>
        <View style={styles.fade} />
      </View>,
      ...mounted.map((block) => (
        <FeedBlock
          key={block.key}
          {...rowProps}
          entries={block.rows}
          count={Math.min(block.rows.length, count - block.start)}
          scrollTop={scrollTop}
        />
      )),
    );
  }

  // An empty feed also goes without the long-list content style, and the empty state takes the
  // place of the children.
  const isEmpty = entries.length === 0;
  return (
    <ScrollView
      testID="pulse-feed"
      stickyHeaderIndices={headerIndices}
      scrollEventThrottle={16}
      onScroll={onScroll}
      showsVerticalScrollIndicator={false}
      refreshControl={refreshControl}
      contentContainerStyle={[{ flexGrow: 1, paddingBottom }, !isEmpty && longList.content]}
    >
      {isEmpty ? (
        <EmptyState
          fill
          image={EMPTY_IMAGES.notifications}
          title={t('pulse.emptyFeedTitle')}
          sub={t('pulse.emptyFeedHint')}
        />
      ) : (
        children
      )}
    </ScrollView>
  );
}

/**
 * The fade is 20 high and the margin pulls the rows up by 12, so they slide under it. The header
 * ignores touches, which would otherwise be lost on the rows it covers.
 */
const styles = StyleSheet.create({
  header: { marginBottom: -12, pointerEvents: 'none' },
  label: { ...listGroupTitle, paddingHorizontal: 20, paddingTop: 14, backgroundColor: colors.bg },
  fade: {
    height: 20,
    backgroundImage: `linear-gradient(180deg, ${colors.bg}, ${withAlpha(colors.bg, 0)})`,
  },
});
