/*
 * Puts the dashboard tab together. The current organisation leads to a dashboard, the dashboard to
 * a period, and these to the live widgets; the results go to the header, the feed, the sheets and
 * the detail view. The feed key ties the state together: when it changes, the feed is remounted,
 * the scroll-away state is reset and the screen counts as pending until the new feed reports its
 * reveal. Many of the hooks take what earlier ones returned, so their order follows that data.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDashboardsLoadState } from '@/dashboards/dashboards';
import { canManageDashboardContent } from '@/lib/roles';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { useTeamPreview } from '@/session/me';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { holdIdleMounts } from '@/ui/timing/idleMount';
import { UnderDetail } from '../detail/chrome/UnderDetail';
import { dashboardLoadTiming } from '../live/loadTiming';
import { rememberOpened } from '../live/prefetchFirstDashboard';
import { useLiveWidgets } from '../live/useLiveWidgets';
import { useNewDay } from '../periods/useNewDay';
import { usePeriod } from '../periods/usePeriod';
import { useHomePin } from './actions/useHomePin';
import { useWidgetDetail } from './actions/useWidgetDetail';
import { useWidgetMenu } from './actions/useWidgetMenu';
import { useWidgetOrdering } from './actions/useWidgetOrdering';
import { DashboardFeed } from './DashboardFeed';
import { useFeedEditor } from './editor/useFeedEditor';
import { EditorButton } from './EditorButton';
import type { DashboardFeatures, ShownDashboard } from './features';
import { FeedLibrary } from './FeedLibrary';
import { DashboardHeader } from './header/DashboardHeader';
import { HeaderActions } from './header/HeaderActions';
import {
  DashboardPicker,
  HomescreenPreview,
  PeriodSheets,
  TeamDashboardPicker,
  usePreloadedParts,
  WidgetDetailHost,
  WidgetMenuHost,
} from './lazyParts';
import { createScrollAway } from './scrollAway';
import { useDashboardRequests } from './shown/useDashboardRequests';
import { useDashboardVisits } from './shown/useDashboardVisits';
import { useInsertedWidget } from './shown/useInsertedWidget';
import { useShownDashboard } from './shown/useShownDashboard';

type Props = { features?: DashboardFeatures };

/**
 * One shared object, so that a screen without features passes the same reference on each render.
 * An object literal as the default value would be a new one every time.
 */
const NOTHING_ADDED: DashboardFeatures = {};

