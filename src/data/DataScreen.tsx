/*
 * Shows an organisation's points as a list of health cards under a summary of their sources. The
 * outer component admits an organisation through the route check, and the inner one holds the
 * screen's state. Points come from the session and decide between the placeholder page and the
 * list. Health is worked out for those points and arrives on its own, so the list can already
 * stand while the summary is still a skeleton. Support staff get extra controls, such as one for
 * adding a point. The status sheet opens from the summary and hands a chosen point to the same
 * navigation the cards use.
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { openRoute } from '@/lib/navigation';
import { canSetUpOrganization } from '@/lib/roles';
import type { ScreenProps } from '@/lib/routes';
import { requestSetup } from '@/session/intents/onboardingIntents';
import { useIsSupportTeam } from '@/session/me';
import type { Org } from '@/session/orgs/org';
import { usePoints, usePointsLoadState } from '@/session/points';
import { Button } from '@/ui/controls/Button';
import { GroupFooter, GroupLabel } from '@/ui/lists/InsetGroup';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { PushPage, PAGE_INSET } from '@/ui/screen/PushPage';
import { useFollowUp } from '@/ui/sheet/followUp';
import { tap } from '@/ui/tokens/haptics';
import { useManagedOrg } from './access';
import { useRefreshOnFocus } from './connections/useConnections';
import { CARD_INSET } from './health/cardStyles';
import { applyFilter, filtersVisible, statusGroups, type ObjectFilter } from './health/health';
import { logoCapacity } from './health/logoGroups';
import { ObjectFilterChips } from './health/ObjectFilterChips';
import { OrgHealthSummary, OrgHealthSummarySkeleton } from './health/OrgHealthSummary';
import { PointHealthCard } from './health/PointHealthCard';
import { DataListSkeleton } from './health/skeletons';
import { SourceStatusSheet } from './health/SourceStatusSheet';
import { useOrgHealth } from './health/useOrgHealth';
import { AgentClientCard } from './kassas/AgentClientCard';
import { PointsLoadState, reloadPoints } from './layout/PointsLoadState';
import { PointSheet } from './points/PointSheet';

/** An organisation's points with the health of their sources. */
export default function DataScreen({ params, navigation }: ScreenProps<'org-data'>) {
  const org = useManagedOrg(params.orgId, navigation);
  // Without a usable organisation nothing is drawn. The key remounts the inner component when the
  // organisation changes, which drops the filter and any open sheet of the previous one.
  return org && <OrgData key={org.id} org={org} onBack={navigation.goBack} />;
}

function OrgData({ org: { id: orgId, name, role }, onBack }: { org: Org; onBack: () => void }) {
  const t = useT();
  const points = usePoints();
  const { status } = usePointsLoadState();
  const isSupport = useIsSupportTeam();
  const { cards, stats, loading, error, refresh, refreshIfStale } = useOrgHealth(orgId, points);
  const [filter, setFilter] = useState<ObjectFilter>('all');
  const [statusOpen, setStatusOpen] = useState(false);
  const [adding, setAdding] = useState(false);
  const afterStatus = useFollowUp();
  // The insets apply on the left and on the right, so both count twice. A rotated or resized
  // window gives a new width and so a new capacity for the cards.
  const capacity = logoCapacity(useWindowDimensions().width - 2 * (PAGE_INSET + CARD_INSET));
  // The empty dependency list asks for the points once per mount; the refresh on focus concerns
  // the health data.
  useEffect(() => reloadPoints(), []);
  useRefreshOnFocus(refreshIfStale);

  const ready = status === 'ready';
  // The chips need figures to judge by, so null `stats` means no filtering. The list then falls
  // back to 'all' while `filter` keeps its value; otherwise a filter chosen earlier could hide
  // cards with no chip on screen to undo it.
  const filtering = stats !== null && filtersVisible(stats);

  function openPoint(pointId: string) {
    tap();
    openRoute('org-point', { orgId, pointId });
  }

  function openStatus() {
    tap();
    setStatusOpen(true);
  }

  // Existing figures win over an error, so a failed refresh doesn't put the banner in their place
  // as long as `stats` is kept. Without figures, no error means they are still on their way.
  function summary() {
    if (stats) return <OrgHealthSummary stats={stats} onPress={openStatus} />;
    if (!error) return <OrgHealthSummarySkeleton />;
    return (
      <RetryBanner
        message={t('mng.data.healthFailed')}
        actionLabel={t('dash.retry')}
        onPress={refresh}
      />
    );
  }

  // Runs when the points aren't ready or there are none. The order matters: a load error comes
  // first, then any other unready state, and what remains is a ready, empty list. Otherwise a slow
  // load would read as an organisation without points.
  function withoutPoints() {
    if (status === 'error') return <PointsLoadState />;
    if (!ready) return <DataListSkeleton label={t('org.pointsLoading')} />;
    // Someone on the support team sees the text but no setup button, even if the role allows
    // setup, because the page header offers them a button to add a point. A role without setup
    // rights, outside support, gets no text under the title.
    const maySetUp = canSetUpOrganization(role);
    return (
      <EmptyState
        fill
        image={EMPTY_IMAGES.objects}
        title={t('empty.pointsTitle')}
        // Don't describe an action that isn't offered.
        sub={maySetUp || isSupport ? t('empty.pointsSub') : undefined}
        action={
          maySetUp && !isSupport
            ? { label: t('empty.continueSetup'), onPress: () => requestSetup(orgId) }
            : undefined
        }
      />
    );
  }

  // Spread into both variants of the page below, so their headers can't drift apart.
  const page = {
    title: t('org.groupData'),
    caption: name,
    masked: true,
    onBack,
    action: isSupport && ready && (
      <Button label={t('mng.pt.addRow')} onPress={() => setAdding(true)} />
    ),
  };

  // The sheets sit outside the choice of page, so they stay mounted when a first point turns the
  // placeholder into the list.
  return (
    <>
      {!ready || points.length === 0 ? (
        <PushPage {...page}>{withoutPoints()}</PushPage>
      ) : (
        <PushPage
          {...page}
          list={(settings) => (
            <Animated.FlatList
              {...settings}
              data={applyFilter(cards, filtering ? filter : 'all')}
              initialNumToRender={8}
              keyboardShouldPersistTaps="handled"
              renderItem={({ item }) => (
                <PointHealthCard
                  model={item}
                  capacity={capacity}
                  statusLoading={loading}
                  onOpen={openPoint}
                />
              )}
              ListHeaderComponent={
                <>
                  {isSupport && <AgentClientCard orgId={orgId} />}
                  {summary()}
                  {filtering && <ObjectFilterChips value={filter} onChange={setFilter} />}
                  <GroupLabel>{t('org.pointsSectionTitle')}</GroupLabel>
                </>
              }
              ListFooterComponent={<GroupFooter>{t('org.footerDataSources')}</GroupFooter>}
            />
          )}
        />
      )}
      <SourceStatusSheet
        visible={statusOpen}
        groups={statusGroups(cards)}
        onClose={() => setStatusOpen(false)}
        onDismissed={afterStatus.run}
        onOpenPoint={(pointId) => {
          // Queued before closing and run from `onDismissed`, so the point's screen opens once the
          // sheet has gone.
          afterStatus.later(() => openPoint(pointId));
          setStatusOpen(false);
        }}
      />
      {isSupport && <PointSheet visible={adding} onClose={() => setAdding(false)} />}
    </>
  );
}
