/*
 * Decides what stands below the dashboard header: the widget feed, or a message in its place.
 * While something is still loading, the messages are skipped and the feed gets null for its
 * widgets, which makes it show the skeleton. After that the cases are tried in a fixed order: a
 * failed dashboard list, failed widgets, running jobs, then an empty dashboard; a list with
 * widgets falls through to the feed. One refresh control serves the messages and the feed, so
 * pulling down works in both.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Dashboard } from '@/dashboards/dashboard';
import { refreshDashboards, useDashboardsLoadState } from '@/dashboards/dashboards';
import { canManageDashboardContent, canSetUpOrganization } from '@/lib/roles';
import { GlidingView } from '@/platform/motion/glidingView';
import { requestSetup } from '@/session/intents/onboardingIntents';
import { useOrgsHydrated, type Org } from '@/session/organisations';
import { usePoints, usePointsLoadState } from '@/session/points';
import { usePullRefreshControl } from '@/ui/refresh/pullRefresh';
import type { useLiveWidgets } from '../live/useLiveWidgets';
import { EDITOR_SHIFT_MS } from './editor/editorSlots';
import { FeedFailed, FeedMessage } from './FeedMessage';
import { isDashboardCatalogError, isDashboardFeedLoading } from './feedState';
import { FeedEmpty } from './lazyParts';
import { WidgetFeed } from './WidgetFeed';
import type { WidgetListProps } from './WidgetList';

type Props = Omit<WidgetListProps, 'widgets' | 'refreshControl'> & {
  org: Org | undefined;
  dashboard: Dashboard | undefined;
  /** Whether it is known which dashboard to show. */
  settled: boolean;
  live: ReturnType<typeof useLiveWidgets>;
  /** Identifies the dashboard and period; a new key remounts the feed. */
  feedKey: string;
  onRevealed: () => void;
  onBuild?: () => void;
  onBuildFirst?: () => void;
};

/** The content below the header: the widgets, or why there are none. */
export function DashboardFeed(props: Props) {
  const { org, dashboard, settled, live, feedKey, onBuild, onBuildFirst, ...feed } = props;
  const orgId = org?.id ?? null;
  const loadState = useDashboardsLoadState();
  const points = usePoints();
  // An empty list means "no points" only once the points are loaded. Without the status check, an
  // organisation that has points would be offered the setup while they load.
  const withoutPoints = usePointsLoadState().status === 'ready' && points.length === 0;
  const loading = isDashboardFeedLoading({
    orgsHydrated: useOrgsHydrated(),
    orgId,
    // Also while a failed list is being reloaded.
    dashboardsLoading: !settled || (!dashboard && loadState.status === 'loading'),
    settledDashboardOrgId: settled ? orgId : null,
    widgetsLoading: live.loading,
  });
  // The two reloads run side by side. A rejection of either one rejects the whole, and a falsy
  // result of the widget reload is turned into an error, so that both kinds of failure reach the
  // refresh control the same way.
  const refreshControl = usePullRefreshControl(async () => {
    const [reloaded] = await Promise.all([live.refetch(false), refreshDashboards()]);
    if (!reloaded) throw new Error('The widgets could not be loaded');
  }, 'tabbar');

  const inPlace = (message: ReactElement) => (
    <FeedMessage refreshControl={refreshControl}>{message}</FeedMessage>
  );
  if (!loading) {
    if (isDashboardCatalogError({ orgId, loadState })) {
      return inPlace(<FeedFailed onRetry={() => refreshDashboards().catch(() => {})} />);
    }
    // An error replaces the feed even if live.widgets still holds some widgets.
    if (live.error) {
      const retry = () => {
        void live.refetch();
        // The dashboard may be gone, or be closed to the user by now.
        refreshDashboards().catch(() => {});
      };
      return inPlace(<FeedFailed onRetry={retry} />);
    }
    if (live.widgets.length === 0 && feed.jobs?.indicator)
      return inPlace(<>{feed.jobs.placeholders}</>);
    if (live.widgets.length === 0) {
      // The dashboard is tested first, so an organisation without points that does have a
      // dashboard is told about missing widgets, not about setup. Setup has its own permission
      // check; the other two cases share mayBuild.
      const mayBuild = canManageDashboardContent(org?.role);
      return inPlace(
        dashboard ? (
          <FeedEmpty missing="widgets" mayFill={mayBuild} onFill={onBuild} />
        ) : org && withoutPoints ? (
          <FeedEmpty
            missing="setup"
            mayFill={canSetUpOrganization(org.role)}
            onFill={() => requestSetup(org.id)}
          />
        ) : (
          <FeedEmpty missing="dashboards" mayFill={mayBuild} onFill={onBuildFirst} />
        ),
      );
    }
  }
  // The clip hides whatever the editor's shift moves past the feed's bounds. Without an editor the
  // shift is 0.
  return (
    <View style={styles.clip}>
      <GlidingView
        ms={EDITOR_SHIFT_MS}
        style={[styles.fill, { transform: [{ translateY: feed.editor?.shift ?? 0 }] }]}
      >
        <WidgetFeed
          key={feedKey}
          {...feed}
          widgets={loading ? null : live.widgets}
          refreshControl={refreshControl}
        />
      </GlidingView>
    </View>
  );
}

const styles = StyleSheet.create({ clip: { flex: 1, overflow: 'hidden' }, fill: { flex: 1 } });
