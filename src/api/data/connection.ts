/** A connected data system with its bindings, each of which serves one or several points. */
export type ConnectedSystem = {
  plugin_id: string;
  title: string;
  category: string;
  max_connections_per_source?: number | null;
  bindings: Binding[];
};

export type Binding = {
  id: string;
  point_id: string;
  point_ids?: string[] | null;
  needs_action: boolean;
  health: string;
  connected_at: string;
  freshness?: {
    last_success_at: string | null;
    expected_every_minutes?: number | null;
    stale?: boolean;
  } | null;
  provides?: SourceFeed[] | null;
  storage?: { mode: string } | null;
  refresh?: RefreshCapability | null;
  problem?: SourceProblem | null;
  title?: string | null;
};

/** Whether the data can be reloaded by hand, and for which period. */
export type RefreshCapability = {
  supported: boolean;
  running: boolean;
  period: {
    supported: boolean;
    earliest: string | null;
    max_days: number;
    seconds_per_day: number;
  } | null;
};

export type SourceProblem = {
  code?: string | null;
  /** "permission", "config", or another value where one has to sign in again. */
  kind: string;
  missing_rights?: { code: string; name?: string | null }[] | null;
  rights_console?: string | null;
  login?: string | null;
};

/** One data set that a binding delivers, and how it is kept up to date. */
export type SourceFeed = {
  title: string;
  summary?: string;
  updated_at?: string | null;
  stale?: boolean;
  every_minutes?: number;
  kind?: string;
  history_from_connect?: boolean;
  history_since?: string;
  history_days?: number;
  windows?: UpdateWindow[];
  reconciled?: boolean;
  full_check_days?: number;
  rereads_all?: boolean;
};

/** The latest days of a data set that are read again, and when. */
export type UpdateWindow = {
  days?: number;
  every_minutes?: number;
  at_utc?: string;
  /** 0 is Sunday; absent where the days are read again daily. */
  weekday?: number;
};

export type IngestionProgress = {
  binding_id: string;
  plugin_id: string;
  point_id: string;
  title?: string;
  /** "detecting" at first, "done" at the end. */
  phase: string;
  last_sync_at?: string | null;
  /** The latest data, with which one can begin to work. */
  priority?: (LoadedDays & { done: boolean }) | null;
  history?: LoadedDays | null;
  history_from?: string | null;
  errors?: unknown[] | null;
};

type LoadedDays = { days_done: number; days_total: number; eta_minutes?: number | null };
