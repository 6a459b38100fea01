/*
 * Lists the organisation's dashboards with a search field, opens the settings of one, and starts a
 * new one by copying or through the AI route. What it loads depends on the role: viewers who pass
 * canManageGrants also need the members and the grants, so that a card can show who sees it, while
 * others load dashboards alone. A combined status picks between placeholder, error card, empty
 * state and list. The mount effect, the pull gesture and the retry button share one reload
 * function.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { seesAllDashboards } from '@/dashboards/dashboard';
import { refreshDashboards, useDashboards, useDashboardsLoadState } from '@/dashboards/dashboards';
import { askHowToCreate } from '@/dashboards/newDashboard/askHowToCreate';
import NewDashboardSheet from '@/dashboards/newDashboard/NewDashboardSheet';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { canManageDashboardContent, canManageGrants } from '@/lib/roles';
import type { ScreenProps } from '@/lib/routes';
import { matchesSearch } from '@/lib/searchText';
import { combineLoadStatus } from '@/lib/state/loadState';
import { requestOpenDashboard } from '@/session/intents/dashboardIntents';
import { useOrgMembersLoadState } from '@/session/members';
import { SearchField } from '@/ui/controls/SearchField';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { LazyRows } from '@/ui/lists/LazyRows';
import { useReloadOnReturn } from '@/ui/navigation/reloadOnReturn';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { ManagementListSkeleton } from '@/ui/placeholders/ManagementListSkeleton';
import { usePullRefreshControl } from '@/ui/refresh/pullRefresh';
import { PushHeader } from '@/ui/screen/PushHeader';
import { searchFill } from '@/ui/tokens/colors';
import { useMemberGrants } from './grants/useMemberGrants';
import { AddRow } from './kit/AddRow';
import { LoadCard } from './kit/LoadCard';
import { NoDashboards } from './kit/NoDashboards';
import { PageScroll } from './kit/PageScroll';
import { EmptyCaption } from './kit/texts';
import { refreshTeam } from './members/refreshTeam';
import { DashboardCard } from './settings/DashboardCard';

/**
 * Kept outside the component because it needs nothing from it; both the how-to-create question and
 * the sheet call it.
 */
const goToAi = () => void openRoute('dash-ai');

export default function OrgDashboardsScreen({
  params: { orgId },
  navigation,
}: ScreenProps<'org-dashboards'>) {
  const t = useT();
  const org = useRouteOrg(orgId, navigation, canManageDashboardContent);
  const managesGrants = canManageGrants(org?.role);
  const dashboards = useDashboards();
  const membersStatus = useOrgMembersLoadState().status;
  // The members' status is read on each render, as hooks require, but counts only for viewers who
  // manage grants. For others a fixed 'ready' takes its place, so a member list that is loading or
  // has failed can't hold back their dashboards.
  const status = combineLoadStatus(
    useDashboardsLoadState().status,
    managesGrants ? membersStatus : 'ready',
  );
  const grants = useMemberGrants(managesGrants);
  const [search, setSearch] = useState('');
  const [creating, setCreating] = useState(false);
  // Both candidates are imported functions with a fixed identity, so the effect below runs again
  // only when managesGrants flips, and then loads what the new role needs.
  const reload = managesGrants ? refreshTeam : refreshDashboards;

  useEffect(() => void reload().catch(() => {}), [reload]);
  useReloadOnReturn(grants.reload);
  // The grants reload starts at the same time, but only the promise of reload() is returned, so
  // the gesture doesn't wait for the grants.
  const refreshControl = usePullRefreshControl(() => {
    grants.reload();
    return reload();
  });
  const openSettings = (dashId: string) => openRoute('dashboard-settings', { orgId, dashId });

  if (!org) return null;
  // Personal dashboards stay in this list, unlike on the team and member screens, which filter
  // them out.
  const shown = dashboards.filter(({ name }) => matchesSearch(name, search));
  // Used while no search is active. A search made only of spaces trims to an empty string, so it
  // keeps this label instead of the one for found items.
  const countLabel = seesAllDashboards(org.role) ? 'dm.count' : 'dm.mine';

  // Copying opens the sheet through the creating flag. The sheet is drawn outside the status
  // branches, so a reload that swaps the list for the placeholder doesn't unmount it halfway.
  const startNewDashboard = () => askHowToCreate({ onCopy: () => setCreating(true), onAi: goToAi });

  // A card gets the people state 'hidden' when the viewer doesn't manage grants or when the grants
  // failed to load. A grants error therefore costs only the people on the cards, and the list
  // itself stays usable. Grants that are still loading pass their own status on.
  return (
    <>
      <PushHeader title={t('profile.dashAccess')} onBack={navigation.goBack} />
      {status !== 'ready' ? (
        <View style={styles.inset}>
          {status === 'error' ? (
            <LoadCard status={status} failed="mng.acc.loadFailed" onRetry={reload} />
          ) : (
            <ManagementListSkeleton variant="dashboards" label={t('mng.acc.loading')} />
          )}
        </View>
      ) : dashboards.length === 0 ? (
        <NoDashboards sub={t('empty.dashSub')} />
      ) : (
        <>
          <SearchField
            value={search}
            placeholder={t('dash.searchDash')}
            background={searchFill}
            onChangeText={setSearch}
            style={styles.search}
          />
          <PageScroll refreshControl={refreshControl}>
            <GroupLabel>
              {t(search.trim() ? 'dm.found' : countLabel, { n: shown.length })}
            </GroupLabel>
            <LazyRows>
              {shown.map((dashboard) => (
                <DashboardCard
                  key={dashboard.id}
                  dashboard={dashboard}
                  viewerIds={grants.byDashboard.get(dashboard.id)}
                  peopleState={
                    !managesGrants || grants.status === 'error' ? 'hidden' : grants.status
                  }
                  onOpen={openSettings}
                />
              ))}
            </LazyRows>
            {shown.length === 0 && <EmptyCaption>{t('dm.nothingFound')}</EmptyCaption>}
            <AddRow label={t('dash.newDashboard')} tileSize={30} onPress={startNewDashboard} />
          </PageScroll>
        </>
      )}
      <NewDashboardSheet
        visible={creating}
        onClose={() => setCreating(false)}
        onCreated={({ id }) => requestOpenDashboard(id)}
        onGoToAi={goToAi}
      />
    </>
  );
}

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16 },
  search: { marginTop: 12, marginHorizontal: 16 },
});
