/*
 * Saves a point with the city of a picked place, and asks before removing one. Saving throws on
 * failure and leaves the feedback to the caller, while removal shows its own.
 */
import type { GeoPlace } from '@/api/organisation/geo';
import { t } from '@/i18n/translate';
import { orgGuard } from '@/session/orgGuard';
import {
  cityFromCandidate,
  removePoint,
  savePoint,
  type Point,
  type PointDraft,
} from '@/session/points';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';

/** Saves a point, in the city of `place` when one was picked. */
export async function savePointAt(draft: PointDraft, place: GeoPlace | null): Promise<void> {
  // Has to be taken before the await, so that it remembers the organisation the save began in.
  const isSameOrg = orgGuard();
  const city = place && (await cityFromCandidate(place));
  // `savePoint` acts on whichever organisation is current by now.
  if (!isSameOrg()) throw new Error('The organisation changed during the save');
  // A null `city` spreads to nothing, so the draft's own city fields stay; otherwise the new ones
  // replace them.
  await savePoint({ ...draft, ...city });
}

export function confirmRemovePoint(point: Point, onRemoved: () => void) {
  async function remove() {
    const { ok } = await saveWithFeedback(() => removePoint(point.id), {
      saved: t('mng.pt.removedToast'),
    });
    // After a failed removal the point's form stays open.
    if (ok) onRemoved();
  }
  confirmSheet({
    title: t('mng.pt.removeConfirm', { name: point.name }),
    actions: [{ label: t('mng.pt.remove'), destructive: true, onPress: () => void remove() }],
  });
}
