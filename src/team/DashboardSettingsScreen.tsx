/*
 * Shows the settings of one dashboard, with the cards that the user's role allows. The route's ids
 * pick the organisation and the dashboard from what is already held, while a refresh runs behind
 * them. The screen closes itself when the dashboard turns out to be gone, and after a confirmed
 * deletion that succeeded.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { removeDashboard } from '@/dashboards/dashboardChanges';
import { refreshDashboards, useDashboards, useDashboardsLoadState } from '@/dashboards/dashboards';
import { useT } from '@/i18n/translate';
import { canDeleteDashboard, canManageDashboardContent, canManageGrants } from '@/lib/roles';
import type { ScreenProps } from '@/lib/routes';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { useLeaveWhen, useRouteOrg } from '@/ui/navigation/routeOrg';
import { PushHeader } from '@/ui/screen/PushHeader';
import { DangerCard } from './kit/DangerCard';
import { PageScroll } from './kit/PageScroll';
import { DashboardAbout } from './settings/DashboardAbout';
import { DashboardLocations } from './settings/DashboardLocations';
import { DashboardViewers } from './settings/DashboardViewers';

export default function DashboardSettingsScreen({
  params: { orgId, dashId },
  navigation,
}: ScreenProps<'dashboard-settings'>) {
  const t = useT();
  const org = useRouteOrg(orgId, navigation, canManageDashboardContent);
  const dashboard = useDashboards().find(({ id }) => id === dashId);
  // Only a ready list proves that the dashboard is gone; in any other state it may simply not have
  // arrived.
  const isGone = useDashboardsLoadState().status === 'ready' && !dashboard;
  useLeaveWhen(!!org && isGone, navigation);
  // Runs once on mount, so that a dashboard deleted elsewhere is noticed. After a failure the
  // screen goes on with the list it has.
  useEffect(() => void refreshDashboards().catch(() => {}), []);
  // Hooks have to stay above this return, since React needs the same ones in the same order on
  // each render.
  if (!org || !dashboard) return null;

  async function deleteDashboard() {
    const { ok } = await saveWithFeedback(() => removeDashboard(dashId), {
      saved: t('dm.deleted'),
    });
    // After a failed deletion the screen stays open, so the user can try again.
    if (ok) navigation.goBack();
  }

  const askToDelete = () =>
    confirmSheet({
      title: t('dm.deleteConfirm', { name: dashboard.name }),
      actions: [
        { label: t('dash.deleteAction'), destructive: true, onPress: () => void deleteDashboard() },
      ],
    });

  return (
    <>
      <PushHeader masked title={dashboard.name} onBack={navigation.goBack} />
      <PageScroll>
        <DashboardAbout orgId={orgId} dashboard={dashboard} />
        <DashboardLocations dashboard={dashboard} />
        {canManageGrants(org.role) && !dashboard.personal && (
          <DashboardViewers orgId={orgId} dashboard={dashboard} />
        )}
        {canDeleteDashboard(org.role, dashboard.personal) && (
          <DangerCard label={t('dash.deleteAction')} style={styles.delete} onPress={askToDelete} />
        )}
      </PageScroll>
    </>
  );
}

const styles = StyleSheet.create({ delete: { marginTop: 28 } });
