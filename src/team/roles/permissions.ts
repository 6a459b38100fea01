import { seesAllDashboards } from '@/dashboards/dashboard';
import {
  canInviteMembers,
  canManageGrants,
  canManageTeam,
  ORG_ROLES,
  type OrgRole,
} from '@/lib/roles';
import type { OrgMember } from '@/session/members';

/** The order in which roles are listed: from the least to the most rights. */
export const ORG_ROLE_ORDER: readonly OrgRole[] = ORG_ROLES;

/** The roles that an invitation link may give: a supervisor invites only those below them. */
export function invitableRoles(role: OrgRole | undefined): readonly OrgRole[] {
  if (!canInviteMembers(role)) return [];
  return ORG_ROLE_ORDER.filter((offered) => canManageTeam(role) || !canInviteMembers(offered));
}

export function canOpenMember(
  viewer: OrgRole,
  member: Pick<OrgMember, 'role' | 'is_you'>,
): boolean {
  if (canManageTeam(viewer)) return true;
  return canManageGrants(viewer) && !member.is_you && !seesAllDashboards(member.role);
}
