/*
 * Lists, creates, inspects and revokes the public links of a dashboard. Creating goes through
 * `sendOnce`, which can look for the new link in the list by comparing it with the request, since
 * a lost reply leaves open whether the link exists. Revoking hands `deleteListed` the same list.
 * The list and the detail share `linkFields`, so both read a link alike.
 */
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { path, query } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  numberOrZero,
  oneOf,
  orElse,
  shape,
  text,
  textOrNull,
} from '../reply';
import { sendOnce } from '../sendOnce';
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

/**
 * `visits` is only one page; `visits_next_cursor` goes back into `detail` as `cursor` to get the
 * next.
 */
export type PublicLinkDetail = PublicLinkRecord & {
  visits: PublicLinkVisitRecord[];
  visits_total: number;
  visits_has_more: boolean;
  visits_next_cursor?: string | null;
};

/**
 * `custom_expires_at` takes part in recognising a link only if `expiry_type` is "custom".
 */
export type PublicLinkCreate = {
  period_type: PeriodKind;
  date_start: string;
  date_end: string;
  expiry_type: PublicLinkExpiry;
  custom_expires_at: string | null;
};

/**
 * "custom" is left out of both lists because it is the fallback: it comes out for itself and for
 * any value not listed.
 */
const linkFields = {
  id,
  url: id,
  period_type: orElse(oneOf(['day', 'week', 'month']), 'custom'),
  date_start: text,
  date_end: text,
  created_at: text,
  created_by: text,
  expiry_type: orElse(oneOf(['forever', 'day', 'week', 'month']), 'custom'),
  expires_at: textOrNull,
  views: numberOrZero,
};
const readLink = shape<PublicLinkRecord>(linkFields);
const readDetail = shape<PublicLinkDetail>({
  ...linkFields,
  visits: listOrEmpty(
    shape<PublicLinkVisitRecord>({
      id,
      country_code: textOrNull,
      ip_address: textOrNull,
      device: textOrNull,
      browser: textOrNull,
      visited_at: text,
    }),
  ),
  visits_has_more: flag,
  visits_next_cursor: textOrNull,
});

/** The service may write it with another time zone, and without its seconds. */
const isSameTime = (one?: string | null, other?: string | null) =>
  Math.abs(Date.parse(one ?? '') - Date.parse(other ?? '')) < 60_000;

/** Links under which anyone can see one period of a dashboard. */
export const dashboardShares = {
  list: (org: string, dashboard: string, widgetId?: string) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/public-links` + query({ widget_id: widgetId }),
    ).then(listOf(readLink)),

  create: (org: string, dashboard: string, body: PublicLinkCreate) =>
    sendOnce({
      kind: 'link',
      key: [org, dashboard, body],
      look: () => dashboardShares.list(org, dashboard),
      // The link's id is unknown when the reply is lost, so its period, dates and expiry must do.
      // A custom expiry has to lie less than a minute apart: 12:00:30Z matches 14:00+02:00. A
      // missing time parses to NaN, which fails the comparison, so such a link is not taken for
      // the new one.
      find: (added) =>
        added.find(
          (link) =>
            link.period_type === body.period_type &&
            link.date_start === body.date_start &&
            link.date_end === body.date_end &&
            link.expiry_type === body.expiry_type &&
            (body.expiry_type !== 'custom' || isSameTime(link.expires_at, body.custom_expires_at)),
        ),
      send: () =>
        api(path`/orgs/${org}/dashboards/${dashboard}/public-links`, {
          method: 'POST',
          body,
        }).then(readLink),
    }),

  /** The link with one page of its visits. */
  detail: (org: string, dashboard: string, link: string, cursor?: string | null) =>
    api(
      path`/orgs/${org}/dashboards/${dashboard}/public-links/${link}` +
        query({ visits_limit: 50, visits_cursor: cursor }),
    ).then(readDetail),

  // The link's id goes along with the list, as the means to tell whether the link is still there.
  revoke: (org: string, dashboard: string, link: string) =>
    deleteListed(path`/orgs/${org}/dashboards/${dashboard}/public-links/${link}`, link, () =>
      dashboardShares.list(org, dashboard),
    ),
};
