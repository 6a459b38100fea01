import type { PeriodParams, WidgetSurface } from '@/api/dashboards/period';
import { createSessionMap } from '@/lib/state/sessionReset';

/** A local change to a dashboard's widgets. */
export type LiveWidgetChange =
  | { kind: 'reload' }
  /** An optimistic reorder, before it is saved. */
  | { kind: 'order'; orderedIds: readonly string[]; mutationId: string; periodType: string }
  /** The save has settled; `savedIds` is null when it failed. */
  | {
      kind: 'order-settled';
      savedIds: readonly string[] | null;
      mutationId: string;
      periodType: string;
    }
  | {
      kind: 'variant-selected';
      widgetId: string;
      versionId: string;
      surface: WidgetSurface;
      bodyHtml: string;
      /** The period that the body was rendered for; a feed of another period only reloads. */
      period: PeriodParams;
    };

/** A widget just added elsewhere, to animate in the next time the feed shows that period type. */
export type LiveWidgetInsertion = { widgetId: string; periodType: string };

type Listener = (change: LiveWidgetChange) => void;

const listeners = new Map<string, Set<Listener>>();
const insertions = createSessionMap<string, LiveWidgetInsertion>();

/** Subscribes to changes of the dashboard's widgets; returns the unsubscribe function. */
export function subscribeLiveWidgetsChanged(dashboardId: string, listener: Listener): () => void {
  const others = listeners.get(dashboardId) ?? new Set();
  listeners.set(dashboardId, others.add(listener));
  return () => {
    others.delete(listener);
    if (others.size === 0 && listeners.get(dashboardId) === others) listeners.delete(dashboardId);
  };
}

/** Call after changing a dashboard's widgets, so that the feeds showing them update. */
export function notifyLiveWidgetsChanged(
  dashboardId: string,
  change: LiveWidgetChange = { kind: 'reload' },
): void {
  for (const listener of listeners.get(dashboardId) ?? []) listener(change);
}

export function queueLiveWidgetInsertion(dashboardId: string, insertion: LiveWidgetInsertion) {
  insertions.set(dashboardId, insertion);
}

/** Returns the pending insertion and clears it. */
export function consumeLiveWidgetInsertion(dashboardId: string): LiveWidgetInsertion | null {
  const insertion = insertions.get(dashboardId) ?? null;
  insertions.delete(dashboardId);
  return insertion;
}
