/*
 * Asks the service to make a presentation theme from a written request and an optional logo, and
 * reads back how far it is. `create` and `get` give the same record, so a theme that is still
 * "pending" can be fetched again by its `id` until it is "ready" or "failed".
 */
import { api } from '../client';
import { path, serviceUrl } from '../path';
import {
  id,
  listOrEmpty,
  numberOrZero,
  oneOf,
  orElse,
  progressOf,
  shape,
  text,
  textOrNull,
} from '../reply';
import type { ReportOrientation } from './reportSchedules';

export type ReportTheme = {
  id: string;
  status: 'pending' | 'ready' | 'failed';
  request: string;
  name?: string | null;
  note?: string | null;
  error_message?: string | null;
  preview_count?: number;
  /** The orientation of each preview picture. */
  preview_orientations?: ReportOrientation[] | null;
};

const readTheme = shape<ReportTheme>({
  id,
  status: progressOf(['pending', 'ready', 'failed'], 'pending'),
  request: text,
  name: textOrNull,
  note: textOrNull,
  error_message: textOrNull,
  preview_count: numberOrZero,
  // An unreadable entry keeps its place: pictures are addressed by index.
  preview_orientations: listOrEmpty(orElse(oneOf(['portrait', 'landscape']), 'landscape')),
});

/** Custom presentation themes. */
export const reportThemes = {
  // Not marked with `repeats`: the body has no id of its own, so a second sending could make a
  // second theme.
  create: (org: string, body: { request: string; logo_base64: string | null }) =>
    api(path`/orgs/${org}/report-themes`, { method: 'POST', body }).then(readTheme),

  get: (org: string, theme: string) =>
    api(path`/orgs/${org}/report-themes/${theme}`).then(readTheme),

  // `index` counts the theme's pictures and matches the place in `preview_orientations`.
  previewUrl: (org: string, theme: string, index: number) =>
    serviceUrl(path`/orgs/${org}/report-themes/${theme}/previews/${index}`),
};
