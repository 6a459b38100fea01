/*
 * Starts, follows, answers, retries and cancels AI change jobs, and reads the chat about them. A
 * POST without a reply may still have been carried out, so starting and answering hand `sendOnce`
 * a way to look into the chat, to recognise the user's own message there, and to fetch the job
 * that the message names. A retry is recognised by the job's status instead, and a cancel may
 * simply be repeated. Replies of jobs and chats pass through the readers `readJob` and `readChat`
 * before callers get them.
 */
import { isRecord } from '@/lib/isRecord';
import type { AttachmentPayload } from '../attachmentPayload';
import { api } from '../client';
import { path, serviceUrl } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  number,
  numberOrZero,
  orNull,
  shape,
  strings,
  text,
  textOrNull,
} from '../reply';
import { areSameFileNames, isSameText } from '../sameText';
import { changeOnce, sendOnce } from '../sendOnce';
import type { PeriodDates, PeriodKind, WidgetSurface } from './period';
import type { RequestScope, WidgetScope } from './widgetJobs';

export type ChangeJobItem = {
  operation_id?: string;
  /** "create", "update", or "keep" for a widget that stays as it is. */
  action: string;
  title: string;
  status: 'pending' | 'running' | 'ready' | 'done' | 'failed';
  widget_id?: string | null;
  /** Without one the item belongs to every period. */
  period_type?: PeriodKind | null;
  attempt?: number;
  design_scope?: string | null;
  choose_variant?: boolean;
};

export type ChangeItemProgress = {
  stage: string;
  label: string;
  started_at: string;
  updated_at: string;
  /**
   * Each entry holds one string per widget surface.
   */
  variants?: Record<WidgetSurface, string>[];
};

/** The fields shared by the active-jobs list and a single job. */
export type ActiveChangeJob = {
  id: string;
  dashboard_id: string;
  dashboard_name: string;
  /** "planning", "awaiting_answer", "running", "done", "failed" or "conflict"; any other value means idle. */
  status: string;
  items_ready: number;
  items_total: number;
  created_at: string;
  period_type?: PeriodKind | null;
  items: ChangeJobItem[];
};

export type DashboardChangeJob = ActiveChangeJob & {
  selection?: { intent?: string; preview_surface?: WidgetSurface; scope?: WidgetScope } | null;
  /** Keyed by the item's index in `items`. */
  progress?: Record<string, ChangeItemProgress> | null;
  summary?: string | null;
  result_revision_id?: string | null;
  /** The dashboard had a job already, and this is that one. */
  reused?: boolean;
};

/** A comment that the user pinned to a widget. */
export type ChangeAnchor = {
  number: number;
  widget_id: string;
  surface: 'feed' | 'sheet';
  comment: string;
  /** A fraction of the page's width. */
  fx: number;
  /** Pixels from the top of the page. */
  py: number;
  target_kind: string;
  target_label: string;
  frame_fx?: number;
  frame_fy?: number;
};

/**
 * The form in which a pin comes back with a message; a request sends it without the widget's
 * title.
 */
export type SentAnchor = ChangeAnchor & { widget_title: string };

export type ChangeAttachment = { id: string; name: string; mime: string };

/**
 * `job_id` ties a message to its job, and `role` tells the user's own messages, the only ones that
 * `isMessageOf` accepts.
 */
export type ChangeChatMessage = {
  id: string;
  job_id: string;
  role: string;
  kind: string;
  content: string;
  options?: string[] | null;
  created_at: string;
  author_name?: string | null;
  author_avatar_url?: string | null;
  anchors?: SentAnchor[] | null;
  focus_widget?: { widget_title: string } | null;
  attachments?: ChangeAttachment[] | null;
  result_revision_id?: string | null;
  result_items?: ChangeJobItem[] | null;
};

export type ChangeChatReply = {
  messages: ChangeChatMessage[];
  busy: boolean;
  active_job: DashboardChangeJob | null;
};

/**
 * Sent whole as the request's body. Only the prompt, pins, file names, period and focused widget
 * serve to recognise the request again.
 */
export type DashboardChangeStart = Partial<RequestScope> &
  PeriodDates & {
    prompt: string;
    attachments?: AttachmentPayload[];
    anchors?: ChangeAnchor[];
    focus_widget_id?: string | null;
    period_type?: PeriodKind;
    placeholder_dashboard_name?: string;
  };

