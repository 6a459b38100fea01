/*
 * Creates organisations, lists those a person belongs to, edits their name, description and logo,
 * and lets members leave. Access runs through `membershipOf`, with a role for changes and without
 * one for reading or leaving. The list and the creation route both answer through
 * `organisationReply`, which mixes the organisation with the caller's own membership.
 */
import { randomUUID } from 'node:crypto';
import type { OrgRecord, orgs } from '../../../src/api/organisation/orgs.ts';
import { notFound } from '../../http/failure.ts';
import { FileReply, route, type Reply } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { createOrganisation } from '../../world/organisation.ts';
import type { Member, Organisation } from '../../world/records.ts';
import { pictureOf } from '../account/account.ts';

export const organisations: Group = ({ world, clock }) => [
  route('GET /orgs/', ({ personId }) =>
    world.organisations.flatMap((org) => {
      // An empty array makes `flatMap` skip the organisation, so people see just those they belong
      // to.
      const member = org.members.find((one) => one.personId === personId);
      return member ? [organisationReply(org, member)] : [];
    }),
  ),

  route('POST /orgs/', ({ personId, body }) => {
    // The creator starts as 'admin', the role that renaming and managing members ask for, so a new
    // organisation can be managed from the start.
    const member: Member = {
      personId,
      role: 'admin',
      name: null,
      joined_at: clock.iso(),
      last_seen_at: null,
    };
    const org = createOrganisation({
      id: randomUUID(),
      name: body.text('name'),
      country: body.text('country'),
      industry: body.optional('industry'),
      members: [member],
    });
    world.organisations.push(org);
    return organisationReply(org, member);
  }),

  route('PATCH /orgs/:org', (call) => {
    const { body } = call;
    // Renaming needs a director, other edits a supervisor. A request with both `name` and `about`
    // is held to the stricter role, and the check comes before either field is written.
    const { org } = membershipOf(world, call, body.has('name') ? 'admin' : 'master_user');
    if (body.has('name')) org.name = body.text('name');
    // An emptied description is stored as null, while a request without the field leaves it as it
    // was.
    if (body.has('about')) org.about = body.text('about') || null;
  }),

  route('GET /orgs/:org/footprint', (call) => {
    const { org } = membershipOf(world, call);
    // Each id gets a prefix here: point `abay` is reported as `pos-abay`.
    return { allowed_ds_ids: org.points.map(({ id }) => `pos-${id}`) } satisfies Reply<
      typeof orgs.footprint
    >;
  }),

  route('POST /orgs/:org/leave', (call) => {
    const { org } = membershipOf(world, call);
    org.members = org.members.filter(({ personId }) => personId !== call.personId);
  }),

  route('POST /orgs/:org/logo', (call) => {
    const { org } = membershipOf(world, call, 'master_user');
    org.logo = pictureOf(call);
    return { logo_url: logoAddress(org) } satisfies Reply<typeof orgs.uploadLogo>;
  }),

  route('DELETE /orgs/:org/logo', (call) => {
    // Deleting a logo that isn't there succeeds as well.
    membershipOf(world, call, 'master_user').org.logo = null;
  }),

  route('GET /orgs/:org/logo', (call) => {
    const { logo } = membershipOf(world, call).org;
    if (!logo) throw notFound('LOGO_NOT_FOUND');
    return new FileReply(logo.bytes, logo.type);
  }),
];

/**
 * The role comes from the member passed in, so two people can get different replies for the same
 * organisation.
 */
function organisationReply(org: Organisation, { role }: Member) {
  const { id, name, country, industry, about, points } = org;
  const logo_url = logoAddress(org);
  return {
    id,
    name,
    role,
    points_count: points.length,
    country,
    logo_url,
    about,
    industry,
  } satisfies OrgRecord;
}

/**
 * Gives null without a logo. The byte count at the end changes the address when a picture of
 * another size is uploaded: 2048 bytes give `?v=2048`.
 */
const logoAddress = ({ id, logo }: Organisation) =>
  logo && `/orgs/${id}/logo?v=${logo.bytes.length}`;
