/*
 * Lists, adds, edits and removes an organisation's points of sale. Any member may list them, while
 * changes ask for 'master_user'. Input passes through `pointFields` and output through
 * `pointReply`, which fills in the town from the place data, so a point itself stores just the
 * town's id.
 */
import { randomUUID } from 'node:crypto';
import type { PointRecord } from '../../../src/api/organisation/points.ts';
import { notFound } from '../../http/failure.ts';
import type { Fields } from '../../http/fields.ts';
import { route, type Call } from '../../http/routes.ts';
import { say, type Language } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { placeOf } from '../../world/places.ts';
import type { Point, World } from '../../world/records.ts';

/** Points of sale. */
export const points: Group = ({ world }) => [
  route('GET /orgs/:org/points', (call) =>
    membershipOf(world, call).org.points.map((point) => pointReply(point, call.language)),
  ),

  route('POST /orgs/:org/points', (call) => {
    const { org } = membershipOf(world, call, 'master_user');
    const point: Point = { id: randomUUID(), ...pointFields(call.body) };
    org.points.push(point);
    return pointReply(point, call.language);
  }),

  route('PATCH /orgs/:org/points/:point', (call) => {
    const { point } = pointOf(world, call);
    // The record is changed in place and keeps its id, which `pointFields` doesn't return. All
    // three fields are written, so a patch without `city_id` clears the town.
    return pointReply(Object.assign(point, pointFields(call.body)), call.language);
  }),

  route('DELETE /orgs/:org/points/:point', (call) => {
    const { org, point } = pointOf(world, call);
    org.points = org.points.filter((other) => other !== point);
    // Dashboards hold points by id, so the id has to go from each of them too, or they would keep
    // pointing at a removed point. A dashboard may end up with an empty list.
    for (const dashboard of org.dashboards) {
      dashboard.point_ids = dashboard.point_ids.filter((id) => id !== point.id);
    }
  }),
];

/**
 * The point is looked up within the caller's organisation, so an id from another one gives the
 * 404.
 */
function pointOf(world: World, call: Call) {
  const { org } = membershipOf(world, call, 'master_user');
  const point = org.points.find(({ id }) => id === call.param('point'));
  if (!point) throw notFound('POINT_NOT_FOUND');
  return { org, point };
}

function pointFields(body: Fields) {
  return {
    name: body.text('name'),
    city_id: body.optional('city_id'),
    currency: body.text('currency'),
  };
}

/**
 * When no place matches, the town's name is an empty string and the country is null. A missing
 * `city_id` also goes out as an empty string.
 */
function pointReply(point: Point, language: Language) {
  const place = placeOf(point.city_id);
  return {
    ...point,
    city_id: point.city_id ?? '',
    city: place ? say(place.name, language) : '',
    city_region: place && say(place.region, language),
    country: place?.country ?? null,
  } satisfies PointRecord;
}
