import { connections, type ConnectRequest } from '../../api/data/connections';
import { isTransientError } from '../../api/client';
import { sameJson } from '../../lib/state/store';
import { connectTracked } from '../connect/connectTracked';
import { pointIdsOf } from '../connections/pointConnection';

/**
 * A point may have any number of custom sources, so the service would take the retry after a lost
 * reply for a second one. The returned `connect` first looks whether that try went through. It gives the new bindings' ids.
 */
export function createConnectOnce() {
  let unanswered: { request: ConnectRequest; before: string[] } | null = null;

  return async function connect(orgId: string, request: ConnectRequest): Promise<string[]> {
    const ids = await bindingIds(orgId, request);
    const earlier = unanswered;
    const isRetry = earlier && sameJson(earlier.request, request);
    const created = isRetry ? ids.filter((id) => !earlier.before.includes(id)) : [];
    if (created.length > 0) return created;
    try {
      return await connectTracked(orgId, request);
    } catch (error) {
      if (isTransientError(error)) unanswered = { request, before: ids };
      throw error;
    }
  };
}

async function bindingIds(orgId: string, { plugin_id, point_ids }: ConnectRequest) {
  return (await connections.list(orgId))
    .filter((system) => system.plugin_id === plugin_id)
    .flatMap(({ bindings }) => bindings)
    .filter((binding) => pointIdsOf(binding).some((id) => point_ids.includes(id)))
    .map(({ id }) => id);
}
