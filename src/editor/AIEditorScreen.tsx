/*
 * Renders the chat in which a dashboard is changed, with a header, a history sheet and a widget
 * catalog around it. The route's query and dashboard id are resolved to a dashboard, which joins
 * the organisation in `live`, and that value decides what is shown: the live chat when it is set,
 * a notice when the API is on but an id is missing, and the scripted chat when the API is off. The
 * header button and the chat open the same history sheet through one piece of state. Published
 * changes are announced to the live widgets, and the dashboards are refreshed.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { track } from '@/analytics/analytics';
import { refreshDashboards } from '@/dashboards/dashboards';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import type { ScreenProps } from '@/lib/routes';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgId } from '@/session/currentOrg';
import { showToast } from '@/ui/feedback/toast';
import { ClockIcon, TemplatesIcon } from '@/ui/icons/icons';
import { PushHeader } from '@/ui/screen/PushHeader';
import { colors } from '@/ui/tokens/colors';
import { disc, iconCircleBtn } from '@/ui/tokens/shape';
import { notifyLiveWidgetsChanged } from '@/widgets/live/changes';
import { useLiveWidgets } from '@/widgets/live/useLiveWidgets';
import { dashboardQueryToSelection, type DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { CatalogSheet } from './catalog/CatalogSheet';
import { dashCaption } from './dashboardChat/dashCaption';
import { LiveBulkCreateChat } from './dashboardChat/LiveBulkCreateChat';
import { MissingDashboard } from './dashboardChat/MissingDashboard';
import { useEditedDashboard } from './dashboardChat/useEditedDashboard';
import { useEditedOrgId } from './dashboardChat/useEditedOrgId';
import { DEFAULT_QUERY } from './demo/defaultQuery';
import { TOP_DISHES_ID } from './demo/demoDashboard';
import { orderKey, restoreWidget } from './demo/localChanges';
import DashboardHistorySheet from './revisions/DashboardHistorySheet';
import { AssistantChat } from './scriptedChat/AssistantChat';
import { TapButton } from './TapButton';

/** Changes a dashboard in a conversation with the AI, and adds widgets from the organisation's library. */
export default function AIEditorScreen({ params = {}, navigation }: ScreenProps<'ai-editor'>) {
  const t = useT();
  const caption = useLocalized(dashCaption);
  // A route without a query gets the default one, with its period set to a day.
  const asked = (params.query as DashboardQuery | undefined) ?? {
    ...DEFAULT_QUERY,
    period: 'day' as const,
  };
  const orgId = useEditedOrgId(navigation);
  const dashboard = useEditedDashboard(asked.dashboard, params.dashboardId);
  // The name of the resolved dashboard wins over the one in the route. The route's name is used
  // only while no dashboard is found.
  const query = { ...asked, dashboard: dashboard?.name ?? asked.dashboard };
  // Null unless the API is on and both ids are known. The code below tests this one value instead
  // of checking the ids again.
  const live = apiEnabled && orgId && dashboard ? { orgId, dashboardId: dashboard.id } : null;
  // The chat's focus tag shows the titles that this loads.
  useLiveWidgets(live?.orgId, live?.dashboardId, dashboardQueryToSelection(query));

  const [libraryShown, setLibraryShown] = useState(false);
  // Null means that the sheet is closed. The header button opens it with a null revisionId, the
  // chat with the revision whose changes are to be viewed.
  const [history, setHistory] = useState<{ revisionId: string | null } | null>(null);

  const { dashboardId, focusWidgetId } = params;
  // Depends on the two ids and not on params, whose default {} is a new object on every render and
  // would report the same opening again.
  useEffect(() => {
    track('editor_opened', { dashboard_id: dashboardId, widget_id: focusWidgetId });
  }, [dashboardId, focusWidgetId]);

  function reloadWidgets() {
    if (live) notifyLiveWidgetsChanged(live.dashboardId);
  }

  // orgId belongs to the render that made this callback, while getCurrentOrgId reads the
  // organisation at the moment of the call, so comparing them reveals a switch in between.
  function onPublished() {
    // A request in flight still reports back after its screen and its organisation were left.
    if (getCurrentOrgId() !== orgId) return;
    reloadWidgets();
    // The first job gives a new dashboard its name.
    refreshDashboards().catch(() => {});
    // Shown without waiting for the refresh above, whose failure is ignored because the change
    // itself is already applied.
    showToast(t('editor.changeApplied'), 'edge');
  }

  // The live chat's key joins organisation, dashboard and period, so a change in one of them
  // mounts a new chat and drops the component state of the old one. The history sheet stays
  // mounted while it is closed and follows `history` for its visibility. Adding a widget from the
  // catalog leaves the screen, while closing the catalog only hides it.
  return (
    <View style={styles.screen}>
      <PushHeader
        masked
        title={t('editor.pageTitle')}
        caption={caption(query)}
        onBack={navigation.goBack}
        right={
          <View style={styles.actions}>
            {live && (
              <TapButton
                label={t('editor.historyTitle')}
                style={styles.action}
                onPress={() => setHistory({ revisionId: null })}
              >
                <ClockIcon size={20} color={colors.textSecondary} />
              </TapButton>
            )}
            <TapButton
              label={t('editor.openTemplates')}
              style={styles.action}
              onPress={() => setLibraryShown(true)}
            >
              <TemplatesIcon size={20} color={colors.textSecondary} />
            </TapButton>
          </View>
        }
      />
      {live ? (
        <LiveBulkCreateChat
          key={`${live.orgId}/${live.dashboardId}/${query.period}`}
          {...live}
          query={query}
          focusWidgetId={focusWidgetId}
          initialPrompt={params.initialPrompt}
          onCreated={onPublished}
          onViewChanges={(revisionId) => setHistory({ revisionId })}
        />
      ) : apiEnabled ? (
        <MissingDashboard />
      ) : (
        <AssistantChat
          target={{ kind: 'create' }}
          dashboard={query.dashboard}
          onAdded={() => restoreWidget(orderKey(query), TOP_DISHES_ID)}
        />
      )}
      {live && (
        <DashboardHistorySheet
          {...live}
          query={query}
          visible={history !== null}
          initialRevisionId={history?.revisionId ?? null}
          onChanged={reloadWidgets}
          onClose={() => setHistory(null)}
        />
      )}
      <CatalogSheet
        visible={libraryShown}
        place={live}
        query={query}
        onClose={() => setLibraryShown(false)}
        onAdded={navigation.goBack}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  actions: { flexDirection: 'row', gap: 8 },
  action: { ...iconCircleBtn, ...disc(42) },
});
