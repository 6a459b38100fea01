import type { AttachmentPayload } from '../attachmentPayload';
import { api } from '../client';
import { path, serviceUrl } from '../path';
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
export type ChangeAnchor = Record<string, unknown>;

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
  anchors?: (ChangeAnchor & { widget_title?: string })[] | null;
  focus_widget?: { widget_title: string } | null;
  attachments?: { id: string; name: string; mime: string }[] | null;
  result_revision_id?: string | null;
  result_items?: ChangeJobItem[] | null;
};

export type ChangeChatReply = {
  messages: ChangeChatMessage[];
  busy: boolean;
  active_job: DashboardChangeJob | null;
};

export type DashboardChangeStart = RequestScope &
  PeriodDates & {
    prompt: string;
    attachments: AttachmentPayload[];
    anchors?: ChangeAnchor[];
    focus_widget_id?: string | null;
    period_type?: PeriodKind;
    placeholder_dashboard_name?: string;
  };

/** Changes of a whole dashboard by the AI, and the conversation about them. */
export const dashboardChanges = {
  dashboardChangeStart: (org: string, dashboard: string, body: DashboardChangeStart) =>
    api<DashboardChangeJob>(path`/orgs/${org}/dashboards/${dashboard}/change-jobs`, {
      method: 'POST',
      body,
    }),

  dashboardChangeActiveJobs: (org: string) =>
    api<ActiveChangeJob[]>(path`/orgs/${org}/dashboard-change-jobs`),

  dashboardChangeJob: (org: string, job: string) =>
    api<DashboardChangeJob>(path`/orgs/${org}/dashboard-change-jobs/${job}`),

  dashboardChangeChat: (org: string, dashboard: string, periodType: PeriodKind = 'day') =>
    api<ChangeChatReply>(
      path`/orgs/${org}/dashboards/${dashboard}/change-chat?period_type=${periodType}`,
    ),

  dashboardChangeAttachmentUrl: (org: string, dashboard: string, attachment: string) =>
    serviceUrl(path`/orgs/${org}/dashboards/${dashboard}/change-attachments/${attachment}`),

  dashboardChangeAnswer: (
    org: string,
    job: string,
    answer: string,
    attachments: AttachmentPayload[] = [],
    extra: Partial<RequestScope> & { anchors?: ChangeAnchor[] } = {},
  ) =>
    api<DashboardChangeJob>(path`/orgs/${org}/dashboard-change-jobs/${job}/answer`, {
      method: 'POST',
      body: { answer, attachments, ...extra },
    }),

  dashboardChangeRetry: (org: string, job: string) =>
    api<DashboardChangeJob>(path`/orgs/${org}/dashboard-change-jobs/${job}/retry`, {
      method: 'POST',
    }),

  dashboardChangeCancel: (org: string, job: string) =>
    api<DashboardChangeJob>(path`/orgs/${org}/dashboard-change-jobs/${job}/cancel`, {
      method: 'POST',
    }),
};
