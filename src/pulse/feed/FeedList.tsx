import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useT } from '../../i18n/translate';
import { longList } from '../../platform/display/longList';
import { EMPTY_IMAGES } from '../../ui/placeholders/emptyImages';
import { EmptyState } from '../../ui/placeholders/EmptyState';
import { useTabBarClearance } from '../../ui/screen/layoutOffsets';
import { AppText } from '../../ui/text/AppText';
import { colors, withAlpha } from '../../ui/tokens/colors';
import { listGroupTitle } from '../../ui/tokens/textStyles';
import { feedSections, type PulseFeedEntry, type TriggerStyle } from './feedEntry';
import { FeedRow } from './FeedRow';
import { useMountedRows } from './useMountedRows';

type Props = {
  entries: readonly PulseFeedEntry[];
  triggerStyles: Partial<Record<string, TriggerStyle>>;
  refreshControl: ScrollViewProps['refreshControl'];
  onOpen: (entry: PulseFeedEntry) => void;
  onEditTrigger: (entry: PulseFeedEntry) => void;
};

export function FeedList({ entries, triggerStyles, refreshControl, onOpen, onEditTrigger }: Props) {
  const t = useT();
  const paddingBottom = useTabBarClearance();
  const { count, onScroll, onContentSizeChange } = useMountedRows(entries.length);

  const children: ReactElement[] = [];
  const headerIndices: number[] = [];
  for (const { key, label, data } of feedSections(entries, count)) {
    headerIndices.push(children.length);
    children.push(
      <View key={key} style={styles.header}>
        <AppText role="heading" style={styles.label}>
          {t(label)}
        </AppText>
        <View style={styles.fade} />
      </View>,
      ...data.map((item) => (
        <FeedRow
          key={`row-${item.id}`}
          item={item}
          triggerStyle={triggerStyles[item.id]}
          onOpen={onOpen}
          onEditTrigger={onEditTrigger}
        />
      )),
    );
  }

  const isEmpty = entries.length === 0;
  return (
    <ScrollView
      testID="pulse-feed"
      stickyHeaderIndices={headerIndices}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onContentSizeChange={onContentSizeChange}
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

const styles = StyleSheet.create({
  header: { marginBottom: -12, pointerEvents: 'none' },
  label: { ...listGroupTitle, paddingHorizontal: 20, paddingTop: 14, backgroundColor: colors.bg },
  fade: {
    height: 20,
    backgroundImage: `linear-gradient(180deg, ${colors.bg}, ${withAlpha(colors.bg, 0)})`,
  },
});
