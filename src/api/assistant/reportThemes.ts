import { api } from '../client';
import { path, serviceUrl } from '../path';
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

/** Custom presentation themes. */
export const reportThemes = {
  create: (org: string, body: { request: string; logo_base64: string | null }) =>
    api<ReportTheme>(path`/orgs/${org}/report-themes`, { method: 'POST', body }),

  get: (org: string, theme: string) => api<ReportTheme>(path`/orgs/${org}/report-themes/${theme}`),

  previewUrl: (org: string, theme: string, index: number) =>
    serviceUrl(path`/orgs/${org}/report-themes/${theme}/previews/${index}`),
};
