import { randomUUID } from 'node:crypto';
import { Failure, notAllowed, notFound } from '../../http/failure.ts';
import { openRoute, route } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { hasRole, membershipOf } from '../../world/access.ts';
import { ROLES, type Invite } from '../../world/records.ts';

/** One-time links through which people join an organisation. */
export const invites: Group = ({ world, address }) => {
  const replyOf = ({ id, token, role, label, dashboard_ids }: Invite) => ({
    id,
    url: `${new URL(address()).origin}/i/${token}`,
    role,
    label,
    dashboard_ids,
  });

  function resolve(token: string) {
    for (const org of world.organisations) {
      const invite = org.invites.find((one) => one.token === token);
      if (invite) return { org, invite };
    }
    throw new Failure(
      'INVITE_NOT_FOUND',
      404,
      'Приглашение не найдено. Попросите новую ссылку. | Шақыру табылмады. Жаңа сілтеме сұраңыз. | Чакыруу табылган жок. Жаңы шилтеме сураңыз. | Taklif topilmadi. Yangi havola so‘rang. | This invite was not found. Ask for a new link. | Davet bulunamadı. Yeni bir bağlantı isteyin.',
    );
  }

  return [
    route('GET /orgs/:org/invites', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      return org.invites.filter(({ usedBy }) => usedBy === null).map(replyOf);
    }),

    route('POST /orgs/:org/invites', (call) => {
      const { org, member } = membershipOf(world, call, 'master_user');
      const role = call.body.oneOf('role', ROLES);
      // A supervisor invites those below; only directors invite supervisors and directors.
      if (!hasRole(member, 'admin') && ['admin', 'master_user'].includes(role)) throw notAllowed();
      const invite: Invite = {
        id: randomUUID(),
        token: randomUUID(),
        role,
        label: call.body.optional('label') ?? '',
        dashboard_ids: call.body.texts('dashboard_ids'),
        invitedBy: call.personId,
        usedBy: null,
      };
      org.invites.unshift(invite);
      return replyOf(invite);
    }),

    route('DELETE /orgs/:org/invites/:invite', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      if (!org.invites.some(({ id }) => id === call.param('invite')))
        throw notFound('INVITE_NOT_FOUND');
      org.invites = org.invites.filter(({ id }) => id !== call.param('invite'));
    }),

    openRoute('GET /invites/:token', ({ param }) => {
      const { org, invite } = resolve(param('token'));
      const inviter = world.people.find(({ id }) => id === invite.invitedBy);
      return {
        org_name: org.name,
        invited_by: inviter?.name ?? null,
        invitee_name: invite.label,
        role: invite.role,
      };
    }),

    route('POST /invites/:token/accept', ({ param, personId }) => {
      const { org, invite } = resolve(param('token'));
      const already_member = org.members.some((member) => member.personId === personId);
      if (invite.usedBy !== null && invite.usedBy !== personId) {
        throw new Failure(
          'INVITE_ALREADY_USED',
          409,
          'Этим приглашением уже воспользовались. | Бұл шақыру қолданылған. | Бул чакыруу колдонулган. | Bu taklifdan foydalanilgan. | This invite has been used. | Bu davet kullanılmış.',
        );
      }
      if (!already_member) {
        org.members.push({ personId, role: invite.role, name: null, last_seen_at: null });
      }
      for (const dashboard of org.dashboards) {
        const granted = invite.dashboard_ids.includes(dashboard.id);
        if (granted && !dashboard.grants.includes(personId)) dashboard.grants.push(personId);
      }
      invite.usedBy = personId;
      return { org_id: org.id, org_name: org.name, already_member };
    }),
  ];
};
