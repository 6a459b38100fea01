/*
 * Starts AI work on widgets and reads how it is getting on. A single widget is made or changed by
 * a job: `startCreateJob` or `startEditJob` begins it, and `agentJob` reads it again in the same
 * shape until its status says that it has ended. Several widgets at once go through `bulkCreate`
 * and `bulkJob`, whose job has a shape of its own. `createByAgent` and `editByAgent` post to other
 * addresses and hand back the reply without a reader.
 */
import { api } from '../client';
import { startsJob } from '../jobs/startJob';
import { path } from '../path';
import {
  flag,
  id,
  listOrEmpty,
  numberOrNull,
  oneOf,
  orElse,
  orNull,
  progressOf,
  shape,
  string,
  strings,
  text,
  textOrNull,
} from '../reply';
import type { PeriodKind, WidgetSurface } from './period';

export type WidgetScope = WidgetSurface | 'both';

/** For which layouts a change is meant, and whether the user said so. */
export type RequestScope = {
  preview_surface: WidgetSurface;
  /**
   * May be wider than `preview_surface`: a request made while previewing 'mobile' can be meant for
   * 'both'.
   */
  scope: WidgetScope;
  scope_explicit: boolean;
};

export type WidgetEditPlan = { presentation_targets: WidgetSurface[]; data_change: boolean };

export type WidgetAgentJob = {
  /** The `progress_id` that the job was started with. */
  id: string;
  /** "succeeded" or "failed" at the end; anything else means that it goes on. */
  status: string;
  steps: string[];
  review_progress?: {
    phase: string;
    /**
     * Either surface may be absent, so look for it before reading its status.
     */
    targets: Partial<Record<WidgetSurface, { status: string; message?: string | null }>>;
  } | null;
  edit_plan?: WidgetEditPlan | null;
  created_at?: string | null;
  completed_at?: string | null;
  duration_ms?: number | null;
  requested_scope?: WidgetScope | null;
  resolved_scope?: WidgetScope | null;
  error?: { code: string } | null;
  result?: {
    widget_id: string;
    version_id: string;
    title: string;
    answer: string;
    edit_plan?: WidgetEditPlan | null;
  } | null;
};

export type WidgetBulkJob = {
  status: 'planning' | 'running' | 'done' | 'failed';
  items: BulkItem[];
};

type BulkItem = { title?: string | null; status?: string | null };

/**
 * `NonNullable` takes null and undefined away, so the reader can describe the object alone while
 * the `orNull` around it deals with null.
 */
type Review = NonNullable<WidgetAgentJob['review_progress']>;

/**
 * Used twice in a job: for the plan on the job itself and for the one inside its result.
 */
const readPlan = orNull(
  shape<WidgetEditPlan>({
    presentation_targets: listOrEmpty(oneOf(['mobile', 'desktop'] as const)),
    data_change: flag,
  }),
);

/**
 * A target that can't be read becomes undefined, so it doesn't cost the reader the other surface
 * or the phase.
 */
const readTarget = orElse(
  shape<{ status: string; message?: string | null }>({ status: text, message: textOrNull }),
  undefined,
);

const readJob = shape<WidgetAgentJob>({
  id,
  status: string,
  steps: strings,
  review_progress: orNull(
    shape<Review>({
      phase: text,
      targets: shape<Review['targets']>({ mobile: readTarget, desktop: readTarget }),
    }),
  ),
  edit_plan: readPlan,
  created_at: textOrNull,
  completed_at: textOrNull,
  duration_ms: numberOrNull,
  result: orNull(
    shape<NonNullable<WidgetAgentJob['result']>>({
      widget_id: text,
      version_id: text,
      title: text,
      answer: text,
      edit_plan: readPlan,
    }),
  ),
});

/**
 * Unlike the open `status` of an agent job, this one is typed as one of four values, so a new
 * value has to be added here and in `WidgetBulkJob`.
 */
const readBulkJob = shape<WidgetBulkJob>({
  status: progressOf(['planning', 'running', 'done', 'failed'], 'running'),
  items: listOrEmpty(shape<BulkItem>({ title: textOrNull, status: textOrNull })),
});

/** Widgets that the AI makes or changes. */
export const widgetJobs = {
  createByAgent: (org: string, dashboard: string, body: object) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/create`, { method: 'POST', body }),

  editByAgent: (org: string, dashboard: string, widget: string, body: object) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/edit`, {
      method: 'POST',
      body,
    }),

  // The caller supplies `progress_id`, and the job takes it as its `id`. So the caller knows what
  // to ask `agentJob` for even before this reply arrives.
  startCreateJob: (
    org: string,
    dashboard: string,
    body: { prompt: string; period_type: PeriodKind; progress_id: string },
  ) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/create-job`, {
      ...startsJob,
      body,
    }).then(readJob),

  startEditJob: (
    org: string,
    dashboard: string,
    widget: string,
    body: RequestScope & { prompt: string; progress_id: string },
  ) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/edit-job`, {
      ...startsJob,
      body,
    }).then(readJob),

  agentJob: (org: string, job: string) =>
    api(path`/orgs/${org}/widget-agent-jobs/${job}`).then(readJob),

  bulkCreate: (org: string, dashboard: string, body: object) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/bulk-create`, { method: 'POST', body }),

  // The id may come from a confirmed first-dashboard plan, which carries it as `bulk_job_id`.
  bulkJob: (org: string, job: string) =>
    api(path`/orgs/${org}/widget-bulk-jobs/${job}`).then(readBulkJob),
};
