/*
 * Chooses what to show in place of the chat from the load state of the dashboards list. A failed
 * load offers a retry, a finished load or a missing organisation gives a plain notice, and
 * otherwise the chat's skeleton is shown.
 */
import { StyleSheet, View } from 'react-native';
import { refreshDashboards, useDashboardsLoadState } from '@/dashboards/dashboards';
import { useT } from '@/i18n/translate';
import { useCurrentOrgId } from '@/session/currentOrg';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { EditorChatSkeleton } from './EditorChatSkeleton';

/** Stands in for the chat while there is no dashboard to edit. */
export function MissingDashboard() {
  const t = useT();
  const { status } = useDashboardsLoadState();
  const hasOrg = useCurrentOrgId() !== null;
  if (status === 'error') {
    const retry = {
      label: t('dash.retry'),
      // The empty catch keeps a failed retry from becoming an unhandled rejection; what is shown
      // depends on the load state, not on this promise.
      onPress: () => void refreshDashboards().catch(() => {}),
    };
    return (
      <EmptyState
        fill
        image={EMPTY_IMAGES.dashboards}
        title={t('editor.dashboardMissing')}
        sub={t('common.unexpectedError')}
        action={retry}
      />
    );
  }
  // Without an organisation the notice appears even if the list isn't ready, so the skeleton
  // doesn't stay up.
  if (status === 'ready' || !hasOrg) {
    return (
      <EmptyState
        fill
        image={EMPTY_IMAGES.dashboards}
        title={t('editor.dashboardMissing')}
        sub={t('editor.dashboardMissingHint')}
      />
    );
  }
  return (
    <View style={styles.loading}>
      <EditorChatSkeleton />
    </View>
  );
}

const styles = StyleSheet.create({ loading: { paddingHorizontal: 20, paddingTop: 12 } });
