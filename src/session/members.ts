/*
 * Holds the members of the current organisation and changes their role, name or membership. A
 * change hands the store two functions: one that sends it to the service and one that works out
 * the new list locally, so the result can be shown even when the following reload fails.
 */
import { track } from '@/analytics/analytics';
import { team, type OrgMember } from '@/api/organisation/team';
import { t } from '@/i18n/translate';
import type { OrgRole } from '@/lib/roles';
import { DEMO_MEMBERS } from './demo/organisations';
import { createOrgScopedStore } from './orgs/orgScopedStore';

export type { OrgMember };

const members = createOrgScopedStore<OrgMember[]>({
  load: team.members,
  empty: [],
  demo: DEMO_MEMBERS,
});

export const useOrgMembers = members.useValue;
export const getOrgMembers = members.get;
export const useOrgMembersLoadState = members.useLoadState;
/** @public The screens subscribe instead. */
export const getOrgMembersLoadState = members.getLoadState;
export const refreshOrgMembers = members.refresh;

/**
 * Only null and undefined fall through to the next choice.
 */
export function memberDisplayName({ name, email }: Pick<OrgMember, 'name' | 'email'>): string {
  return name ?? email ?? t('org.memberUnnamed');
}

export async function setOrgMemberRole(userId: string, role: OrgRole): Promise<void> {
  await members.mutateAndRefresh(
    async (orgId) => {
      // Awaited before tracking, so a refused change throws here and is not counted.
      await team.setMemberRole(orgId, userId, role);
      track('team_member_role_changed', { role });
    },
    (items) => withMember(items, userId, (member) => ({ ...member, role })),
  );
}

/** Gives a member a name for this organisation; null brings back that of their account. */
export async function renameOrgMember(userId: string, name: string | null): Promise<void> {
  // With null the local list falls back to the account's name, and to the name already held if the
  // account has none; name_customized becomes false.
  await members.mutateAndRefresh(
    async (orgId) => {
      await team.renameMember(orgId, userId, name);
      track('team_member_renamed', { reset: name === null });
    },
    (items) =>
      withMember(items, userId, (member) => ({
        ...member,
        name: name ?? member.account_name ?? member.name,
        name_customized: name !== null,
      })),
  );
}

export async function removeOrgMember(userId: string): Promise<void> {
  await members.mutateAndRefresh(
    async (orgId) => {
      await team.removeMember(orgId, userId);
      track('team_member_removed');
    },
    (items) => items.filter((member) => member.user_id !== userId),
  );
}

function withMember(
  items: OrgMember[],
  userId: string,
  change: (member: OrgMember) => OrgMember,
): OrgMember[] {
  // Keeps the order and the other members' objects; an unknown id changes nobody.
  return items.map((member) => (member.user_id === userId ? change(member) : member));
}
