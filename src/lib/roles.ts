/** What a member may do in an organisation, from the least to the most rights. */
export const ORG_ROLES = ['reader', 'user', 'regular', 'master_user', 'admin'] as const;
export type OrgRole = (typeof ORG_ROLES)[number];

/** Nullish while the organisation is unknown; that grants nothing. */
type MaybeRole = OrgRole | null | undefined;

function granted(...roles: OrgRole[]) {
  return (role: MaybeRole): boolean => role != null && roles.includes(role);
}

export const canManageTeam = granted('admin');
export const canRenameOrganization = granted('admin');
export const canSetUpOrganization = granted('admin');
export const canBindKassas = granted('admin');
/** Points, objects, data sources, report schedules. */
export const canManageOperationalData = granted('admin', 'master_user');
export const canManageGrants = granted('admin', 'master_user');
export const canInviteMembers = granted('admin', 'master_user');
/** Creating and editing dashboards and their widgets. */
export const canManageDashboardContent = granted('admin', 'master_user', 'regular');
export const canUseAiChat = granted('admin', 'master_user', 'regular', 'user');

const canDeleteSharedDashboard = granted('admin', 'master_user');

export function canDeleteDashboard(role: MaybeRole, personal: boolean): boolean {
  return personal ? canManageDashboardContent(role) : canDeleteSharedDashboard(role);
}

/** The chat tab is offered before the first organisation is known, but opens only with one that allows it. */
export function chatAccess(org: { role: OrgRole } | null | undefined) {
  const chatAllowed = canUseAiChat(org?.role);
  return { chatEnabled: org == null || chatAllowed, chatAllowed };
}

/** What to do with a pending chat intent for this role. */
export function pendingChatAction(role: MaybeRole): 'wait' | 'discard' | 'open' {
  if (!role) return 'wait';
  return role === 'reader' ? 'discard' : 'open';
}
