/*
 * Shows the chat that changes one widget, in a live or a demo variant depending on whether the API
 * is on. Each variant looks the widget up by id, among the loaded live widgets or in the demo
 * dashboard, and puts its chat into a shared frame with the header. The history button belongs to
 * the frame but the versions belong to the chat, so each variant holds a ref to its chat and opens
 * them through it.
 */
import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import type { ScreenProps } from '@/lib/routes';
import { apiEnabled } from '@/platform/network/service';
import { ClockIcon } from '@/ui/icons/icons';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { PushHeader } from '@/ui/screen/PushHeader';
import { colors } from '@/ui/tokens/colors';
import { iconCircleBtn } from '@/ui/tokens/shape';
import { useLiveWidgets } from '@/widgets/live/useLiveWidgets';
import { dashboardQueryToSelection, type DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { dashCaption } from './dashboardChat/dashCaption';
import { useEditedDashboard } from './dashboardChat/useEditedDashboard';
import { useEditedOrgId } from './dashboardChat/useEditedOrgId';
import { buildDashboardFor } from './demo/demoDashboard';
import { useOrderedWidgets } from './demo/localChanges';
import { AssistantChat } from './scriptedChat/AssistantChat';
import { TapButton } from './TapButton';
import { LiveAssistantChat } from './widgetChat/LiveAssistantChat';
import type { WidgetChatHandle } from './widgetChat/WidgetChatLayout';

/** Changes one widget in a conversation with the AI. */
export default function WidgetEditorScreen({ params, navigation }: ScreenProps<'widget-editor'>) {
  // Called before the choice of variant because a hook has to run on every render, even though the
  // demo editor does not use the result.
  const orgId = useEditedOrgId(navigation);
  const props = {
    query: params.query as DashboardQuery,
    widgetId: params.widgetId,
    onBack: navigation.goBack,
  };
  // The variants are separate components, so each can call its own hooks without breaking their
  // order.
  return apiEnabled ? <LiveEditor {...props} orgId={orgId} /> : <DemoEditor {...props} />;
}

type Props = { query: DashboardQuery; widgetId: string; onBack: () => void };

function LiveEditor({ orgId, query, widgetId, onBack }: Props & { orgId: string | null }) {
  // Empty until the chat is mounted, hence the optional call in onVersions.
  const chat = useRef<WidgetChatHandle>(null);
  // Undefined while no dashboard is found. useLiveWidgets is still called with it, since a hook
  // cannot be skipped.
  const dashboardId = useEditedDashboard(query.dashboard)?.id;
  const live = useLiveWidgets(orgId, dashboardId, dashboardQueryToSelection(query));
  const widget = live.widgets.find(({ id }) => id === widgetId);

  // A widget that was found comes before the error and loading states, so a failed or running
  // reload does not replace an open chat while the widget is still in the list. The key mounts a
  // new chat when the organisation, the dashboard or the widget changes, and the old
  // conversation's component state goes with it.
  if (widget && orgId && dashboardId) {
    return (
      <Frame
        title={widget.title}
        query={query}
        onBack={onBack}
        onVersions={() => chat.current?.openVersions()}
      >
        <LiveAssistantChat
          key={`${orgId}/${dashboardId}/${widgetId}`}
          ref={chat}
          target={{ kind: 'widget', widgetId, title: widget.title }}
          orgId={orgId}
          dashboardId={dashboardId}
          query={query}
        />
      </Frame>
    );
  }
  // Without a widget there is no title to show and no chat whose versions could be opened, so the
  // title is empty and onVersions is left out. The error is tested before loading, so the message
  // with its retry wins if both are set.
  if (live.error) {
    return (
      <Frame title="" query={query} onBack={onBack}>
        <FailedBlock fill text={live.error} onRetry={() => void live.refetch()} />
      </Frame>
    );
  }
  // The skeleton sits in the same frame as the chat, so the way back stays available during the
  // load.
  return live.loading ? (
    <Frame title="" query={query} onBack={onBack}>
      <View style={styles.loading}>
        <Skeleton width="100%" height={220} />
      </View>
    </Frame>
  ) : null;
}

/**
 * The demo dashboard is built from the query during the render, so this variant has no loading or
 * error state.
 */
function DemoEditor({ query, widgetId, onBack }: Props) {
  const chat = useRef<WidgetChatHandle>(null);
  const widget = useOrderedWidgets(buildDashboardFor(query), query).find(
    ({ id }) => id === widgetId,
  );
  if (!widget) return null;
  return (
    <Frame
      title={widget.title}
      query={query}
      onBack={onBack}
      onVersions={() => chat.current?.openVersions()}
    >
      <AssistantChat
        key={widgetId}
        ref={chat}
        target={{ kind: 'widget', widget }}
        dashboard={query.dashboard}
      />
    </Frame>
  );
}

/**
 * Leaving out onVersions removes the history button from the header. The widget id is omitted
 * because the frame needs only a title and the query, from which it makes the caption.
 */
type FrameProps = Omit<Props, 'widgetId'> & {
  title: string;
  onVersions?: () => void;
  children: ReactNode;
};

function Frame({ title, query, onBack, onVersions, children }: FrameProps) {
  const t = useT();
  const caption = useLocalized(dashCaption);
  return (
    <View style={styles.screen}>
      <PushHeader
        masked
        title={title}
        caption={caption(query)}
        onBack={onBack}
        right={
          onVersions && (
            <TapButton label={t('editor.historyTitle')} style={iconCircleBtn} onPress={onVersions}>
              <ClockIcon size={20} color={colors.textSecondary} />
            </TapButton>
          )
        }
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  loading: { padding: 16 },
});
