import type { LiveWidget } from '@/api/dashboards/liveWidgets';

/** The widgets in the order of `orderedIds`; the rest follow in their old order. */
export function orderLiveWidgets(widgets: LiveWidget[], orderedIds: readonly string[]) {
  const named = orderedIds.flatMap((id) => widgets.find((widget) => widget.id === id) ?? []);
  const others = widgets.filter((widget) => !named.includes(widget));
  return [...named, ...others].map((widget, position) => ({ ...widget, position }));
}
