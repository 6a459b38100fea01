import { useEffect, useMemo } from 'react';
import type { WidgetSurface } from '@/api/dashboards/period';
import { widgetsQueryParams } from '@/api/dashboards/periodParams';
import { useStableCallback } from '@/lib/async/stableCallback';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useStoreValue } from '@/lib/state/store';
import { dashboardQueryToSelection, type DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { createChangeChatEngine, type CommentSource } from './changeChatEngine';
import { describeChat } from './changeChatState';

type Options = {
  orgId: string;
  dashboardId: string;
  /** The widget that new requests are about. */
  focusWidgetId?: string;
  initialPrompt?: string;
  query?: Pick<DashboardQuery, 'period' | 'token'>;
  /** A change that this chat saw under way has been applied. */
  onCreated?: () => void;
  previewSurface?: WidgetSurface;
  comments?: CommentSource;
  polling?: boolean;
};

export type ChangeChat = ReturnType<typeof useDashboardChangeChat>;

/** Runs a dashboard's change conversation while the caller is mounted. The actions keep their identity. */
export function useDashboardChangeChat(options: Options) {
  const { orgId, dashboardId, focusWidgetId, query, comments, onCreated } = options;
  const { initialPrompt, previewSurface = 'mobile', polling = true } = options;
  const selectedContext = query ? widgetsQueryParams(dashboardQueryToSelection(query)) : null;
  const isMounted = useMountGuard();
  const context = useStableCallback(() => ({
    period: selectedContext,
    previewSurface,
    comments,
    onCreated,
    isMounted,
  }));
  // The engine holds state, so its identity must not depend on the compiler.
  const engine = useMemo(
    () => createChangeChatEngine({ orgId, dashboardId }, context),
    [orgId, dashboardId, context],
  );

  useEffect(() => engine.actions.setFocusId(focusWidgetId), [engine, focusWidgetId]);
  useEffect(() => {
    if (initialPrompt && !engine.draft.get().text) engine.draft.setText(initialPrompt);
  }, [engine, initialPrompt]);
  useEffect(() => engine.draft.subscribe(engine.actions.forgetRefusal), [engine]);
  const period = query?.period;
  useEffect(() => (polling ? engine.poll() : undefined), [engine, polling, period]);

  const state = useStoreValue(engine.state);
  return { ...describeChat(state), ...engine.actions, draft: engine.draft, selectedContext };
}
