/*
 * Serves the catalogue of systems, and connects, lists and removes the bindings of an
 * organisation. Connecting picks a visible system, checks the sent details, builds a binding for
 * each point and only then puts them into the sourceBindings store. The listing and progress
 * routes read that store and leave the shape of the reply to bindingReplies.ts.
 */
import type { ConnectedSystem } from '../../../src/api/data/connection.ts';
import type { connections as client } from '../../../src/api/data/connections.ts';
import { Failure, notFound } from '../../http/failure.ts';
import { route, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Group } from '../../service.ts';
import { jobOwnerOf, membershipOf } from '../../world/access.ts';
import { createBinding } from './binding.ts';
import { bindingReply, catalogItem, progressReply } from './bindingReplies.ts';
import { checkAccess } from './checkAccess.ts';
import { customSettings } from './customSources.ts';
import { sourceBindings } from './sourceBindings.ts';
import { SYSTEMS } from './systems.ts';

/**
 * Without an organisation only the systems that aren't private remain. The order in the catalogue
 * is counted after this filter, so it has no gaps.
 */
const visibleTo = (orgId: string | null) =>
  SYSTEMS.filter(({ privateTo }) => !privateTo || privateTo === orgId);

/** The catalogue of data systems, and connecting them to points. */
export const connections: Group = ({ world, clock, stateOf }) => {
  const bindings = stateOf(sourceBindings);
  return [
    route('GET /catalog/', ({ query, language }) =>
      visibleTo(query.get('org_id')).map((system, order) => catalogItem(system, order, language)),
    ),

    route('GET /orgs/:org/connections', (call) => {
      const all = bindings.of(membershipOf(world, call).org);
      // Groups by comparing system objects, which works because bindings hold the very entries of
      // SYSTEMS. Systems without a binding drop out at the end.
      return SYSTEMS.map((system) => ({
        plugin_id: system.id,
        title: say(system.title, call.language),
        category: system.category,
        max_connections_per_source: system.limit,
        bindings: all
          .filter((binding) => binding.system === system)
          .map((binding) => bindingReply(binding, clock, call.language)),
      })).filter((connected) => connected.bindings.length > 0) satisfies ConnectedSystem[];
    }),

    route('GET /orgs/:org/ingestion-progress', (call) =>
      bindings.of(membershipOf(world, call).org).map((binding) => progressReply(binding, clock)),
    ),

    route('POST /orgs/:org/connections', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      // A system that is still to come, or private to another organisation, gives the same answer
      // as an unknown id.
      const system = visibleTo(org.id).find(
        ({ id, soon }) => id === call.body.text('plugin_id') && !soon,
      );
      if (!system) throw notFound('PLUGIN_NOT_FOUND');
      const credentials = call.body.record('credentials');
      checkAccess(system, credentials);
      // The default covers only a limit that isn't set, which means one connection per point. A
      // null limit stays null and means no limit.
      const { limit = 1, link } = system;

      // Nothing is stored inside this map. If the third of three points is refused, the first two
      // aren't connected either.
      const created = call.body.texts('point_ids').map((pointId) => {
        if (!org.points.some(({ id }) => id === pointId)) throw notFound('POINT_NOT_FOUND');
        const siblings = bindings
          .of(org)
          .filter((other) => other.system === system && other.pointId === pointId);
        // With a limit of 1, one existing connection is enough to refuse; with a limit of 3, two
        // still let another in.
        if (limit !== null && siblings.length >= limit) {
          throw new Failure('CONNECTION_LIMIT_REACHED', 409, {
            ru: 'Уже подключено',
            en: 'Already connected',
          });
        }
        const config = call.body.record('point_config').record(pointId);
        checkAccess(system, config);
        // For a system without a link this is new Map(undefined), an empty map.
        const values = new Map(link && [[link.key, config.filled(link.key)]]);
        for (const { key, secure } of system.credentials ?? []) {
          const value = credentials.filled(key);
          // Secrets are read like the other credentials but not kept with the binding.
          if (!secure) values.set(key, value);
        }
        // The custom settings come last, so for spreadsheets and databases their values replace
        // the whole map built above. For other systems they are empty and change nothing.
        return createBinding({
          system,
          pointId,
          values,
          connectedAt: clock.iso(),
          ...customSettings(system, call.body),
        });
      });

      for (const binding of created) bindings.add(org, binding, jobOwnerOf(world, call));
      return { binding_ids: created.map(({ id }) => id) } satisfies Reply<typeof client.connect>;
    }),

    route('DELETE /orgs/:org/connections/:plugin', (call) => {
      const { org } = membershipOf(world, call, 'master_user');
      // A parameter that isn't in the query is null and fits everything. With neither point_id nor
      // binding_id, all bindings of the system go.
      const fits = (name: string, value: string) => [null, value].includes(call.query.get(name));
      const gone = bindings
        .of(org)
        .filter(
          ({ id, system, pointId }) =>
            system.id === call.param('plugin') &&
            fits('point_id', pointId) &&
            fits('binding_id', id),
        );
      if (gone.length === 0) throw notFound('BINDING_NOT_FOUND');
      for (const binding of gone) bindings.remove(org, binding);
    }),
  ];
};
