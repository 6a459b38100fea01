import { api } from '../client';
import { path, query } from '../path';
import type { PeriodKind } from './period';

export type PublicLinkExpiry = 'forever' | 'day' | 'week' | 'month' | 'custom';

export type PublicLinkRecord = {
  id: string;
  url: string;
  period_type: PeriodKind;
  date_start: string;
  date_end: string;
  created_at: string;
  created_by: string;
  expiry_type: PublicLinkExpiry;
  expires_at?: string | null;
  views: number;
};

export type PublicLinkVisitRecord = {
  id: string;
  country_code?: string | null;
  ip_address?: string | null;
  device?: string | null;
  browser?: string | null;
  visited_at: string;
};

export type PublicLinkDetail = PublicLinkRecord & {
  visits: PublicLinkVisitRecord[];
  visits_total: number;
  visits_has_more: boolean;
  visits_next_cursor?: string | null;
};

export type PublicLinkCreate = {
  period_type: PeriodKind;
  date_start: string;
  date_end: string;
  expiry_type: PublicLinkExpiry;
  custom_expires_at: string | null;
};

/** Links under which anyone can see one period of a dashboard. */
export const dashboardShares = {
  list: (org: string, dashboard: string, widgetId?: string) =>
    api<PublicLinkRecord[]>(
      path`/orgs/${org}/dashboards/${dashboard}/public-links` + query({ widget_id: widgetId }),
    ),

  create: (org: string, dashboard: string, body: PublicLinkCreate) =>
    api<PublicLinkRecord>(path`/orgs/${org}/dashboards/${dashboard}/public-links`, {
      method: 'POST',
      body,
    }),

  /** The link with one page of its visits. */
  detail: (org: string, dashboard: string, link: string, cursor?: string | null) =>
    api<PublicLinkDetail>(
      path`/orgs/${org}/dashboards/${dashboard}/public-links/${link}` +
        query({ visits_limit: 50, visits_cursor: cursor }),
    ),

  revoke: (org: string, dashboard: string, link: string) =>
    api(path`/orgs/${org}/dashboards/${dashboard}/public-links/${link}`, { method: 'DELETE' }),
};
