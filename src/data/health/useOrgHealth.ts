/*
 * Joins an organisation's points with their sources, live or demo depending on apiEnabled, and
 * returns card models, totals and the remaining load state.
 */
import { apiEnabled } from '@/platform/network/service';
import type { Point } from '@/session/points';
import { useCatalog } from '../catalogue/useCatalog';
import { useSources } from '../connections/demoSources';
import { demoSourceItems, liveSourceItems, type SourceItem } from '../connections/sourceItem';
import { useOrgConnections } from '../connections/useConnections';
import { summarize, toHealthSource, type PointHealthModel } from './health';

/** A card for each point, and their summary once the bindings have arrived. */
export function useOrgHealth(orgId: string, points: Point[]) {
  const { all } = useCatalog(null, orgId);
  const demoSources = useSources();
  const { data, ...load } = useOrgConnections(orgId);

  function itemsOf(pointId: string): SourceItem[] | undefined {
    // Demo sources are at hand at once, so this path never yields undefined and its cards don't
    // wait.
    if (!apiEnabled)
      return demoSourceItems(demoSources.filter(({ pointIds }) => pointIds.includes(pointId)));
    // A point missing from arrived data gets an empty list, meaning no sources; undefined, later
    // null, means the data is not here yet.
    return data ? liveSourceItems(data.get(pointId) ?? [], all, pointId) : undefined;
  }

  const cards = points.map(({ id, name, city, currency }): PointHealthModel => ({
    id,
    name,
    city,
    currency,
    sources: itemsOf(id)?.map(toHealthSource) ?? null,
  }));
  const stats = data || !apiEnabled ? summarize(cards.map(({ sources }) => sources ?? [])) : null;
  return { ...load, cards, stats };
}
