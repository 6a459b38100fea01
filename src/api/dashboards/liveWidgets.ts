import { api } from '../client';
import { path, query, serviceUrl } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  orElse,
  orNull,
  shape,
  string,
  text,
  textOrNull,
} from '../reply';
import { isSameText } from '../sameText';
import { sendOnce } from '../sendOnce';
import { SLOW_OPERATION_MS } from '../transport/timeLimits';
import { periodDates, type PeriodKind, type PeriodParams } from './period';

/** An action inside a widget may ask an AI or a slow source before it answers. */
const WIDGET_CALL_TIMEOUT_MS = 170_000;

/** A widget computed for one period. */
export type LiveWidget = {
  id: string;
  title: string;
  body_html: string;
  /** Without it the wide layout shows `body_html` too. */
  desktop_body_html?: string | null;
  error: string | null;
  choice_pending?: boolean;
  version_id: string;
  period_type: string;
  position: number;
};

export type WidgetsReply = {
  load_id?: string;
  widgets: LiveWidget[];
  context?: Record<string, unknown> | null;
};

/** A widget without a readable body is shown as one that failed. */
const readWidget = shape<LiveWidget>({
  id,
  title: text,
  body_html: text,
  desktop_body_html: textOrNull,
  error: textOrNull,
  choice_pending: flag,
  version_id: text,
});

const readWidgetsReply = shape<WidgetsReply>({
  widgets: listOf(readWidget),
  context: orNull(shape({})),
});

/** A data system that a widget needs. */
export type PluginRef = { id: string; title: string; category?: string };

export type CatalogWidget = {
  widget_id: string;
  dashboard_id: string;
  dashboard_name: string;
  period_type?: string;
  title: string;
  description?: string | null;
  /** "system" for a template; everything else is a widget of the organisation. */
  origin?: string;
  topic?: string | null;
  thumbnail_available?: boolean;
  thumbnail_dashboard_id?: string | null;
  thumbnail_widget_id?: string | null;
  thumbnail_version_id?: string | null;
  required_plugins?: PluginRef[] | null;
  missing_plugin_ids?: string[] | null;
};

const readCatalog = listOf(
  shape<CatalogWidget>({
    widget_id: id,
    dashboard_id: id,
    dashboard_name: text,
    period_type: orElse(id, undefined),
    title: text,
    description: textOrNull,
    thumbnail_available: flag,
    thumbnail_dashboard_id: orNull(id),
    thumbnail_widget_id: orNull(id),
    thumbnail_version_id: orNull(id),
    required_plugins: listOrEmpty(shape<PluginRef>({ id, title: text })),
    missing_plugin_ids: listOrEmpty(id),
  }),
);

const readCopy = shape<{ widget_id: string; period_type: string }>({
  widget_id: id,
  period_type: text,
});

const readAccess = shape<{ adaptation_status: string; token?: string | null }>({
  adaptation_status: string,
  token: textOrNull,
});

export type HomescreenAccessRequest = {
  org_id: string;
  dashboard_id: string;
  widget_id: string;
  period_type: string;
  date_start?: string;
  date_end?: string;
};

/** By the catalogue, which computes nothing. */
const widgetsOf = async (org: string, dashboard: string) =>
  (await liveWidgets.catalog(org))
    .filter(({ dashboard_id }) => dashboard_id === dashboard)
    .map((widget) => ({ ...widget, id: widget.widget_id }));

/** The widgets of a dashboard, those that could join them, and their pictures. */
export const liveWidgets = {
  catalog: (
    org: string,
    excludeDashboardId?: string | null,
    options: { targetDashboardId?: string; includeSystem?: boolean } = {},
  ) =>
    api(
      path`/orgs/${org}/widget-catalog` +
        query({
          exclude_dashboard_id: excludeDashboardId,
          target_dashboard_id: options.targetDashboardId,
          include_system: options.includeSystem ? 'true' : null,
        }),
    ).then(readCatalog),

  /** `title` is that of the source. */
  copy: (
    org: string,
    dashboard: string,
    body: { source_dashboard_id: string; source_widget_id: string; period_type: string },
    title: string,
  ) =>
    sendOnce({
      kind: 'copy',
      key: [org, dashboard, body],
      look: () => widgetsOf(org, dashboard),
      find(added) {
        const copy = added.find(
          (widget) =>
            isSameText(widget.title, title) &&
            (widget.period_type ?? body.period_type) === body.period_type,
        );
        return copy && { widget_id: copy.id, period_type: body.period_type };
      },
      idsOf: ({ widget_id }) => [widget_id],
      send: () =>
        api(path`/orgs/${org}/dashboards/${dashboard}/widgets/copy`, {
          method: 'POST',
          body,
        }).then(readCopy),
    }),

  /** Computes a dashboard's widgets, or one of them. */
  run: (
    org: string,
    dashboard: string,
    { period, ...params }: PeriodParams & { widget_id?: string; load?: 'open' | 'refresh' },
  ) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/widgets` +
        query({ period, ...periodDates(params), widget_id: params.widget_id, load: params.load }),
      { silenceMs: SLOW_OPERATION_MS },
    ).then(readWidgetsReply),

  /** Runs an action that a widget's page requested. */
  call: (
    org: string,
    dashboard: string,
    widget: string,
    params: PeriodParams,
    name: string,
    payload: unknown,
  ) =>
    api<{ result: unknown }>(path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/call`, {
      method: 'POST',
      body: { name, payload, period_type: params.period, ...periodDates(params) },
      silenceMs: WIDGET_CALL_TIMEOUT_MS,
    }),

  /** A widget's thumbnail URL; load it with `authHeader`. */
  thumbnailUrl: (
    org: string,
    dashboard: string,
    widget: string,
    versionId?: string | null,
    mode: 'preview' | 'full' | 'card' = 'preview',
  ) =>
    serviceUrl(
      path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/thumbnail` +
        query({
          v: versionId,
          full: mode === 'preview' ? null : 'true',
          trim: mode === 'card' ? 'true' : null,
        }),
    ),

  /** Sends the whole new order of one period type. */
  setOrder: (
    org: string,
    dashboard: string,
    body: { period_type: PeriodKind; widget_ids: string[] },
  ) => api(path`/orgs/${org}/dashboards/${dashboard}/widgets/order`, { method: 'PUT', body }),

  remove: (org: string, dashboard: string, widget: string) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}`, { method: 'DELETE' }),

  /** A token scoped to one widget's images, for the home-screen extension. */
  homescreenAccess: (body: HomescreenAccessRequest) =>
    api('/homescreen-widgets/access', { method: 'POST', body, repeats: true }).then(readAccess),

  homescreenSnapshotUrl: serviceUrl('/homescreen-widgets/snapshot'),
};
