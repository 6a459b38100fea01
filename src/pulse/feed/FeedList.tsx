import { SectionList, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useT } from '../../i18n/translate';
import { EMPTY_IMAGES } from '../../ui/placeholders/emptyImages';
import { EmptyState } from '../../ui/placeholders/EmptyState';
import { useTabBarClearance } from '../../ui/screen/layoutOffsets';
import { AppText } from '../../ui/text/AppText';
import { colors, withAlpha } from '../../ui/tokens/colors';
import { listGroupTitle } from '../../ui/tokens/textStyles';
import { feedSections, type PulseFeedEntry, type TriggerStyle } from './feedEntry';
import { FeedRow } from './FeedRow';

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
  return (
    <SectionList
      testID="pulse-feed"
      sections={feedSections(entries)}
      keyExtractor={({ id }) => id}
      stickySectionHeadersEnabled
      initialNumToRender={16}
      maxToRenderPerBatch={20}
      // Rows mount in batches behind the first screenful and then stay: mounting them during a scroll drops frames.
      windowSize={201}
      showsVerticalScrollIndicator={false}
      refreshControl={refreshControl}
      contentContainerStyle={{ flexGrow: 1, paddingBottom }}
      renderSectionHeader={({ section }) => (
        <View style={styles.header}>
          <AppText role="heading" style={styles.label}>
            {t(section.label)}
          </AppText>
          <View style={styles.fade} />
        </View>
      )}
      renderItem={({ item }) => (
        <FeedRow
          item={item}
          triggerStyle={triggerStyles[item.id]}
          onOpen={onOpen}
          onEditTrigger={onEditTrigger}
        />
      )}
      ListEmptyComponent={
        <EmptyState
          fill
          image={EMPTY_IMAGES.notifications}
          title={t('pulse.emptyFeedTitle')}
          sub={t('pulse.emptyFeedHint')}
        />
      }
    />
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
