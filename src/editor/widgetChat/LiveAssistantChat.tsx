/*
 * Connects one chat engine to the screen. The engine is created once and holds the conversation in
 * its store; the component reads that state, passes messages, surface changes and rollbacks to the
 * engine, and tells it through effects when the period, title or surface changes. The layout shows
 * the preview or the intro on top, then earlier versions as turns, then either suggestions or the
 * current turn.
 */
import { useEffect, useImperativeHandle, useState, type Ref } from 'react';
import { periodKey, type WidgetSurface } from '@/api/dashboards/period';
import { widgetsQueryParams } from '@/api/dashboards/periodParams';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useStoreValue } from '@/lib/state/store';
import { dashboardQueryToSelection, type DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { createWidgetChatEngine } from '../widgetJob/widgetChatEngine';
import { initialChatState, type WidgetChatTarget } from '../widgetJob/widgetChatState';
import { CreateIntro, Suggestions } from './chatCards';
import { CurrentTurn } from './CurrentTurn';
import { DataTables } from './DataTables';
import { LivePreviewCard } from './LivePreviewCard';
import { VersionTurn } from './turns';
import { VersionsSheet } from './VersionsSheet';
import { WidgetChatLayout, type WidgetChatHandle } from './WidgetChatLayout';

type Props = {
  /** Read once, like the ids: key the chat by them. */
  target: WidgetChatTarget;
  orgId: string;
  dashboardId: string;
  query: DashboardQuery;
  inSheet?: boolean;
  previewSurface?: WidgetSurface;
  onCreated?: () => void;
  ref?: Ref<WidgetChatHandle>;
};

/** The conversation with the widget agent, under the widget's live preview. */
export function LiveAssistantChat({
  target,
  orgId,
  dashboardId,
  query,
  inSheet,
  previewSurface = 'mobile',
  onCreated,
  ref,
}: Props) {
  const period = widgetsQueryParams(dashboardQueryToSelection(query));
  // The engine outlives renders, so it gets a function to ask for the period and onCreated instead
  // of their values from the first render.
  const context = useStableCallback(() => ({ period, onCreated }));
  // previewSurface only seeds the state here; later changes arrive through the setSurface effect.
  const [engine] = useState(() =>
    createWidgetChatEngine(
      { orgId, dashboardId },
      initialChatState(target, previewSurface),
      context,
    ),
  );
  const state = useStoreValue(engine.state);
  const { phase, widgetId, versions } = state;
  const isNew = target.kind === 'create';

  // A string, so an equal period rebuilt in a render doesn't trigger another reload. A new chat
  // leaves the title out.
  const shownKey = `${periodKey(period)}/${isNew ? '' : target.title}`;
  // void drops the promise, since an effect may only return a cleanup function. On mount the
  // effects run in the order written: reload, surface, open.
  useEffect(() => void engine.reload(), [engine, shownKey]);
  useEffect(() => engine.setSurface(previewSurface), [engine, previewSurface]);
  // The arrow hands open's result to React, so it must be nothing or a cleanup function.
  useEffect(() => engine.open(), [engine]);

  const [versionsShown, setVersionsShown] = useState(false);
  function openVersions() {
    // Not awaited: the sheet opens at once with the versions already known.
    void engine.reloadVersions();
    setVersionsShown(true);
  }
  useImperativeHandle(ref, () => ({ openVersions }));

  const send = (text: string) => void engine.send(text);
  // Versions without a request have no message to show, and this chat's own version is left to
  // CurrentTurn. filter and toReversed make new arrays, so the list in the store keeps its order
  // for the sheet.
  const turns = versions
    .filter(({ id, request_text }) => request_text && id !== state.ownVersionId)
    .toReversed();

  // While thinking, the preview card replaces the intro even though a new widget has no widgetId
  // yet.
  return (
    <>
      <WidgetChatLayout
        isNew={isNew}
        phase={phase}
        request={state.request}
        inSheet={inSheet}
        onSend={send}
      >
        {widgetId || phase === 'thinking' ? (
          <LivePreviewCard
            state={state}
            dashboard={query.dashboard}
            onSurface={engine.setSurface}
            onVersions={openVersions}
          />
        ) : (
          <CreateIntro>
            <DataTables orgId={orgId} />
          </CreateIntro>
        )}
        {turns.map((version) => (
          <VersionTurn key={version.id} version={version} />
        ))}
        {phase === 'idle' ? (
          <Suggestions
            isNew={isNew}
            edits={versions.find(({ is_current }) => is_current)?.edit_suggestions ?? []}
            onPick={send}
          />
        ) : (
          <CurrentTurn state={state} engine={engine} isNew={isNew} dashboard={query.dashboard} />
        )}
      </WidgetChatLayout>
      <VersionsSheet
        visible={versionsShown}
        versions={versions}
        onRollback={(version) => engine.rollback(version, inSheet ? 'bar' : 'edge')}
        onClose={() => setVersionsShown(false)}
      />
    </>
  );
}
