import type { OrgRole } from '../../lib/roles';
import { api } from '../client';
import { path } from '../path';

/** A member as the service knows them. The presence fields stand only where it may tell. */
export type OrgMember = {
  user_id: string;
  name: string | null;
  email: string | null;
  role: OrgRole;
  is_you: boolean;
  avatar_url?: string | null;
  is_support_team?: boolean;
  account_name?: string | null;
  /** `name` was given for this organisation, not taken from the account. */
  name_customized?: boolean;
  online?: boolean;
  last_seen_at?: string | null;
  activity_known?: boolean;
};

export type InviteLink = {
  id: string;
  url: string;
  role: OrgRole;
  label: string | null;
  dashboard_ids: string[];
};

export type Invite = {
  org_name: string;
  invited_by?: string | null;
  invitee_name: string | null;
  role: OrgRole;
};

export type AcceptedInvite = { org_id: string; org_name: string; already_member: boolean };

/** Members of an organisation and the links that bring new ones. */
export const team = {
  members: (org: string) => api<OrgMember[]>(path`/orgs/${org}/members`),

  setMemberRole: (org: string, user: string, role: OrgRole) =>
    api(path`/orgs/${org}/members/${user}`, { method: 'PATCH', body: { role } }),

  /** Null gives the member back the name of their account. */
  renameMember: (org: string, user: string, name: string | null) =>
    api(path`/orgs/${org}/members/${user}/name`, { method: 'PUT', body: { name } }),

  removeMember: (org: string, user: string) =>
    api(path`/orgs/${org}/members/${user}`, { method: 'DELETE' }),

  invites: async (org: string) =>
    (await api<InviteLink[]>(path`/orgs/${org}/invites`)).map(withLabel),

  createInvite: async (
    org: string,
    body: { role: OrgRole; dashboard_ids: string[]; label: string | null },
  ) => withLabel(await api<InviteLink>(path`/orgs/${org}/invites`, { method: 'POST', body })),

  revokeInvite: (org: string, invite: string) =>
    api(path`/orgs/${org}/invites/${invite}`, { method: 'DELETE' }),

  /** What an invitation offers; asked before anyone has signed in. */
  async resolveInvite(token: string): Promise<Invite> {
    const invite = await api<Invite>(path`/invites/${token}`, { auth: false });
    return { ...invite, invitee_name: invite.invitee_name || null };
  },

  acceptInvite: (token: string) =>
    api<AcceptedInvite>(path`/invites/${token}/accept`, { method: 'POST' }),
};

/** The service sends an empty label where there is none. */
function withLabel(link: InviteLink): InviteLink {
  return { ...link, label: link.label || null };
}
