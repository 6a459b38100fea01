/*
 * Turns raw replies about connected systems and their loading progress into the types of the
 * connection module. Small readers for feeds, refreshing and bindings are nested in the two
 * exported ones, with fallbacks where a field may be absent.
 */
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  number,
  numberOrNull,
  numberOrZero,
  orElse,
  orNull,
  shape,
  string,
  text,
  textOrNull,
} from '../reply';
import type {
  Binding,
  ConnectedSystem,
  IngestionProgress,
  RefreshCapability,
  SourceFeed,
  SourceProblem,
  UpdateWindow,
} from './connection';

const maybeText = orElse(string, undefined);
/**
 * Absent stays undefined instead of 0, since 0 has a meaning of its own: as a weekday it is
 * Sunday, so a daily window would turn into a weekly one.
 */
const maybeNumber = orElse(number, undefined);

const readFeed = shape<SourceFeed>({
  title: string,
  summary: maybeText,
  updated_at: textOrNull,
  stale: flag,
  every_minutes: maybeNumber,
  history_from_connect: flag,
  history_since: maybeText,
  history_days: maybeNumber,
  windows: listOrEmpty(
    shape<UpdateWindow>({
      days: maybeNumber,
      every_minutes: maybeNumber,
      at_utc: maybeText,
      weekday: maybeNumber,
    }),
  ),
  reconciled: flag,
  full_check_days: maybeNumber,
  rereads_all: flag,
});

/** For a period whose longest length the service doesn't name. */
const DEFAULT_MAX_DAYS = 31;

/**
 * A period without max_days gets 31, while a missing period as a whole stays null.
 */
const readRefresh = shape<RefreshCapability>({
  supported: flag,
  running: flag,
  period: orNull(
    shape<NonNullable<RefreshCapability['period']>>({
      supported: flag,
      earliest: textOrNull,
      max_days: orElse(number, DEFAULT_MAX_DAYS),
      seconds_per_day: numberOrZero,
    }),
  ),
});

/**
 * An empty point_ids loses nothing, as code that looks for a binding's points checks point_id as
 * well.
 */
const readBinding = shape<Binding>({
  id,
  point_id: text,
  point_ids: listOrEmpty(id),
  needs_action: flag,
  health: text,
  connected_at: text,
  freshness: orNull(shape({ last_success_at: textOrNull })),
  provides: listOrEmpty(readFeed),
  storage: orNull(shape({ mode: text })),
  refresh: orNull(readRefresh),
  problem: orNull(
    shape<SourceProblem>({ kind: text, rights_console: textOrNull, login: textOrNull }),
  ),
  title: textOrNull,
});

export const readConnectedSystem = shape<ConnectedSystem>({
  plugin_id: id,
  title: text,
  category: text,
  bindings: listOf(readBinding),
});

/**
 * Shared by both stages of loading. days_total may be 0, so check it before dividing; a null
 * eta_minutes means no estimate, not that loading is about to end.
 */
const loadedDays = { days_done: numberOrZero, days_total: numberOrZero, eta_minutes: numberOrNull };

export const readProgress = shape<IngestionProgress>({
  binding_id: id,
  phase: text,
  last_sync_at: textOrNull,
  priority: orNull(shape({ ...loadedDays, done: flag })),
  history: orNull(shape(loadedDays)),
  history_from: textOrNull,
  errors: listOrEmpty((error) => error),
});