/**
 * Only `action` and `title` get a reader of their own here; for the other fields, `status` among
 * them, the type alone speaks.
 */
const readItems = listOrEmpty(shape<ChangeJobItem>({ action: text, title: text }));

const readItemProgress = shape<ChangeItemProgress>({
  stage: text,
  label: text,
  started_at: text,
  updated_at: text,
  variants: listOrEmpty(shape<Record<WidgetSurface, string>>({})),
});

/**
 * Anything but a record gives an empty result, and entries that are not records are dropped. The
 * others keep their keys: from `{ "0": {…}, "2": null }` only "0" remains, still pointing at the
 * first of `items`.
 */
function readProgress(value: unknown): Record<string, ChangeItemProgress> {
  const entries = Object.entries(isRecord(value) ? value : {}).filter(([, entry]) =>
    isRecord(entry),
  );
  return Object.fromEntries(entries.map(([index, entry]) => [index, readItemProgress(entry)]));
}

/**
 * Used for single jobs, the list of active jobs and the chat's `active_job` alike, so a field
 * added here is read in all three.
 */
const readJob = shape<DashboardChangeJob>({
  id,
  dashboard_name: text,
  status: text,
  items_ready: numberOrZero,
  items_total: numberOrZero,
  created_at: text,
  items: readItems,
  progress: readProgress,
  summary: text,
  result_revision_id: textOrNull,
});

const readMessage = shape<ChangeChatMessage>({
  id,
  content: text,
  options: strings,
  created_at: text,
  author_name: textOrNull,
  author_avatar_url: textOrNull,
  anchors: listOrEmpty(shape<SentAnchor>({ number, comment: text, widget_title: text })),
  focus_widget: orNull(shape<{ widget_title: string }>({ widget_title: text })),
  attachments: listOrEmpty(shape<ChangeAttachment>({ id, name: text, mime: text })),
  result_revision_id: textOrNull,
  result_items: readItems,
});

const readChat = shape<ChangeChatReply>({
  messages: listOf(readMessage),
  busy: flag,
  active_job: orNull(readJob),
});

type Said = {
  text: string;
  anchors?: readonly ChangeAnchor[];
  /** Not compared when absent. */
  fileNames?: string[];
};

/**
 * Position, surface and target are not compared: two pins on one widget with the same comment
 * count as the same.
 */
const isSameAnchor = (stored: ChangeAnchor, sent: ChangeAnchor) =>
  stored.widget_id === sent.widget_id && isSameText(stored.comment, sent.comment);
/**
 * Null and missing lists give an empty list. `isMessageOf` does compare an empty list, so a
 * request without files does not match a message that has some.
 */
const namesOf = (files: readonly { name: string }[] | null | undefined) =>
  (files ?? []).map(({ name }) => name);

/** Whether the message is this request. Requests of pins alone share their text. */
export function isMessageOf(message: ChangeChatMessage, { text, anchors = [], fileNames }: Said) {
  // Null and missing pins count as none. The lengths are compared as well, because `every` looks
  // only at the sent pins: one sent pin A would otherwise match a stored message with A and B.
  const stored = message.anchors ?? [];
  return (
    message.role === 'user' &&
    isSameText(message.content, text) &&
    stored.length === anchors.length &&
    anchors.every((sent) => stored.some((one) => isSameAnchor(one, sent))) &&
    (!fileNames || areSameFileNames(namesOf(message.attachments), fileNames))
  );
}

/** Each start makes a job of its own, which its messages name. */
const jobsIn = (messages: readonly ChangeChatMessage[]) =>
  messages.map((message) => ({ ...message, id: message.job_id }));

/**
 * The chat is asked for by dashboard and period, which only the job knows, so the job has to be
 * fetched first.
 */
async function messagesOfJob(org: string, jobId: string) {
  const job = await dashboardChanges.dashboardChangeJob(org, jobId);
  // Null has to become undefined, or the default period of `dashboardChangeChat` would not apply.
  const period = job.period_type ?? undefined;
  return (await dashboardChanges.dashboardChangeChat(org, job.dashboard_id, period)).messages;
}

/**
 * Takes the first message that matches; without one it returns undefined and asks for no job. It
 * goes by `job_id`, so it also works on messages whose `id` was replaced by `jobsIn`.
 */
async function jobOfMessage(org: string, said: Said, messages: ChangeChatMessage[]) {
  const message = messages.find((one) => isMessageOf(one, said));
  return message && dashboardChanges.dashboardChangeJob(org, message.job_id);
}

