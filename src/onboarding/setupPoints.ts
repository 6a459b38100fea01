import { points as service } from '@/api/organisation/points';
import { savePointAt } from '@/data/points/pointActions';
import type { PointForm } from '@/data/points/PointFields';
import { orgGuard } from '@/session/orgGuard';
import type { Point } from '@/session/points';
import { createdBy, nextAttempt } from './attempt';
import { getDraft, saveDraft, type Draft } from './draft';

/** The form is closed, or starts on a new point. */
export const NO_POINT = { point: null, pointId: null, pointAttempt: null } as const;

/** The form for a point that exists already. `submitPoint` recognises its city by the id. */
export function formOfPoint(point: Point): PointForm {
  const { name, city, cityId, cityRegion: region, currency } = point;
  const country_code = point.country ?? '';
  return {
    name,
    place:
      city && cityId ? { id: cityId, name: city, region, country_code, population: null } : null,
    currency,
  };
}

/** The point that the form stands for, also when the reply to its creation was lost. */
export function pointInForm<T extends Pick<Point, 'id' | 'name'>>(
  { pointId, pointAttempt }: Draft,
  points: T[],
): T | undefined {
  return points.find(({ id }) => id === pointId) ?? createdBy(pointAttempt, points);
}

/** Creates or updates the point in the form, and then goes on with `next`. */
export async function submitPoint(
  orgId: string,
  point: PointForm,
  next: Partial<Draft>,
): Promise<void> {
  const isSameOrg = orgGuard();
  const existing = await service.list(orgId);
  if (!isSameOrg()) return;
  const draft = getDraft();
  const own = pointInForm(draft, existing);
  const pointAttempt = own ? null : nextAttempt(draft.pointAttempt, existing, point.name);
  saveDraft({ point, pointId: own?.id ?? null, pointAttempt });
  const fields = { id: own?.id, name: point.name.trim(), currency: point.currency };
  const keepsCity = own && point.place?.id === own.city_id;
  if (keepsCity) await savePointAt({ ...fields, cityId: own.city_id, city: own.city }, null);
  else await savePointAt(fields, point.place);
  // After a switch the draft waits; its attempt finds the point on return.
  if (isSameOrg()) saveDraft({ ...NO_POINT, ...next });
}
