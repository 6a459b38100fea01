/*
 * Reports what the signed-in member does, and reads back a member's history and single questions.
 * The reports are plain posts, while history and questions pass through `readPage` and
 * `readQuestion` before a caller gets them. History comes in pages: the `next_before` of one page
 * is the `before` of the next.
 */
import { api } from '../client';
import { path, query } from '../path';
import { id, listOf, orNull, shape, string, text, textOrNull } from '../reply';

/** One thing that the signed-in member did here. */
export type ActivityEvent = {
  occurred_at: string;
  kind: 'app_open' | 'dashboard_view' | 'report_view' | 'push_open';
  subject_id?: string;
  meta?: { period?: string; seconds?: number; push_kind?: string; target?: string };
};

/** One event of a member's history; the service adds kinds of its own to those of `ActivityEvent`. */
export type ActivityItem = {
  id: string;
  kind: string;
  occurred_at: string;
  subject_name: string | null;
  meta: { seconds?: number; period?: string; source?: string; message_id?: string } | null;
};

export type MemberQuestion = {
  asked_at: string;
  conversation_title?: string | null;
  question: string;
  answer?: string | null;
};

export type ActivityPage = { items: ActivityItem[]; next_before: string | null };

/**
 * `meta` may be null or an object, but none of its fields is named to the reader. Their types are
 * only declared here, so treat each one as possibly absent.
 */
const readPage = shape<ActivityPage>({
  items: listOf(
    shape<ActivityItem>({
      id,
      kind: text,
      occurred_at: string,
      subject_name: textOrNull,
      meta: orNull(shape({})),
    }),
  ),
  next_before: textOrNull,
});

const readQuestion = shape<MemberQuestion>({
  asked_at: text,
  conversation_title: textOrNull,
  question: string,
  answer: textOrNull,
});

/** Presence and member activity. */
export const activity = {
  // Only the ping is marked with `repeats`. A batch of events posted twice would hand the service
  // the same events twice.
  ping: (org: string) => api(path`/orgs/${org}/activity/ping`, { method: 'POST', repeats: true }),

  report: (org: string, events: ActivityEvent[]) =>
    api(path`/orgs/${org}/activity/events`, { method: 'POST', body: { events } }),

  question: (org: string, user: string, message: string) =>
    api(path`/orgs/${org}/members/${user}/activity/questions/${message}`).then(readQuestion),

  // Without options both values are undefined and leave the query, so the service decides where
  // the page starts and how long it is.
  ofMember: (
    org: string,
    user: string,
    { before, limit }: { before?: string | null; limit?: number } = {},
  ) => api(path`/orgs/${org}/members/${user}/activity` + query({ before, limit })).then(readPage),
};
