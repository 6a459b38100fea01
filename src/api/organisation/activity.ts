import { api } from '../client';
import { path, query } from '../path';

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

export type ActivityQuestion = {
  asked_at: string;
  conversation_title?: string | null;
  question: string;
  answer?: string | null;
};

/** Presence and member activity. */
export const activity = {
  ping: (org: string) => api(path`/orgs/${org}/activity/ping`, { method: 'POST' }),

  report: (org: string, events: ActivityEvent[]) =>
    api(path`/orgs/${org}/activity/events`, { method: 'POST', body: { events } }),

  question: (org: string, user: string, message: string) =>
    api<ActivityQuestion>(path`/orgs/${org}/members/${user}/activity/questions/${message}`),

  ofMember: (
    org: string,
    user: string,
    { before, limit }: { before?: string | null; limit?: number } = {},
  ) =>
    api<{ items: ActivityItem[]; next_before?: string | null }>(
      path`/orgs/${org}/members/${user}/activity` + query({ before, limit }),
    ),
};
