import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { sameJson } from '@/lib/state/store';

/** The widgets in the order of `orderedIds`; the rest follow in their old order. */
export function orderLiveWidgets(widgets: LiveWidget[], orderedIds: readonly string[]) {
  const named = orderedIds.flatMap((id) => widgets.find((widget) => widget.id === id) ?? []);
  const others = widgets.filter((widget) => !named.includes(widget));
  return [...named, ...others].map((widget, position) => ({ ...widget, position }));
}

/**
 * Structural sharing: unchanged widgets keep their identity, and with it their document and web view. Returns the
 * old list when nothing changed.
 */
export function keepUnchanged(old: LiveWidget[], fresh: LiveWidget[]): LiveWidget[] {
  const kept = fresh.map((widget) => {
    const known = old.find(({ id }) => id === widget.id);
    return known && sameJson(known, widget) ? known : widget;
  });
  const same = kept.length === old.length && kept.every((widget, place) => widget === old[place]);
  return same ? old : kept;
}
