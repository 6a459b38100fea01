/*
 * Draws one placeholder card for each entry of WIDGET_SKELETONS, under a single loading label. The
 * variants serve as React keys, so no two entries may share one.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { SkeletonShell } from '@/ui/placeholders/Skeleton';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { WIDGET_SKELETONS, WidgetSkeleton } from '../host/reveal/WidgetSkeleton';

/** The feed's loading skeleton. */
export function FeedSkeleton() {
  const t = useT();
  const paddingBottom = useTabBarClearance() + 8;
  // A scroll view with scrolling off lets placeholders taller than the window run past its lower
  // edge instead of being squeezed.
  return (
    <ScrollView scrollEnabled={false} contentContainerStyle={[styles.content, { paddingBottom }]}>
      <SkeletonShell label={t('dash.widgetsLoading')} bodyStyle={styles.cards}>
        {WIDGET_SKELETONS.map((skeleton) => (
          <WidgetSkeleton key={skeleton.variant} {...skeleton} />
        ))}
      </SkeletonShell>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 14 },
  cards: { gap: 12 },
});
