import { liveWidgets } from '@/api/dashboards/liveWidgets';
import { errorCodeOf } from '@/lib/errorCode';

// Survives logout: components unsubscribe when they unmount.
const listeners = new Set<(widgetId: string) => void>();

export function onWidgetRemoved(listener: (widgetId: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Takes a widget off its dashboard and tells the listeners. One that is already gone counts as removed. */
export async function removeWidget(orgId: string, dashboardId: string, widgetId: string) {
  try {
    await liveWidgets.remove(orgId, dashboardId, widgetId);
  } catch (error) {
    if (errorCodeOf(error) !== 'WIDGET_NOT_FOUND') throw error;
  }
  for (const listener of listeners) listener(widgetId);
}
