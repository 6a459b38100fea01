import { sameIds } from '@/lib/idLists';
import type { OrgRole } from '@/lib/roles';
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { path } from '../path';
import { flag, id, listOf, listOrEmpty, shape, string, text, textOrNull } from '../reply';
import { isSameText } from '../sameText';
import { sendOnce } from '../sendOnce';
import { orgs } from './orgs';
import { readRole } from './role';

/** A member's wire record. The presence fields are set only where the caller may see them. */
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

const readMember = shape<OrgMember>({
  user_id: id,
  name: textOrNull,
  email: textOrNull,
  role: readRole,
  is_you: flag,
  avatar_url: textOrNull,
  account_name: textOrNull,
});

/** The service sends an empty string where there is none. */
const filledText = (value: unknown) => text(value) || null;

const readInviteLink = shape<InviteLink>({
  id,
  url: string,
  role: readRole,
  label: filledText,
  dashboard_ids: listOrEmpty(id),
});

const readInvite = shape<Invite>({
  org_name: string,
  invited_by: textOrNull,
  invitee_name: filledText,
  role: readRole,
});

const readAccepted = shape<AcceptedInvite>({ org_id: id, org_name: text, already_member: flag });

/** Members of an organisation and the links that bring new ones. */
export const team = {
  members: (org: string) => api(path`/orgs/${org}/members`).then(listOf(readMember)),

  setMemberRole: (org: string, user: string, role: OrgRole) =>
    api(path`/orgs/${org}/members/${user}`, { method: 'PATCH', body: { role } }),

  /** Null gives the member back the name of their account. */
  renameMember: (org: string, user: string, name: string | null) =>
    api(path`/orgs/${org}/members/${user}/name`, { method: 'PUT', body: { name } }),

  removeMember: (org: string, user: string) =>
    deleteListed(path`/orgs/${org}/members/${user}`, user, async () =>
      (await team.members(org)).map(({ user_id }) => ({ id: user_id })),
    ),

  invites: (org: string) => api(path`/orgs/${org}/invites`).then(listOf(readInviteLink)),

  createInvite: (
    org: string,
    body: { role: OrgRole; dashboard_ids: string[]; label: string | null },
  ) =>
    sendOnce({
      kind: 'invite',
      key: [org, body],
      look: () => team.invites(org),
      find: (added) =>
        added.find(
          (link) =>
            link.role === body.role &&
            isSameText(link.label, body.label) &&
            // A director sees every dashboard, whichever are asked for.
            (link.role === 'admin' || sameIds(link.dashboard_ids, body.dashboard_ids)),
        ),
      send: () => api(path`/orgs/${org}/invites`, { method: 'POST', body }).then(readInviteLink),
    }),

  revokeInvite: (org: string, invite: string) =>
    deleteListed(path`/orgs/${org}/invites/${invite}`, invite, () => team.invites(org)),

  /** What an invitation offers; asked before anyone has signed in. */
  resolveInvite: (token: string) => api(path`/invites/${token}`, { auth: false }).then(readInvite),

  /** `orgName` is the organisation's that the invitation shows. */
  acceptInvite: (token: string, orgName: string) =>
    sendOnce({
      kind: 'org',
      key: ['accept', token],
      look: () => orgs.list(),
      find(added) {
        const joined = added.find(({ name }) => isSameText(name, orgName));
        return joined && { org_id: joined.id, org_name: joined.name, already_member: false };
      },
      idsOf: ({ org_id }) => [org_id],
      send: () => api(path`/invites/${token}/accept`, { method: 'POST' }).then(readAccepted),
    }),
};
