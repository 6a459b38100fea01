import { useEffect, useEffectEvent, useState } from 'react';
import { widgetVersions, type VariantList } from '@/api/dashboards/widgetVersions';
import { createLatestRequest } from '@/lib/async/latestRequest';

type Held = { key: string | null; data: VariantList | null; error: boolean };

/**
 * A widget's variants. They reload when enabled and when `nonce` changes; `reload` and being disabled both
 * keep the last list.
 */
export function useWidgetVariants(
  orgId: string,
  dashboardId: string,
  widgetId: string | null | undefined,
  enabled: boolean,
  nonce = 0,
) {
  const key = enabled && widgetId ? JSON.stringify([orgId, dashboardId, widgetId, nonce]) : null;
  const [requests] = useState(createLatestRequest);
  const [held, setHeld] = useState<Held>({ key, data: null, error: false });
  if (held.key !== key) setHeld(key ? { key, data: null, error: false } : { ...held, key });

  function load() {
    const isLatest = requests.begin();
    if (!widgetId) return;
    widgetVersions.variants(orgId, dashboardId, widgetId).then(
      (data) => isLatest() && setHeld((old) => ({ ...old, data })),
      () => isLatest() && setHeld((old) => ({ ...old, error: true })),
    );
  }

  const start = useEffectEvent(load);
  useEffect(() => {
    if (key !== null) start();
    return requests.drop;
  }, [key, requests]);

  function reload() {
    setHeld((old) => ({ ...old, error: false }));
    load();
  }

  return { data: held.data, error: held.error, reload };
}

export type WidgetVariants = ReturnType<typeof useWidgetVariants>;

/** The list, if it has anything to choose from and the last load didn't fail. */
export function openChoice({ data, error }: WidgetVariants): VariantList | null {
  return !error && data?.available && data.variants.length > 0 ? data : null;
}
