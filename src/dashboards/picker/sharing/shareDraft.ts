import type { DashboardPlace } from '@/api/dashboards/dashboards';
import type { OrgMember } from '@/session/members';
import { seesAllDashboards } from '../../dashboard';

/** Who is to see a shared dashboard, and which folder it goes to. */
export type ShareDraft = {
  picked: string[];
  folderId: string | null;
  /** A folder to create with the dashboard; it counts in place of `folderId` while `useNew` is set. */
  newName: string | null;
  useNew: boolean;
};

export const EMPTY_SHARE: ShareDraft = { picked: [], folderId: null, newName: null, useNew: false };

/** Those who see every shared dashboard, and those who can be ticked. The user is in neither list. */
export function teamOf(members: readonly OrgMember[]) {
  const colleagues = members.filter(({ is_you }) => !is_you);
  return {
    always: colleagues.filter(({ role }) => seesAllDashboards(role)),
    others: colleagues.filter(
      ({ role, is_support_team }) => !seesAllDashboards(role) && !is_support_team,
    ),
  };
}

export function viewersCount(members: readonly OrgMember[], picked: readonly string[]): number {
  const { always, others } = teamOf(members);
  return always.length + others.filter(({ user_id }) => picked.includes(user_id)).length;
}

export function placeOf({ folderId, newName, useNew }: ShareDraft): DashboardPlace {
  if (useNew && newName) return { folder_name: newName };
  return folderId ? { folder_id: folderId } : {};
}
