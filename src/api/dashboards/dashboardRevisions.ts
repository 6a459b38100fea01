import { api } from '../client';
import { path, query } from '../path';
import { flag, id, listOf, listOrEmpty, number, shape, strings, text, textOrNull } from '../reply';
import { changeOnce } from '../sendOnce';
import { periodDates, type PeriodDates, type PeriodKind, type WidgetSurface } from './period';

export type RevisionChange = {
  widget_id: string;
  widget_title: string;
  /** "created", "archived" or "restored"; anything else is an update. */
  action: string;
  summary: string;
  details?: string[] | null;
};

export type DashboardRevision = {
  id: string;
  number: number;
  /** "baseline" for the state that a dashboard began with. */
  source: string;
  summary: string;
  request_text?: string | null;
  /** Missing where the AI acted alone. */
  author_name?: string | null;
  author_avatar_url?: string | null;
  created_at: string;
  is_current: boolean;
  parent_revision_id?: string | null;
  changes: RevisionChange[];
};

export type ComparisonSide = {
  /** "ready", "absent", "archived" or "error"; anything else means that there is no picture. */
  state: string;
  body_html?: string | null;
  title?: string | null;
  version_id?: string | null;
};

export type RevisionComparison = {
  widget_id: string;
  period_type: PeriodKind;
  before: ComparisonSide;
  after: ComparisonSide;
};

type ComparisonParams = PeriodDates & { surface: WidgetSurface; period_type: PeriodKind };

const readRevision = shape<DashboardRevision>({
  id,
  number,
  summary: text,
  request_text: textOrNull,
  author_name: textOrNull,
  author_avatar_url: textOrNull,
  created_at: text,
  is_current: flag,
  parent_revision_id: textOrNull,
  changes: listOrEmpty(
    shape<RevisionChange>({
      widget_id: id,
      widget_title: text,
      summary: text,
      details: strings,
    }),
  ),
});

const readSide = shape<ComparisonSide>({ state: text, body_html: textOrNull, title: textOrNull });
const readComparison = shape<RevisionComparison>({ before: readSide, after: readSide });

/** Without a key: the service refuses a second rollback, because `expectedId` is no longer current after the first. */
const rollBack = (
  org: string,
  dashboard: string,
  url: string,
  expectedId: string,
  widget?: string,
) =>
  changeOnce<unknown>({
    async find() {
      const latest = await dashboardRevisions.dashboardRevisions(org, dashboard, { limit: 5 });
      // A colleague may have changed the dashboard meanwhile, or rolled back another widget of it.
      return latest.find(
        ({ source, parent_revision_id, changes }) =>
          source === 'rollback' &&
          parent_revision_id === expectedId &&
          changes.every(({ widget_id }) => widget_id === (widget ?? widget_id)),
      );
    },
    send: () => api(url, { method: 'POST', body: { expected_dashboard_revision_id: expectedId } }),
  });

/**
 * A dashboard's revisions. A rollback sends the revision it expects to be current, so that no newer change is lost.
 */
export const dashboardRevisions = {
  /** Newest first, from below `before_number` on. */
  dashboardRevisions: (
    org: string,
    dashboard: string,
    { limit, before_number }: { limit?: number; before_number?: number } = {},
  ) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/revisions` + query({ limit, before_number }),
    ).then(listOf(readRevision)),

  dashboardRevision: (org: string, dashboard: string, revision: string) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/revisions/${revision}`).then(readRevision),

  dashboardRevisionComparison: (
    org: string,
    dashboard: string,
    revision: string,
    widget: string,
    { surface, period_type, ...dates }: ComparisonParams,
  ) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/revisions/${revision}/widgets/${widget}/comparison` +
        query({ surface, period_type, ...periodDates(dates) }),
    ).then(readComparison),

  rollbackDashboardRevision: (
    org: string,
    dashboard: string,
    revision: string,
    expectedId: string,
  ) =>
    rollBack(
      org,
      dashboard,
      path`/orgs/${org}/dashboards/${dashboard}/revisions/${revision}/rollback`,
      expectedId,
    ),

  /** Brings back one widget as it was in the revision. */
  rollbackDashboardWidget: (
    org: string,
    dashboard: string,
    revision: string,
    widget: string,
    expectedId: string,
  ) =>
    rollBack(
      org,
      dashboard,
      path`/orgs/${org}/dashboards/${dashboard}/revisions/${revision}/widgets/${widget}/rollback`,
      expectedId,
      widget,
    ),
};
