/*
 * Turns the systems of an organisation, each with its bindings, into flat rows for one point or
 * for every point. Progress arrives as a separate list and is joined to a binding by its id. The
 * status is worked out here once, from the binding and its progress together, so that later steps
 * needn't combine them again.
 */
import type {
  Binding,
  ConnectedSystem,
  IngestionProgress,
  RefreshCapability,
  SourceFeed,
  SourceProblem,
} from '@/api/data/connection';

export type SourceStatus = 'error' | 'syncing' | 'stale' | 'active';

/** A binding as seen from one of its points. */
export type PointConnection = {
  bindingId: string;
  pluginId: string;
  /** The system's title; the user's own name for the binding is `label`. */
  title: string;
  category: string;
  status: SourceStatus;
  connectedAt: string;
  lastSyncAt: string | null;
  progress: IngestionProgress | null;
  health: string;
  problem: SourceProblem | null;
  provides: SourceFeed[];
  storage: { mode: string } | null;
  refresh: RefreshCapability | null;
  label: string | null;
};

export function flattenPointConnections(
  systems: ConnectedSystem[],
  progress: IngestionProgress[],
  pointId: string,
): PointConnection[] {
  // If two entries name the same binding, the later one wins.
  const progressOf = new Map(progress.map((entry) => [entry.binding_id, entry]));
  return systems.flatMap((system) =>
    system.bindings
      .filter((binding) => pointIdsOf(binding).includes(pointId))
      .map((binding) => toPointConnection(system, binding, progressOf.get(binding.id) ?? null)),
  );
}

/** The bindings of each point that has any, without the paused ones. */
export function groupOrgConnections(
  systems: ConnectedSystem[],
  progress: IngestionProgress[],
): Map<string, PointConnection[]> {
  // The set visits a point once, however many bindings share it. A point whose bindings are all
  // paused keeps its key, with an empty list.
  const pointIds = new Set(systems.flatMap(({ bindings }) => bindings.flatMap(pointIdsOf)));
  return new Map(
    [...pointIds].map((id) => [
      id,
      flattenPointConnections(systems, progress, id).filter(({ health }) => health !== 'paused'),
    ]),
  );
}

/**
 * Text of nothing but spaces counts as no label, so callers can test for null alone.
 */
export function cleanLabel(label: string | null | undefined): string | null {
  return label?.trim() || null;
}

/**
 * A non-empty `point_ids` replaces `point_id` rather than adding to it; an empty or absent list
 * falls back to the single point.
 */
export function pointIdsOf({ point_id, point_ids }: Binding): string[] {
  return point_ids?.length ? point_ids : [point_id];
}

function toPointConnection(
  system: ConnectedSystem,
  binding: Binding,
  progress: IngestionProgress | null,
): PointConnection {
  return {
    bindingId: binding.id,
    pluginId: system.plugin_id,
    title: system.title,
    category: system.category,
    status: statusOf(binding, progress),
    connectedAt: binding.connected_at,
    lastSyncAt: binding.freshness
      ? binding.freshness.last_success_at
      : (progress?.last_sync_at ?? null),
    progress,
    health: binding.health,
    problem: binding.problem ?? null,
    provides: binding.provides ?? [],
    storage: binding.storage ?? null,
    refresh: binding.refresh ?? null,
    label: cleanLabel(binding.title),
  };
}

/**
 * The order of the checks is the priority: a binding that needs action is an error even while it
 * loads, and one that loads isn't called stale. Without a progress entry the loading check is
 * skipped. A single stale feed is enough to make the whole binding stale.
 */
function statusOf(binding: Binding, progress: IngestionProgress | null): SourceStatus {
  if (binding.needs_action || binding.health === 'needs_action') return 'error';
  if (progress && progress.phase !== 'done') return 'syncing';
  return binding.health === 'stale' || binding.provides?.some(({ stale }) => stale)
    ? 'stale'
    : 'active';
}
