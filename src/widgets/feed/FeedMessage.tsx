/*
 * Shows a message where the widgets would be, among them the one for a failed load. The page is a
 * scroll view even for a short message, since the refresh control needs one to be pulled.
 */
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, type RefreshControlProps } from 'react-native';
import { useT } from '@/i18n/translate';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { tap } from '@/ui/tokens/haptics';

type PageProps = { refreshControl: ReactElement<RefreshControlProps>; children: ReactNode };

/** A message in place of the widgets, with pull-to-refresh. */
export function FeedMessage({ refreshControl, children }: PageProps) {
  const paddingBottom = useTabBarClearance() + 8;
  return (
    <ScrollView
      refreshControl={refreshControl}
      contentContainerStyle={[styles.page, { paddingBottom }]}
    >
      {children}
    </ScrollView>
  );
}

export function FeedFailed({ onRetry }: { onRetry: () => void }) {
  const t = useT();
  return (
    <RetryBanner
      message={t('dash.widgetsLoadError')}
      actionLabel={t('dash.retry')}
      onPress={() => {
        // The haptic comes first, so the press is felt at once and does not wait for the reload.
        tap();
        onRetry();
      }}
    />
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 14 },
});
