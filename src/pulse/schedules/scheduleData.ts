import { combineLoadStatus, type LoadStatus } from '@/lib/state/loadState';
import { refreshOrgMembers, useOrgMembersLoadState } from '@/session/members';
import { refreshPoints, usePointsLoadState } from '@/session/points';
import { useReportScheduleLoadState } from './reportSchedules';

/** A schedule holds only the ids of its points and recipients, so it can't be shown without these. */
export async function refreshPointsAndMembers(): Promise<void> {
  await Promise.all([refreshPoints(), refreshOrgMembers()]);
}

export function useScheduleDataStatus(): LoadStatus {
  return combineLoadStatus(
    useReportScheduleLoadState().status,
    usePointsLoadState().status,
    useOrgMembersLoadState().status,
  );
}
