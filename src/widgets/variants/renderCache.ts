import type { PeriodParams, WidgetSurface } from '@/api/dashboards/period';
import { createSessionMap } from '@/lib/state/sessionReset';

const MAX_RENDERS = 12;

/** A variant's body, and the period whose figures it shows. */
export type RenderedVariant = { bodyHtml: string; period: PeriodParams };

/** Lets the feed show a chosen design at once. Ordered by the time of the last write. */
const renders = createSessionMap<string, RenderedVariant>();

export function rememberVariantRender(
  widgetId: string,
  versionId: string,
  surface: WidgetSurface,
  render: RenderedVariant,
) {
  const key = `${widgetId}:${versionId}:${surface}`;
  renders.delete(key);
  renders.set(key, render);
  const [oldest = ''] = renders.keys();
  if (renders.size > MAX_RENDERS) renders.delete(oldest);
}

export function variantRender(widgetId: string, versionId: string, surface: WidgetSurface) {
  return renders.get(`${widgetId}:${versionId}:${surface}`) ?? null;
}

export function forgetVariantRenders(widgetId: string) {
  for (const key of renders.keys()) {
    if (key.startsWith(`${widgetId}:`)) renders.delete(key);
  }
}
