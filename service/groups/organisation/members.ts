/*
 * Lists an organisation's members and lets directors change a role, set a name or remove someone.
 * A member record holds what is particular to the organisation, and `memberReply` joins it with
 * the person's account for the rest. The changing routes find their target through `memberOf`, and
 * those that alter a role or remove someone go through `otherMemberOf` on top of it.
 */
import type { OrgMember } from '../../../src/api/organisation/team.ts';
import { notAllowed, notFound } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { avatarAddress } from '../../world/people.ts';
import { ROLES, type Member, type World } from '../../world/records.ts';

/**
 * The comparison is strict, so someone seen exactly two minutes ago counts as offline.
 */
const ONLINE_MINUTES = 2;

/** The people of an organisation. */
export const members: Group = ({ world, clock }) => {
  function memberReply({ personId, role, name, last_seen_at }: Member, call: Call) {
    const person = world.people.find(({ id }) => id === personId);
    // Zero stands for never seen: it lies so far back that the person comes out as offline.
    const seen = last_seen_at ? Date.parse(last_seen_at) : 0;
    return {
      user_id: personId,
      name: name ?? (person?.name || null),
      email: person?.email ?? null,
      role,
      is_you: personId === call.personId,
      avatar_url: avatarAddress(person),
      is_support_team: person?.is_support_team ?? false,
      account_name: person?.name ?? '',
      name_customized: name !== null,
      online: clock.ms() - seen < ONLINE_MINUTES * 60_000,
      last_seen_at,
      activity_known: true,
    } satisfies OrgMember;
  }

  return [
    route('GET /orgs/:org/members', (call) =>
      membershipOf(world, call).org.members.map((member) => memberReply(member, call)),
    ),

    route('PATCH /orgs/:org/members/:user', (call) => {
      // The role is read before the director check in `otherMemberOf` runs.
      const role = call.body.oneOf('role', ROLES);
      otherMemberOf(world, call).member.role = role;
    }),

    route('PUT /orgs/:org/members/:user/name', (call) => {
      // With no name given, the custom one is cleared and replies fall back to the account's name.
      memberOf(world, call).member.name = call.body.optional('name');
    }),

    route('DELETE /orgs/:org/members/:user', (call) => {
      const { org, member } = otherMemberOf(world, call);
      // Comparing by identity works because `memberOf` returns the very object held in
      // `org.members`, not a copy.
      org.members = org.members.filter((other) => other !== member);
    }),
  ];
};

/** The member that a director's request is about. */
function memberOf(world: World, call: Call) {
  // Directors alone get past this point, and a member of the support team can't be renamed,
  // changed or removed even by them.
  const { org } = membershipOf(world, call, 'admin');
  const member = org.members.find(({ personId }) => personId === call.param('user'));
  if (!member) throw notFound('MEMBER_NOT_FOUND');
  if (world.people.find(({ id }) => id === member.personId)?.is_support_team) throw notAllowed();
  return { org, member };
}

function otherMemberOf(world: World, call: Call) {
  const found = memberOf(world, call);
  // Without this an organisation could be left with nobody who may manage it.
  if (found.member.personId === call.personId) throw notAllowed();
  return found;
}
