/*
 * Turns pending requests from the session into a selected dashboard and, where asked for and
 * permitted, an opened editor. Each of the four kinds has a handler, run by an effect when the
 * request or something it waits for changes. A handler that can't finish yet returns without
 * clearing its request, so a later run picks it up again. Three of them share take, which needs
 * one run to select the dashboard and another to finish.
 */
import { useEffect } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { canManageDashboardContent, type OrgRole } from '@/lib/roles';
import {
  clearPendingDashboard,
  clearPendingDashboardEditor,
  clearPendingWidgetAgent,
  clearPendingWidgetResult,
  usePendingDashboard,
  usePendingDashboardEditor,
  usePendingWidgetAgent,
  usePendingWidgetResult,
} from '@/session/intents/dashboardIntents';
import type { EditorOptions } from '../features';
import type { useShownDashboard } from './useShownDashboard';

type Inputs = Pick<
  ReturnType<typeof useShownDashboard>,
  'dashboards' | 'chosenId' | 'settled' | 'select'
> & {
  /** Undefined until loaded; no request is refused before that. */
  role: OrgRole | undefined;
  /**
   * Called only once the requested dashboard is the chosen one, and after the request has been
   * cleared.
   */
  openEditor: (options: EditorOptions) => void;
};

/**
 * Consumes intents from links, notifications and other tabs. One for an unknown dashboard stays pending until a
 * later list has it.
 */
export function useDashboardRequests(inputs: Inputs) {
  const { dashboards, chosenId, settled, select, role, openEditor } = inputs;

  const mayManage = canManageDashboardContent(role);

  const wanted = usePendingDashboard();
  const openDashboard = useStableCallback(() => {
    // The request may hold a name or an id. If several dashboards match, the first in the list
    // wins.
    const found = dashboards.find(({ id, name }) => name === wanted || id === wanted);
    if (wanted === null || !settled || !found) return;
    select(found.id);
    clearPendingDashboard();
  });
  useEffect(openDashboard, [wanted, dashboards, chosenId, settled, openDashboard]);

  /** Switches to the dashboard first; the intent is consumed once it is shown. */
  function take(dashboardId: string, clear: () => void, options: EditorOptions | null) {
    const found = dashboards.find(({ id }) => id === dashboardId);
    if (!found) return;
    // Selecting changes chosenId, which is a dependency of the effects that call take. They run
    // again, find the ids equal and go on to clear the request; clearing it here already would
    // lose the editor.
    if (found.id !== chosenId) return select(found.id);
    clear();
    if (options) openEditor(options);
  }

  const result = usePendingWidgetResult();
  const openResult = useStableCallback(() => {
    if (!result || !role) return;
    // Without the right to manage, the request is dropped and the shown dashboard stays, unlike a
    // request for the editor, which still switches to its dashboard.
    if (!mayManage) return clearPendingWidgetResult();
    const { dashboardId, widgetId } = result;
    take(dashboardId, clearPendingWidgetResult, widgetId ? { focusWidgetId: widgetId } : null);
  });
  useEffect(openResult, [result, role, dashboards, chosenId, openResult]);

  const agent = usePendingWidgetAgent();
  const resumeAgent = useStableCallback(() => {
    if (!agent || !role) return;
    if (!mayManage) return clearPendingWidgetAgent();
    const { dashboardId, operation, widgetId } = agent;
    // For operations other than an edit the editor still opens, but without a widget in focus.
    const focusWidgetId = operation === 'edit' ? widgetId : undefined;
    take(dashboardId, clearPendingWidgetAgent, { focusWidgetId });
  });
  useEffect(resumeAgent, [agent, role, dashboards, chosenId, resumeAgent]);

  const edited = usePendingDashboardEditor();
  const editDashboard = useStableCallback(() => {
    // Whoever may not edit it gets to see it.
    if (edited !== null && settled && role)
      take(edited, clearPendingDashboardEditor, mayManage ? {} : null);
  });
  useEffect(editDashboard, [edited, role, dashboards, chosenId, settled, editDashboard]);
}
