import { useLoad } from '@/lib/async/useLoad';
import { changeOutcome } from '../../labels/changeOutcome';
import { loadAssignment, useAssignment } from '../../stores/assignments';

/** The assignment that an answer's card shows, null until its record is there and knows of the card's change. */
export function useCardAssignment(orgId: string, id: string, changeId: string | null) {
  const stored = useAssignment(id);
  const load = useLoad(`${orgId}:${id}`, () => loadAssignment(orgId, id));
  // A record from before the answer doesn't have its change, which would then be called replaced.
  const isOutdated =
    stored !== null &&
    changeId !== null &&
    load.status !== 'ready' &&
    stored.status !== 'deleted' &&
    changeOutcome(stored, changeId).outcome === 'replaced';
  return { assignment: isOutdated ? null : stored, load };
}
