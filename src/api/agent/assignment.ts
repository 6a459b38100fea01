import {
  boolean,
  flag,
  id,
  listOrEmpty,
  number,
  orElse,
  orNull,
  shape,
  string,
  strings,
  text,
  textOrNull,
  type Reader,
} from '../reply';

export type AssignmentCard = { what: string; when: string; points: string };

export type BacktestExample = string | { text?: string; title?: string; at?: string | null };

/** How often an assignment would have fired in the past. */
export type AssignmentBacktest = {
  days: number;
  would_fire: number;
  by_day?: number[];
  examples: BacktestExample[];
};

/** A change proposed in a thread, neither applied nor discarded yet. */
export type PendingAssignmentChange = {
  id: string;
  summary: string;
  title?: string | null;
  condition?: string | null;
  card?: Partial<AssignmentCard> | null;
  wake?: { text: string } | null;
  point_ids?: string[] | null;
  attachments?: string[] | null;
  backtest: AssignmentBacktest | null;
  warnings: string[];
  edits?: unknown;
  /** The answer card that shows the change. Absent and null differ: see `changeOutcome`. */
  card_at?: { change_id: string; dialog_id: string | null } | null;
  merged_ids: string[];
};

export type AssignmentVersion = {
  title?: string | null;
  condition?: string | null;
  card?: Partial<AssignmentCard> | null;
  backtest?: AssignmentBacktest | null;
};

export type AssignmentLogEntry = {
  id: string;
  /** "applied", or anything else for a proposal that was not. */
  outcome: string;
  merged_ids: string[];
  summary: string;
  before?: AssignmentVersion | null;
  after?: AssignmentVersion | null;
  by: { user_id: string; name: string } | null;
  at: string | null;
};

type Teammate = { user_id: string; name: string; avatar_url: string | null; role: string };

export type AssignmentRecipient = Teammate & { is_owner: boolean; is_me: boolean };

/** `reason` says why somebody can't be added. */
export type RecipientCandidate = Teammate & { available: boolean; reason: string | null };

/** A standing task that wakes on a schedule or an event and reports when there is something to say. */
export type Assignment = {
  id: string;
  /** "active", "paused", "deleted" or "draft". */
  status: string;
  title: string;
  short_title: string | null;
  paused_until: string | null;
  paused_reason: string | null;
  running: boolean;
  /** Why it can't check its data; trimmed, and null when it can. */
  broken_reason: string | null;
  /** `kind` is "event", or anything else for a schedule. */
  wake: { kind: string; text: string };
  card: AssignmentCard;
  condition: string;
  created_at: string | null;
  checked_at: string | null;
  last_run_at: string | null;
  next_run_at: string | null;
  last_release: { at: string; title: string | null } | null;
  last_message: { preview: string; at: string } | null;
  dialog_id: string | null;
  /** A number counts the unread releases. */
  unread: boolean | number;
  muted: boolean;
  icon: string;
  color: string;
  /** "widgets", "deck_vertical" or "deck_horizontal". */
  attachments: string[];
  point_ids: string[];
  recipients: AssignmentRecipient[];
  is_owner: boolean;
  warnings: string[];
  backtest: AssignmentBacktest | null;
  pending_change: PendingAssignmentChange | null;
  /** Newest first. */
  change_log: AssignmentLogEntry[];
  applied_change_ids: string[];
};

const teammate = { user_id: id, name: text, avatar_url: textOrNull, role: text };

const readExample = shape<Exclude<BacktestExample, string>>({ text, title: text, at: textOrNull });

const backtest = orNull(
  shape<AssignmentBacktest>({
    days: number,
    would_fire: number,
    by_day: listOrEmpty(number),
    examples: listOrEmpty((value) => (typeof value === 'string' ? value : readExample(value))),
  }),
);

const version = {
  title: textOrNull,
  condition: textOrNull,
  card: orNull(shape<AssignmentCard>({ what: text, when: text, points: text })),
  backtest,
};

const unread: Reader<boolean | number> = (value) =>
  typeof value === 'number' ? value : value === true;

export const readCandidate = shape<RecipientCandidate>({
  ...teammate,
  available: flag,
  reason: textOrNull,
});

export const readAssignment = shape<Assignment>({
  id,
  status: string,
  title: text,
  short_title: textOrNull,
  paused_until: textOrNull,
  paused_reason: textOrNull,
  running: flag,
  broken_reason: (value) => text(value).trim() || null,
  wake: orElse(shape<Assignment['wake']>({ kind: text, text }), { kind: '', text: '' }),
  card: orElse(shape<AssignmentCard>({ what: text, when: text, points: text }), {
    what: '',
    when: '',
    points: '',
  }),
  condition: text,
  created_at: textOrNull,
  checked_at: textOrNull,
  last_run_at: textOrNull,
  next_run_at: textOrNull,
  last_release: orNull(
    shape<NonNullable<Assignment['last_release']>>({ at: string, title: textOrNull }),
  ),
  last_message: orNull(
    shape<NonNullable<Assignment['last_message']>>({ at: string, preview: text }),
  ),
  dialog_id: textOrNull,
  unread,
  muted: flag,
  icon: text,
  color: text,
  attachments: strings,
  point_ids: strings,
  recipients: listOrEmpty(shape<AssignmentRecipient>({ ...teammate, is_owner: flag, is_me: flag })),
  is_owner: orElse(boolean, true),
  warnings: strings,
  backtest,
  pending_change: orNull(
    shape<PendingAssignmentChange>({
      id,
      summary: text,
      ...version,
      wake: orNull(shape<{ text: string }>({ text })),
      warnings: strings,
      merged_ids: strings,
    }),
  ),
  change_log: listOrEmpty(
    shape<AssignmentLogEntry>({
      id,
      outcome: text,
      merged_ids: strings,
      summary: text,
      before: orNull(shape<AssignmentVersion>(version)),
      after: orNull(shape<AssignmentVersion>(version)),
      by: orNull(shape<NonNullable<AssignmentLogEntry['by']>>({ user_id: text, name: text })),
      at: textOrNull,
    }),
  ),
  applied_change_ids: strings,
});
