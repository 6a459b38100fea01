/*
 * Keeps the current organisation's points and saves, removes and reloads them. A change goes
 * through `mutateAndRefresh`: the service is asked first, the list is adjusted once it has
 * accepted, and a refresh then fetches the service's own list. If the service refuses, the list
 * stays as it was and the caller gets the rejection. In the offline demo only the local adjustment
 * runs, with a null reply.
 */
import { cities } from '@/api/organisation/cities';
import { points as service, type PointFields, type PointRecord } from '@/api/organisation/points';
import { apiEnabled } from '@/platform/network/service';
import { DEMO_POINTS } from './demo/organisations';
import { createOrgScopedStore } from './orgs/orgScopedStore';
import type { Point } from './orgs/point';

export type { Point };

/** A point as it is typed in; without an id it is a new one. */
export type PointDraft = {
  id?: string;
  name: string;
  cityId?: string | null;
  city?: string | null;
  currency: string;
};

const points = createOrgScopedStore<Point[]>({
  load: async (orgId) => (await service.list(orgId)).map(pointFromRecord),
  empty: [],
  demo: DEMO_POINTS,
});

export const usePoints = points.useValue;
export const getPoints = points.get;
export const usePointsLoadState = points.useLoadState;
export const getPointsLoadState = points.getLoadState;
export const refreshPoints = points.refresh;

export async function savePoint(draft: PointDraft): Promise<void> {
  // An omitted `cityId` is sent as null, which clears the city of an existing point.
  const { id, name, cityId = null, currency } = draft;
  const body = { name, city_id: cityId, currency };
  await points.mutateAndRefresh(
    async (orgId) => {
      if (!id) return service.create(orgId, body, points.get());
      // Read as the change is sent, this is what the typed fields are compared with. If the point
      // is not in the list, the typed body is used whole.
      const shown = points.get().find((point) => point.id === id);
      await service.update(orgId, id, (newest) =>
        shown && newest ? mergeFields(body, shown, newest) : body,
      );
      // Null leads to the draft branch below, the one the offline demo takes too.
      return null;
    },
    (items, created) => {
      // A refresh may have brought it already.
      if (created)
        return [...items.filter((point) => point.id !== created.id), pointFromRecord(created)];
      const saved = pointFromDraft(
        draft,
        items.find((point) => point.id === id),
      );
      return id ? items.map((point) => (point.id === id ? saved : point)) : [...items, saved];
    },
  );
}

export async function removePoint(id: string): Promise<void> {
  await points.mutateAndRefresh(
    (orgId) => service.remove(orgId, id),
    (items) => items.filter((point) => point.id !== id),
  );
}

/** Creates a city from a place search result. */
export async function cityFromCandidate(place: { id: string; name: string }) {
  // The offline demo creates nothing and uses the place's own id as the city's.
  const { id, name } = apiEnabled ? await cities.createFromCandidate(place.id) : place;
  return { cityId: id, city: name };
}

/** What was typed. A field that is as it was shown may have been changed by a colleague meanwhile. */
function mergeFields(typed: PointFields, shown: Point, newest: PointFields): PointFields {
  // With 'A' shown, typing 'C' saves 'C', while an untouched 'A' gives way to a newer 'B'.
  return {
    name: typed.name === shown.name ? newest.name : typed.name,
    city_id: typed.city_id === (shown.cityId || null) ? newest.city_id || null : typed.city_id,
    currency: typed.currency === shown.currency ? newest.currency : typed.currency,
  };
}

function pointFromRecord(record: PointRecord): Point {
  return {
    id: record.id,
    name: record.name,
    city: record.city,
    cityId: record.city_id,
    currency: record.currency ?? 'KZT',
    cityRegion: record.city_region ?? null,
    country: record.country ?? null,
  };
}

function pointFromDraft({ id, name, city, cityId, currency }: PointDraft, old?: Point): Point {
  // A new point takes its id from the clock. The region is kept only while the city id is
  // unchanged, as it belongs to the old city.
  return {
    id: id ?? `p-${Date.now()}`,
    name,
    city: city ?? null,
    cityId: cityId ?? null,
    currency,
    cityRegion: old?.cityId === cityId ? (old?.cityRegion ?? null) : null,
    country: old?.country ?? null,
  };
}
