import { combineLoadStatus, type LoadStatus } from '@/lib/state/loadState';
import { refreshOrgMembers, useOrgMembersLoadState } from '@/session/members';
import { refreshPoints, usePointsLoadState } from '@/session/points';
import { useReportScheduleLoadState } from './reportSchedules';

/** A schedule holds only the ids of its points and recipients: these have their names. */
export async function refreshPointsAndMembers(): Promise<void> {
  await Promise.all([refreshPoints(), refreshOrgMembers()]);
}

/** Waits for the names on the cards, but not for ever: `hasTriedNames` is true once they have come or failed. */
export function useScheduleDataStatus(hasTriedNames: boolean): LoadStatus {
  const names = combineLoadStatus(usePointsLoadState().status, useOrgMembersLoadState().status);
  return combineLoadStatus(
    useReportScheduleLoadState().status,
    hasTriedNames || names === 'ready' ? 'ready' : 'loading',
  );
}
