import { id, listOf, numberOrZero, orNull, shape, text, textOrNull } from '../reply';

export type AssignmentRun = {
  id: string;
  /** "pending" or "running", then "sent", "skipped" or "failed". */
  status: string;
  /** "schedule", "event", "manual" or "preview". Journal days leave it out, and the three times below. */
  trigger?: string;
  created_at: string;
  started_at?: string | null;
  finished_at?: string | null;
  scheduled_for?: string | null;
  title: string | null;
  /** Why it was skipped or failed. */
  reason: string | null;
  message_id: string | null;
};

export const readRun = shape<AssignmentRun>({
  id,
  status: text,
  created_at: text,
  title: textOrNull,
  reason: textOrNull,
  message_id: textOrNull,
});

export type JournalDay = {
  /** "2026-03-05" */
  date: string;
  total: number;
  sent: number;
  skipped: number;
  failed: number;
};

export type RunJournal = { days: JournalDay[]; today: string | null; keep_days: number };

export type JournalDayPage = { runs: AssignmentRun[]; next_cursor: string | null };

/** One date that can't be read would hide every day of the journal. */
const day = (value: unknown) => id(/^\d{4}-\d\d-\d\d$/.exec(text(value))?.[0]);

export const readJournal = shape<RunJournal>({
  days: listOf(
    shape<JournalDay>({
      date: day,
      total: numberOrZero,
      sent: numberOrZero,
      skipped: numberOrZero,
      failed: numberOrZero,
    }),
  ),
  today: orNull(day),
  keep_days: numberOrZero,
});

export const readJournalDay = shape<JournalDayPage>({
  runs: listOf(readRun),
  next_cursor: textOrNull,
});
