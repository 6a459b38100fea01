import type { WidgetSurface } from '../../api/dashboards/period';

/** What somebody changed about the widgets of a dashboard. */
export type LiveWidgetChange =
  | { kind: 'reload' }
  /** Before a new order is saved, so that it shows at once. */
  | { kind: 'order'; orderedIds: readonly string[]; mutationId: string; periodType: string }
  /** The save has ended, well or not. */
  | { kind: 'order-settled'; mutationId: string; periodType: string }
  | {
      kind: 'variant-selected';
      widgetId: string;
      versionId: string;
      surface: WidgetSurface;
      bodyHtml: string;
    };

/** A widget just added elsewhere, for the feed to bring in the next time it shows that kind of period. */
export type LiveWidgetInsertion = { widgetId: string; periodType: string };

type Listener = (change: LiveWidgetChange) => void;

const listeners = new Map<string, Set<Listener>>();
const insertions = new Map<string, LiveWidgetInsertion>();

/** Tells of every change of the dashboard's widgets, until the returned function is called. */
export function subscribeLiveWidgetsChanged(dashboardId: string, listener: Listener): () => void {
  const others = listeners.get(dashboardId) ?? new Set();
  listeners.set(dashboardId, others.add(listener));
  return () => {
    others.delete(listener);
    if (others.size === 0 && listeners.get(dashboardId) === others) listeners.delete(dashboardId);
  };
}

/** For screens that changed a dashboard's widgets: whoever shows them takes it from there. */
export function notifyLiveWidgetsChanged(
  dashboardId: string,
  change: LiveWidgetChange = { kind: 'reload' },
): void {
  for (const listener of listeners.get(dashboardId) ?? []) listener(change);
}

export function queueLiveWidgetInsertion(dashboardId: string, insertion: LiveWidgetInsertion) {
  insertions.set(dashboardId, insertion);
}

/** Gives the insertion away: it is to be shown once. */
export function consumeLiveWidgetInsertion(dashboardId: string): LiveWidgetInsertion | null {
  const insertion = insertions.get(dashboardId) ?? null;
  insertions.delete(dashboardId);
  return insertion;
}
