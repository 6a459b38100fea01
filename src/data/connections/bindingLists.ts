import type { ConnectedSystem, IngestionProgress } from '@/api/data/connection';
import { connections } from '@/api/data/connections';
import { createSessionStore } from '@/lib/state/sessionReset';
import { getConnectionsRevision } from './revision';

export type BindingLists = { systems: ConnectedSystem[]; progress: IngestionProgress[] };

type Version = { orgId: string; revision: number };

const FRESH_FOR_MS = 300_000;

const inFlight = createSessionStore<(Version & { lists: Promise<BindingLists> }) | null>(null);
const latest = createSessionStore<(Version & { at: number; lists: BindingLists }) | null>(null);

const isCurrent = (version: Version | null, orgId: string) =>
  version?.orgId === orgId && version.revision === getConnectionsRevision();

/**
 * Loads an organisation's bindings with their progress. A screen that asks while another waits gets the same reply: a
 * browser would hold back an equal request until the first is answered.
 */
export function loadBindingLists(orgId: string): Promise<BindingLists> {
  const shared = inFlight.get();
  if (shared && isCurrent(shared, orgId)) return shared.lists;

  // Noted at the start: the reply may lack a change made while it was on its way.
  const version = { orgId, revision: getConnectionsRevision() };
  const request = { ...version, lists: requestLists(orgId) };
  inFlight.set(request);
  const isNewest = () => inFlight.get() === request;
  request.lists.then(
    (lists) => {
      if (!isNewest()) return;
      latest.set({ ...version, at: Date.now(), lists });
      inFlight.set(null);
    },
    () => isNewest() && inFlight.set(null),
  );
  return request.lists;
}

/** The last reply, for a screen to start from while it loads; undefined when it is old or a binding has changed. */
export function freshBindingLists(orgId: string): BindingLists | undefined {
  const last = latest.get();
  return last && isCurrent(last, orgId) && Date.now() - last.at < FRESH_FOR_MS
    ? last.lists
    : undefined;
}

async function requestLists(orgId: string): Promise<BindingLists> {
  const [systems, progress] = await Promise.all([
    connections.list(orgId),
    connections.progress(orgId),
  ]);
  return { systems, progress };
}