/** Changes of a whole dashboard by the AI, and the conversation about them. */
export const dashboardChanges = {
  /** `seen` are the messages that the user sees while asking. */
  dashboardChangeStart(
    org: string,
    dashboard: string,
    body: DashboardChangeStart,
    seen?: readonly ChangeChatMessage[],
  ) {
    const { prompt, anchors, period_type, focus_widget_id } = body;
    // Built once, so that the key and the search in the chat compare the same words, pins and file
    // names.
    const said = { text: prompt, anchors, fileNames: namesOf(body.attachments) };
    // The ids in `seen`, `look` and `idsOf` must be of one kind. Here they are job ids, which is
    // why both message lists go through `jobsIn`.
    return sendOnce({
      kind: 'change',
      key: [org, dashboard, said, period_type, focus_widget_id],
      seen: seen && jobsIn(seen),
      // Looks at the chat of the period that the request names, or of the day if it names none.
      look: async () =>
        jobsIn((await dashboardChanges.dashboardChangeChat(org, dashboard, period_type)).messages),
      find: (added) => jobOfMessage(org, said, added),
      send: () =>
        api(path`/orgs/${org}/dashboards/${dashboard}/change-jobs`, {
          method: 'POST',
          body,
        }).then(readJob),
      // A reused job existed before this request, so its id is not given as a new one.
      idsOf: (job) => (job.reused ? [] : [job.id]),
    });
  },

  dashboardChangeActiveJobs: (org: string) =>
    api(path`/orgs/${org}/dashboard-change-jobs`).then<ActiveChangeJob[]>(listOf(readJob)),

  dashboardChangeJob: (org: string, job: string) =>
    api(path`/orgs/${org}/dashboard-change-jobs/${job}`).then(readJob),

  // A chat belongs to one period; a caller that leaves it out gets the messages of the day.
  dashboardChangeChat: (org: string, dashboard: string, periodType: PeriodKind = 'day') =>
    api(path`/orgs/${org}/dashboards/${dashboard}/change-chat?period_type=${periodType}`).then(
      readChat,
    ),

  dashboardChangeAttachmentUrl: (org: string, dashboard: string, attachment: string) =>
    serviceUrl(path`/orgs/${org}/dashboards/${dashboard}/change-attachments/${attachment}`),

  dashboardChangeAnswer(
    org: string,
    job: string,
    answer: string,
    attachments: AttachmentPayload[] = [],
    extra: Partial<RequestScope> & { anchors?: ChangeAnchor[] } = {},
    seen?: readonly ChangeChatMessage[],
  ) {
    const said = { text: answer, anchors: extra.anchors, fileNames: namesOf(attachments) };
    return sendOnce({
      kind: 'message',
      key: [org, job, said],
      seen,
      // The chat may hold messages of other jobs on the same dashboard. Without the filter, a
      // "yes" given to another job could pass for this answer.
      look: async () => (await messagesOfJob(org, job)).filter(({ job_id }) => job_id === job),
      find: (added) => jobOfMessage(org, said, added),
      send: () =>
        api(path`/orgs/${org}/dashboard-change-jobs/${job}/answer`, {
          method: 'POST',
          body: { answer, attachments, ...extra },
        }).then(readJob),
      // The reply names the job, not the message.
      idsOf: () => [],
    });
  },

  dashboardChangeRetry: (org: string, job: string) =>
    changeOnce({
      key: ['retry', org, job],
      // A job that is still "failed" or in "conflict" shows no sign of the retry, so nothing is
      // found. Any other status, such as "running" or "done", means that the retry got through,
      // and the job itself serves as the reply.
      async find() {
        const latest = await dashboardChanges.dashboardChangeJob(org, job);
        return ['failed', 'conflict'].includes(latest.status) ? undefined : latest;
      },
      send: () =>
        api(path`/orgs/${org}/dashboard-change-jobs/${job}/retry`, {
          method: 'POST',
        }).then(readJob),
    }),

  // `api` does not repeat a POST by itself. `repeats` allows it here, so the service may get the
  // same cancel twice.
  dashboardChangeCancel: (org: string, job: string) =>
    api(path`/orgs/${org}/dashboard-change-jobs/${job}/cancel`, {
      method: 'POST',
      repeats: true,
    }).then(readJob),
};
