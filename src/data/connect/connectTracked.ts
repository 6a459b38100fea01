import { track } from '@/analytics/analytics';
import { connections, type ConnectRequest } from '@/api/data/connections';
import { errorCodeOf } from '@/lib/errorCode';
import { markConnectionsChanged } from '../connections/revision';

/** Connects a source, reports the attempt to analytics, and gives the new bindings' ids. */
export async function connectTracked(orgId: string, request: ConnectRequest): Promise<string[]> {
  const { plugin_id } = request;
  track('source_connect_started', { plugin_id, reauth: false });
  try {
    const { binding_ids } = await connections.connect(orgId, request);
    track('source_connect_succeeded', { plugin_id, reauth: false });
    return binding_ids;
  } catch (error) {
    track('source_connect_failed', { plugin_id, code: errorCodeOf(error) });
    throw error;
  } finally {
    // Also after a failure: it may be only the reply that was lost.
    markConnectionsChanged();
  }
}
