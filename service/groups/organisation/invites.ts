/*
 * Runs an invite from its creation to its acceptance. Invites sit in a list per organisation,
 * newest first, held beside the organisation record and not in it. Managers work on that list by
 * organisation and invite id, while the preview and accept routes get just a token, which
 * `resolve` looks up across the organisations. Accepting adds the member, grants the dashboards
 * named in the invite and sets `usedBy`, which hides the invite from the managers' list.
 */
import { randomUUID } from 'node:crypto';
import type { AcceptedInvite, Invite, InviteLink } from '../../../src/api/organisation/team.ts';
import { Failure, notAllowed, notFound } from '../../http/failure.ts';
import { openRoute, route } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { hasRole, membershipOf } from '../../world/access.ts';
import { perRecord } from '../../world/perRecord.ts';
import { ROLES, type Organisation } from '../../world/records.ts';
import { activityLog } from './activityLog.ts';

/**
 * The link is left out because `replyOf` builds it from the token for each reply, so it follows
 * whatever `address()` gives at that moment.
 */
type StoredInvite = Omit<InviteLink, 'url'> & {
  token: string;
  invitedBy: string;
  usedBy: string | null;
};

/** One-time links through which people join an organisation. */
export const invites: Group = ({ world, clock, address, stateOf }) => {
  // The factory gives an organisation without invites an empty list, so callers need no null
  // check.
  const invitesOf = perRecord<Organisation, StoredInvite[]>(() => []);
  // Fields are picked by name to keep `invitedBy` and `usedBy` out of the reply. Taking the origin
  // drops a path or query that the address may carry, so `/i/` starts right after the host.
  const replyOf = ({ id, token, role, label, dashboard_ids }: StoredInvite) =>
    ({
      id,
      url: `${new URL(address()).origin}/i/${token}`,
      role,
      label,
      dashboard_ids,
    }) satisfies InviteLink;

  // A used invite still resolves, which lets its user accept it again. A deleted one is gone from
  // the list and ends in the 404.
  function resolve(token: string) {
    for (const org of world.organisations) {
      const invite = invitesOf(org).find((one) => one.token === token);
      if (invite) return { org, invite };
    }
    throw new Failure('INVITE_NOT_FOUND', 404, {
      ru: 'Приглашение не найдено. Попросите новую ссылку.',
      kk: 'Шақыру табылмады. Жаңа сілтеме сұраңыз.',
      ky: 'Чакыруу табылган жок. Жаңы шилтеме сураңыз.',
      uz: 'Taklif topilmadi. Yangi havola soʻrang.',
      en: 'This invite was not found. Ask for a new link.',
      tr: 'Davet bulunamadı. Yeni bir bağlantı isteyin.',
    });
  }

  return [
    route('GET /orgs/:org/invites', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      // Used invites stay stored and are just not shown, since accepting has to know who used
      // them.
      return invitesOf(org)
        .filter(({ usedBy }) => usedBy === null)
        .map(replyOf);
    }),

    route('POST /orgs/:org/invites', (call) => {
      const { org, member } = membershipOf(world, call, 'master_user');
      const role = call.body.oneOf('role', ROLES);
      // A supervisor invites those below; only directors invite supervisors and directors.
      if (!hasRole(member, 'admin') && ['admin', 'master_user'].includes(role)) throw notAllowed();
      const invite: StoredInvite = {
        id: randomUUID(),
        token: randomUUID(),
        role,
        label: call.body.optional('label') ?? '',
        dashboard_ids: call.body.texts('dashboard_ids'),
        invitedBy: call.personId,
        usedBy: null,
      };
      // The invite goes to the front, so the list reads newest first without sorting.
      invitesOf(org).unshift(invite);
      stateOf(activityLog).add(member, { kind: 'invite_created', subject_name: invite.label });
      return replyOf(invite);
    }),

    route('DELETE /orgs/:org/invites/:invite', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      const index = invitesOf(org).findIndex(({ id }) => id === call.param('invite'));
      // Without this check an unknown id would give -1, and `splice(-1, 1)` would remove the last
      // invite of the list.
      if (index < 0) throw notFound('INVITE_NOT_FOUND');
      invitesOf(org).splice(index, 1);
    }),

    openRoute('GET /invites/:token', ({ param }) => {
      const { org, invite } = resolve(param('token'));
      // The inviter is looked up at reading time, so the preview shows their present name, or null
      // when the person can't be found.
      const inviter = world.people.find(({ id }) => id === invite.invitedBy);
      return {
        org_name: org.name,
        invited_by: inviter?.name ?? null,
        invitee_name: invite.label,
        role: invite.role,
      } satisfies Invite;
    }),

    route('POST /invites/:token/accept', ({ param, personId }) => {
      const { org, invite } = resolve(param('token'));
      const already_member = org.members.some((member) => member.personId === personId);
      // The person who used the invite may send the request again, for instance after a lost
      // reply; they get the normal answer with `already_member` true if they still belong. Anyone
      // else gets the 409.
      if (invite.usedBy !== null && invite.usedBy !== personId) {
        throw new Failure('INVITE_ALREADY_USED', 409, {
          ru: 'Этим приглашением уже воспользовались.',
          kk: 'Бұл шақыру қолданылған.',
          ky: 'Бул чакыруу колдонулган.',
          uz: 'Bu taklifdan foydalanilgan.',
          en: 'This invite has been used.',
          tr: 'Bu davet kullanılmış.',
        });
      }
      // Someone who already belongs keeps their role, whatever the invite offers, and gains just
      // the dashboards.
      if (!already_member) {
        org.members.push({
          personId,
          role: invite.role,
          name: null,
          joined_at: clock.iso(),
          last_seen_at: null,
        });
      }
      // Walking the existing dashboards means an id in the invite that matches none of them is
      // ignored. The `includes` test keeps a repeated acceptance from adding the person twice.
      for (const dashboard of org.dashboards) {
        const granted = invite.dashboard_ids.includes(dashboard.id);
        if (granted && !dashboard.grants.includes(personId)) dashboard.grants.push(personId);
      }
      // This also uses up the link when the person was a member before.
      invite.usedBy = personId;
      return { org_id: org.id, org_name: org.name, already_member } satisfies AcceptedInvite;
    }),
  ];
};
