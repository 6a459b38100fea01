import { Failure, notAllowed, notFound } from '../http/failure.ts';
import type { Call } from '../http/routes.ts';
import type { JobOwner } from '../jobs/job.ts';
import {
  ROLES,
  type Dashboard,
  type Member,
  type Organisation,
  type Person,
  type Role,
  type World,
} from './records.ts';

export function personOf(world: World, { personId }: { personId: string }): Person {
  const person = world.people.find(({ id }) => id === personId);
  if (!person)
    throw new Failure('USER_INACTIVE', 401, { ru: 'Аккаунт удалён', en: 'The account is gone' });
  return person;
}

/** The request's organisation and the caller's membership; non-members get a 404. */
export function membershipOf(
  world: World,
  call: Call,
  least: Role = 'reader',
): { org: Organisation; member: Member } {
  const org = world.organisations.find(({ id }) => id === call.param('org'));
  const member = org?.members.find(({ personId }) => personId === call.personId);
  if (!org || !member) throw notFound('ORG_NOT_FOUND');
  if (!hasRole(member, least)) throw notAllowed();
  return { org, member };
}

/** The caller as the owner of jobs, once their membership is checked. */
export function jobOwnerOf(world: World, call: Call, least: Role = 'reader'): JobOwner {
  return { orgId: membershipOf(world, call, least).org.id, personId: call.personId };
}

export function hasRole(member: Member, least: Role): boolean {
  return ROLES.indexOf(member.role) >= ROLES.indexOf(least);
}

/** Directors see every shared dashboard, the others those opened to them; a personal one is its owner's. */
export function mayOpen(dashboard: Dashboard, member: Member): boolean {
  if (dashboard.created_by === member.personId) return true;
  if (dashboard.personal) return false;
  return member.role === 'admin' || dashboard.grants.includes(member.personId);
}

/** The points that a member may hear of: managers of all, the others of those on the dashboards open to them. */
export function visiblePointIds({ points, dashboards }: Organisation, member: Member): string[] {
  const open = dashboards.filter((dashboard) => mayOpen(dashboard, member));
  return points
    .map(({ id }) => id)
    .filter(
      (id) =>
        hasRole(member, 'master_user') || open.some(({ point_ids }) => point_ids.includes(id)),
    );
}

/** The dashboard that a request names, when the caller may see it and, where asked, change it. */
export function dashboardOf(world: World, call: Call, least: Role = 'reader') {
  const { org, member } = membershipOf(world, call, least);
  const dashboard = org.dashboards.find(({ id }) => id === call.param('dash'));
  if (!dashboard || !mayOpen(dashboard, member)) throw notFound('DASHBOARD_NOT_FOUND');
  return { org, member, dashboard };
}
