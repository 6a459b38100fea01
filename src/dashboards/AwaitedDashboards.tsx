/*
 * Stands in for the dashboard list while there is nothing to show: a spinner, or after a failed
 * load a banner whose button loads again.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { refreshDashboards, useDashboardsLoadState } from './dashboards';

/** The loading and error states of the dashboard list. */
export function AwaitedDashboards() {
  const t = useT();
  // Each status other than `error` gives the spinner, including any added later. A retry that
  // fails is swallowed by the banner's `catch`, so the load state has to carry the error.
  if (useDashboardsLoadState().status !== 'error') return <ListSpinner />;
  return (
    <RetryBanner
      message={t('web.state.dashboardsFailedTitle')}
      actionLabel={t('boot.retry')}
      onPress={() => refreshDashboards().catch(() => {})}
      style={styles.banner}
    />
  );
}

export function ListSpinner() {
  const t = useT();
  return (
    <View style={styles.waiting}>
      <RainbowSpinner size={24} accessibilityLabel={t('common.loading')} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: 12 },
  waiting: { alignItems: 'center', paddingVertical: 32 },
});
