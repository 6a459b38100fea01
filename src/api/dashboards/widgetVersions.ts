/*
 * Reads a widget's history and its alternative designs, and makes one of them the current version.
 * `versions` and `variants` give the ids that `rollback` and `selectVariant` take, and
 * `variantRender` fetches one design for a period and a surface, so that it can be seen before it
 * is chosen. Both choosing calls share the options from `choosesVersion`. No state is kept here,
 * so a list that was read before a choice still has its old `is_current` and must be read again.
 */
import { api } from '../client';
import { path, query } from '../path';
import {
  boolean,
  flag,
  id,
  listOf,
  listOrEmpty,
  numberOrNull,
  oneOf,
  shape,
  strings,
  text,
  textOrNull,
} from '../reply';
import { periodDates, type PeriodParams, type WidgetSurface } from './period';

export type WidgetVersion = {
  id: string;
  is_current: boolean;
  change_summary?: string | null;
  source: string;
  created_at: string;
  author_name?: string | null;
  author_avatar_url?: string | null;
  affected_surfaces?: WidgetSurface[] | null;
  request_text?: string | null;
  request_created_at?: string | null;
  duration_ms?: number | null;
  /** Suggested next edits. */
  edit_suggestions?: string[] | null;
};

export type WidgetVariant = {
  version_id: string;
  title?: string | null;
  concept?: string | null;
  why?: string | null;
  kind?: string;
  rank?: number | null;
  /**
   * This flag, `is_current` and `is_previous` are separate, and nothing in the type keeps two of
   * them from being true at once.
   */
  recommended: boolean;
  is_current: boolean;
  /** The widget as it was before its last change. */
  is_previous: boolean;
};

export type VariantList = {
  /** False once the widget was edited after its variants were made. */
  available: boolean;
  /** The dashboard is waiting for a design to be chosen. */
  pending: boolean;
  kind?: string;
  why?: string | null;
  variants: WidgetVariant[];
};

export type VariantRender = {
  /**
   * Read as plain text and not checked against a list of values, so callers must cope with one
   * that they don't know.
   */
  state: string;
  body_html: string;
  title?: string;
  version_id?: string;
};

const readVersion = shape<WidgetVersion>({
  id,
  is_current: flag,
  change_summary: textOrNull,
  source: text,
  created_at: text,
  author_name: textOrNull,
  author_avatar_url: textOrNull,
  affected_surfaces: listOrEmpty(oneOf(['mobile', 'desktop'] as const)),
  request_text: textOrNull,
  request_created_at: textOrNull,
  duration_ms: numberOrNull,
  edit_suggestions: strings,
});

const readVariants = shape<VariantList>({
  available: boolean,
  pending: flag,
  why: textOrNull,
  variants: listOrEmpty(
    shape<WidgetVariant>({
      version_id: id,
      concept: textOrNull,
      recommended: flag,
      is_current: flag,
      is_previous: flag,
    }),
  ),
});

const readRender = shape<VariantRender>({ state: text, body_html: text, title: text });

/** The version is part of the address, but the choices of several must arrive in order. */
const choosesVersion = (org: string, dashboard: string, widget: string) => ({
  method: 'POST',
  repeats: true,
  changes: path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/version`,
});

/** A widget's earlier versions, and the designs that it can be chosen from. */
export const widgetVersions = {
  /** Newest first. */
  versions: (org: string, dashboard: string, widget: string) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/versions`).then(
      listOf(readVersion),
    ),

  // Has the same `changes` address as `selectVariant`. Rolling back to version a and then
  // selecting b uses two different URLs, yet both count as changes of the widget's one `/version`,
  // which ties their order together.
  rollback: (org: string, dashboard: string, widget: string, version: string) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/versions/${version}/rollback`,
      choosesVersion(org, dashboard, widget),
    ),

  variants: (org: string, dashboard: string, widget: string) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/variants`).then(readVariants),

  // `version` is the `version_id` of an entry from `variants`.
  selectVariant: (org: string, dashboard: string, widget: string, version: string) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/variants/${version}/select`,
      choosesVersion(org, dashboard, widget),
    ),

  // Once `surface` and `period` are taken out, only the dates are left. `periodDates` names them
  // in a fixed order, so the same period gives the same address however the caller ordered its
  // fields.
  variantRender: (
    org: string,
    dashboard: string,
    widget: string,
    version: string,
    { surface, period, ...dates }: PeriodParams & { surface: WidgetSurface },
  ) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/widgets/${widget}/variants/${version}/render` +
        query({ surface, period, ...periodDates(dates) }),
    ).then(readRender),
};
