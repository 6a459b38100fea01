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
import { sendOnce, type Identified } from '../sendOnce';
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

export type SentAnchor = ChangeAnchor & { widget_title: string };

export type ChangeAttachment = { id: string; name: string; mime: string };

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

export type DashboardChangeStart = Partial<RequestScope> &
  PeriodDates & {
    prompt: string;
    attachments?: AttachmentPayload[];
    anchors?: ChangeAnchor[];
    focus_widget_id?: string | null;
    period_type?: PeriodKind;
    placeholder_dashboard_name?: string;
  };

const readItems = listOrEmpty(shape<ChangeJobItem>({ action: text, title: text }));

const readItemProgress = shape<ChangeItemProgress>({
  stage: text,
  label: text,
  started_at: text,
  updated_at: text,
  variants: listOrEmpty(shape<Record<WidgetSurface, string>>({})),
});

function readProgress(value: unknown): Record<string, ChangeItemProgress> {
  const entries = Object.entries(isRecord(value) ? value : {}).filter(([, entry]) =>
    isRecord(entry),
  );
  return Object.fromEntries(entries.map(([index, entry]) => [index, readItemProgress(entry)]));
}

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

async function messagesOfJob(org: string, jobId: string) {
  const job = await dashboardChanges.dashboardChangeJob(org, jobId);
  const period = job.period_type ?? undefined;
  return (await dashboardChanges.dashboardChangeChat(org, job.dashboard_id, period)).messages;
}

async function jobOfMessage(org: string, text: string, messages: ChangeChatMessage[]) {
  const said = messages.find(({ role, content }) => role === 'user' && content === text);
  return said && dashboardChanges.dashboardChangeJob(org, said.job_id);
}

/** Changes of a whole dashboard by the AI, and the conversation about them. */
export const dashboardChanges = {
  /** `shown` are the messages that are known already. */
  dashboardChangeStart: (
    org: string,
    dashboard: string,
    body: DashboardChangeStart,
    shown?: Identified[],
  ) =>
    sendOnce({
      key: ['change', org, dashboard, body.prompt],
      before: shown,
      look: async () =>
        (await dashboardChanges.dashboardChangeChat(org, dashboard, body.period_type)).messages,
      find: (added) => jobOfMessage(org, body.prompt, added),
      send: () =>
        api(path`/orgs/${org}/dashboards/${dashboard}/change-jobs`, {
          method: 'POST',
          body,
        }).then(readJob),
    }),

  dashboardChangeActiveJobs: (org: string) =>
    api(path`/orgs/${org}/dashboard-change-jobs`).then<ActiveChangeJob[]>(listOf(readJob)),

  dashboardChangeJob: (org: string, job: string) =>
    api(path`/orgs/${org}/dashboard-change-jobs/${job}`).then(readJob),

  dashboardChangeChat: (org: string, dashboard: string, periodType: PeriodKind = 'day') =>
    api(path`/orgs/${org}/dashboards/${dashboard}/change-chat?period_type=${periodType}`).then(
      readChat,
    ),

  dashboardChangeAttachmentUrl: (org: string, dashboard: string, attachment: string) =>
    serviceUrl(path`/orgs/${org}/dashboards/${dashboard}/change-attachments/${attachment}`),

  dashboardChangeAnswer: (
    org: string,
    job: string,
    answer: string,
    attachments: AttachmentPayload[] = [],
    extra: Partial<RequestScope> & { anchors?: ChangeAnchor[] } = {},
    shown?: Identified[],
  ) =>
    sendOnce({
      key: ['answer', org, job, answer],
      before: shown,
      look: () => messagesOfJob(org, job),
      find: (added) => jobOfMessage(org, answer, added),
      send: () =>
        api(path`/orgs/${org}/dashboard-change-jobs/${job}/answer`, {
          method: 'POST',
          body: { answer, attachments, ...extra },
        }).then(readJob),
    }),

  dashboardChangeRetry: (org: string, job: string) =>
    sendOnce({
      key: ['retry', org, job],
      before: [],
      look: async () => [await dashboardChanges.dashboardChangeJob(org, job)],
      find: (jobs) => jobs.find(({ status }) => !['failed', 'conflict'].includes(status)),
      send: () =>
        api(path`/orgs/${org}/dashboard-change-jobs/${job}/retry`, {
          method: 'POST',
        }).then(readJob),
    }),

  dashboardChangeCancel: (org: string, job: string) =>
    api(path`/orgs/${org}/dashboard-change-jobs/${job}/cancel`, {
      method: 'POST',
      repeats: true,
    }).then(readJob),
};
