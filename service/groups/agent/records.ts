import type { AgentAnswer } from '../../../src/api/agent/answer.ts';
import type { Assignment, AssignmentLogEntry } from '../../../src/api/agent/assignment.ts';
import type {
  AgentAttachment,
  AgentFeedback,
  AgentVerification,
  AgentWidget,
} from '../../../src/api/agent/message.ts';
import type { Deck } from '../../decks/deck.ts';
import type { Language, Phrase } from '../../language.ts';
import type { Name } from '../../world/names.ts';

export type StoredMessage = {
  id: string;
  role: 'user' | 'assistant';
  text: Name;
  created_at: string;
  /** Set on an assignment's release. */
  releaseTitle?: Name;
  /** The rest of the structured answer, whose short text is `text`. */
  extras?: (language: Language) => Partial<AgentAnswer>;
  widgets?: (language: Language) => AgentWidget[];
  verification?: AgentVerification;
  /** A deck that was asked for; those of releases follow from their assignment. */
  deck?: Deck['orientation'];
  attachments?: AgentAttachment[];
  feedback?: AgentFeedback;
};

export type StoredFile = { id: string; path: string; mime: string; bytes: Buffer };

/** Belongs to one person; each recipient of an assignment has a thread of their own. */
export type StoredDialog = {
  id: string;
  personId: string;
  kind: 'dialog' | 'service';
  title: Name | null;
  pinned: boolean;
  assignment_id: string | null;
  created_at: string;
  last_read_at: string | null;
  /** Oldest first. */
  messages: StoredMessage[];
  files: StoredFile[];
};

export type StoredAssignment = Pick<
  Assignment,
  | 'id'
  | 'status'
  | 'paused_until'
  | 'running'
  | 'created_at'
  | 'checked_at'
  | 'last_run_at'
  | 'next_run_at'
  | 'icon'
  | 'color'
  | 'attachments'
  | 'point_ids'
> & {
  ownerId: string;
  /** The owner is one of them. */
  recipientIds: string[];
  mutedBy: string[];
  title: Name;
  short_title: Name | null;
  wake: { kind: 'event' | 'schedule'; text: Phrase };
  what: Name;
  condition: Name;
  broken_reason: Phrase | null;
  backtest: { days: number; would_fire: number } | null;
  /** Which of the sample releases it writes; without one it asks the analyst. */
  about?: string;
  /** The dialog whose answer proposed it. */
  proposedIn?: string;
  pending?: StoredChange;
  /** Newest first, as are the runs; a sample's runs are made when they are first read. */
  log?: (StoredChange & Pick<AssignmentLogEntry, 'outcome' | 'by' | 'at'>)[];
  runs?: StoredRun[];
};

/** What a change can alter. */
export type Terms = Pick<StoredAssignment, 'wake' | 'condition' | 'backtest'>;

export type StoredChange = {
  id: string;
  /** The dialog that holds its card. */
  dialogId: string;
  merged_ids: string[];
  summary: string;
  before: Terms;
  after: Terms;
};

export type StoredRun = {
  id: string;
  status: 'running' | 'sent' | 'skipped' | 'failed';
  trigger: string;
  created_at: string;
  /** The time of its message in the recipients' threads. */
  released_at?: string;
  title?: Name;
  reason?: Name;
};

export type AgentData = { assignments: StoredAssignment[]; dialogs: StoredDialog[] };