/** The reports tab: a dashboard of the current organisation with its live widgets. */
export default function DashboardScreen({ features = NOTHING_ADDED }: Props) {
  const isHomeOnTop = useScreenFocused();
  const org = useCurrentOrgObject();
  const mayManage = canManageDashboardContent(org?.role);
  const teamPreview = useTeamPreview();
  const choice = useShownDashboard(org?.id ?? null);
  const { dashboard, select } = choice;
  const dashboardsReady = useDashboardsLoadState().status === 'ready';
  const period = usePeriod(dashboard);
  const { selection } = period;
  const live = useLiveWidgets(org?.id, dashboard?.id, selection, { feed: true });
  // Set only when both the organisation and the dashboard are known, so the parts below need to
  // test just this one value.
  const shown: ShownDashboard | null =
    org && dashboard
      ? {
          orgId: org.id,
          dashboard,
          selection,
          query: { ...period.query, dashboard: dashboard.name, org: org.name },
        }
      : null;

  const [sheet, setSheet] = useState<'picker' | 'period' | null>(null);
  const closeSheet = () => setSheet(null);
  // Held in state for its identity alone: createScrollAway runs once, on the first render, and the
  // feed's scroll handler and the editor button share the one result.
  const [scrollAway] = useState(createScrollAway);
  // A string compares by value, so a new selection object with the same contents keeps the feed
  // mounted, while another dashboard or selection gives a new key. Without a dashboard the first
  // entry is null.
  const feedKey = JSON.stringify([dashboard?.id ?? null, selection]);
  // A remounted feed starts a new scroll, and what was recorded for the previous one no longer
  // applies. This also runs once on mount.
  useEffect(() => scrollAway.reset(), [scrollAway, feedKey]);
  /** The key of the feed that has been revealed. */
  const [revealedKey, setRevealedKey] = useState<string | null>(null);
  // Becomes true with the first reveal and stays so, because the key is replaced by later ones but
  // not set back to null.
  usePreloadedParts(revealedKey !== null);

  const ordering = useWidgetOrdering({
    orgId: org?.id,
    dashboardId: dashboard?.id,
    periodType: selection.period,
    widgets: live.widgets,
    mayManage,
  });

  const { openEditor } = features;
  // After loading, the screen stays pending until the feed on display has been revealed. If key A
  // was revealed and the key is now B, it is pending again until B reports. An error or an empty
  // list ends the wait at once, since neither leads to a reveal.
  const isPending =
    live.loading || (!live.error && live.widgets.length > 0 && revealedKey !== feedKey);
  const {
    jobs,
    inline,
    open: edit,
    parts: editorParts,
  } = useFeedEditor({
    features,
    orgId: org?.id ?? null,
    shown,
    period,
    widgets: live.widgets,
    loadFailed: live.error !== null,
    mayManage,
    reordering: ordering.active,
    isPending: isPending || !choice.settled,
    isHomeOnTop,
  });
  const editWidget = (focusWidgetId: string) => edit({ focusWidgetId });
  const homePin = useHomePin(shown, period);
  const menu = useWidgetMenu({
    shown,
    role: org?.role,
    widgets: live.widgets,
    features,
    homePin,
    onEdit: editWidget,
    onReorder: ordering.start,
  });
  useDashboardRequests({ ...choice, role: org?.role, openEditor: edit });
  useDashboardVisits(dashboard?.id, selection.period, isHomeOnTop);
  const inserted = useInsertedWidget(dashboard?.id, period, isHomeOnTop, live.refetch);
  // Editing needs the role, a shown dashboard and an openEditor feature. Here openEditor only
  // tells whether there is an editor; presses go through edit, which useFeedEditor returns.
  const mayEdit = mayManage && shown !== null && openEditor !== undefined;
  const detail = useWidgetDetail({ shown, feedKey, live, mayManage, mayEdit });
  // Comes after the detail hook because it needs to know whether the detail view is open.
  useNewDay(isHomeOnTop, detail.isOpen);

  // Shared by both pickers, of which teamPreview selects one. Choosing from the list closes the
  // sheet; onCreated and onSwitchDashboard call select alone and leave the sheet state as it is.
  const picker = {
    visible: sheet === 'picker',
    onClose: closeSheet,
    dashboards: choice.dashboards,
    dashboardsReady,
    selectedDashboardId: dashboard?.id,
    canManageContent: mayManage,
    renderChangeJob: jobs?.renderChip,
    onSelectDashboard(id: string) {
      select(id);
      closeSheet();
    },
  };

  return (
    <View style={styles.root}>
      <UnderDetail covered={detail.feedCovered}>
        <DashboardHeader
          dashboard={dashboard}
          orgName={org?.name ?? ''}
          period={period}
          editorRow={inline?.header}
          onPickDashboard={() => setSheet('picker')}
          onPickPeriod={() => setSheet('period')}
          ordering={ordering.active ? { dragging: ordering.dragging, onDone: ordering.end } : null}
          actions={
            mayManage &&
            shown && <HeaderActions key={shown.dashboard.id} shown={shown} features={features} />
          }
        />
        <DashboardFeed
          org={org}
          dashboard={dashboard}
          settled={choice.settled}
          live={live}
          feedKey={feedKey}
          ordering={ordering}
          appearingId={inserted.id}
          onAppeared={inserted.appeared}
          onScroll={(offset) => {
            // Both calls run for every offset that the list reports, so whatever is added here
            // must stay cheap.
            holdIdleMounts();
            scrollAway.follow(offset);
          }}
          onOpen={detail.onOpen}
          onChooseDesign={detail.onChooseDesign}
          detailStore={detail.store}
          onMenu={menu.open}
          jobs={jobs}
          editor={inline}
          onRevealed={() => {
            // Recorded before the check for a dashboard, because the pending state and the
            // preloading depend on this key. Only the timing and the remembered dashboard need the
            // ids from shown.
            setRevealedKey(feedKey);
            if (!shown) return;
            dashboardLoadTiming.shown(shown.dashboard.id);
            rememberOpened(shown.orgId, shown.dashboard);
          }}
          onBuild={openEditor && (() => edit({}))}
          onBuildFirst={features.createWithAi}
        />
        <EditorButton
          shown={mayEdit && !ordering.active && !isPending && !inline?.open}
          status={jobs?.indicator ?? (inline?.unread ? 'attention' : null)}
          scrollAway={scrollAway}
          onPress={() => edit({})}
        />
        {editorParts}
      </UnderDetail>
      <WidgetDetailHost
        wanted={detail.isOpen}
        onMissing={detail.store.close}
        store={detail.store}
        feedCovered={detail.feedCovered}
        onEditWidget={mayEdit ? editWidget : undefined}
        editor={inline?.detail}
      />
      {teamPreview ? (
        <TeamDashboardPicker {...picker} onCreated={({ id }) => select(id)} />
      ) : (
        <DashboardPicker {...picker} onSwitchDashboard={select} />
      )}
      {inline && shown && (
        <FeedLibrary
          editor={inline.library}
          shown={shown}
          dashboards={choice.dashboards}
          onAdded={inserted.show}
        />
      )}
      <PeriodSheets visible={sheet === 'period'} onClose={closeSheet} period={period} />
      <WidgetMenuHost
        wanted={menu.wanted}
        onMissing={menu.close}
        store={menu.store}
        items={menu.items}
        onClose={menu.close}
        onClosed={menu.onClosed}
      />
      <HomescreenPreview
        wanted={homePin.flow !== null}
        onMissing={homePin.close}
        widgetId={homePin.flow?.pin.widgetId ?? null}
        phase={homePin.flow?.phase ?? 'checking'}
        onClose={homePin.close}
        onRetry={homePin.retry}
      />
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
