import { StyleSheet, View } from 'react-native';
import type { TextKey } from '@/i18n/dictionary';
import { useT } from '@/i18n/translate';
import { ResourceLoadState } from '@/ui/placeholders/ResourceLoadState';

type Props = { status: string; loading?: TextKey; failed: TextKey; onRetry: () => unknown };

/** The loading or error card of a list, at a section's distance from what is above it. */
export function LoadCard({ status, loading, failed, onRetry }: Props) {
  const t = useT();
  return (
    <View style={styles.section}>
      <ResourceLoadState
        status={status}
        loadingText={loading ? t(loading) : ''}
        errorText={t(failed)}
        retryText={t('dash.retry')}
        // A failure shows as the status.
        onRetry={() => Promise.resolve(onRetry()).catch(() => {})}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { marginTop: 22 } });
