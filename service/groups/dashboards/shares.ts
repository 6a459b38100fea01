/*
 * Manages the public links of a dashboard and serves the page that guests open through them. Links
 * are kept in memory in one list per dashboard, newest first, and the routes change that list in
 * place. The member routes check access to the dashboard before touching its links. The public
 * route needs only the link id, adds a visit to the link and draws the page from current figures.
 */
import { randomUUID } from 'node:crypto';
import type {
  PublicLinkDetail,
  PublicLinkRecord,
} from '../../../src/api/dashboards/dashboardShares.ts';
import { readFigures } from '../../figures/figures.ts';
import { PERIOD_TYPES, requestedDays } from '../../figures/period.ts';
import { revenueByDay } from '../../figures/revenueByDay.ts';
import { notFound } from '../../http/failure.ts';
import { openRoute, route, type Call } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { dashboardOf } from '../../world/access.ts';
import { inLanguage } from '../../world/names.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Dashboard } from '../../world/records.ts';
import { gonePage, publicPage, visitOf } from './publicPage.ts';
import { sampleLinks, type PublicLink } from './sampleLinks.ts';

const VISITS_PAGE = 50;
const HOURS = { day: 24, week: 7 * 24, month: 30 * 24 };

/** Public links of dashboards, and the page behind them. */
export const shares: Group = ({ world, clock, address }) => {
  const urlOf = (id: string) => `${new URL(address()).origin}/api/v1/public/${id}`;
  // The routes add to and remove from the returned array directly, so a dashboard has to get the
  // same array on every call.
  const linksOf = perRecord(({ id }: Dashboard) =>
    id === 'network' ? sampleLinks(clock, urlOf('investors')) : [],
  );
  // The visits themselves stay out of the reply and only their number is sent as views; the detail
  // route adds one page of them back.
  const replyOf = ({ visits, ...link }: PublicLink) =>
    ({ ...link, views: visits.length }) satisfies PublicLinkRecord;

  function linkOf(call: Call) {
    const { dashboard } = dashboardOf(world, call, 'regular');
    // Only this dashboard's links are searched, so a link id from another dashboard gives a 404.
    const link = linksOf(dashboard).find(({ id }) => id === call.param('link'));
    if (!link) throw notFound('PUBLIC_LINK_NOT_FOUND');
    return { dashboard, link };
  }

  return [
    openRoute('GET /public/:link', ({ param, headers, language }) => {
      // A public address names neither organisation nor dashboard, so all of them are searched for
      // the id.
      for (const org of world.organisations) {
        for (const dashboard of org.dashboards) {
          const link = linksOf(dashboard).find(({ id }) => id === param('link'));
          // An expired link is passed over as if it were missing, which leads to the gone page and
          // records no visit. It ends at the exact millisecond of expires_at; null means that it
          // does not expire.
          if (!link || (link.expires_at && Date.parse(link.expires_at) <= clock.ms())) continue;
          link.visits.unshift(visitOf(headers, clock.iso()));
          const dates = {
            type: 'custom',
            target: null,
            start: link.date_start,
            end: link.date_end,
          } as const;
          const days = requestedDays('custom', dates, clock.ms());
          // The figures are read at each visit for the points that the dashboard has now, so
          // changing its points also changes what existing links show.
          const figures = readFigures(org.trade, dashboard.point_ids, days, clock.ms(), language);
          return publicPage(inLanguage(dashboard.name, language), revenueByDay(figures), language);
        }
      }
      return gonePage(language);
    }),

    route('GET /orgs/:org/dashboards/:dash/public-links', (call) => {
      const { dashboard } = dashboardOf(world, call, 'regular');
      // Without widget_id in the query this is null, which selects exactly the links that are not
      // tied to a widget.
      const widget = call.query.get('widget_id');
      return linksOf(dashboard)
        .filter(({ widget_id }) => widget_id === widget)
        .map(replyOf);
    }),

    route('POST /orgs/:org/dashboards/:dash/public-links', (call) => {
      const { dashboard } = dashboardOf(world, call, 'regular');
      const { body } = call;
      const id = randomUUID();
      const expiry = body.oneOf('expiry_type', ['forever', 'day', 'week', 'month', 'custom']);
      // For day, week and month the expiry is counted from now by asking the clock for a negative
      // age: week gives hours: -168, seven days ahead. For the other types hours is 0 and the
      // expiry is taken from the body.
      const hours = expiry === 'day' || expiry === 'week' || expiry === 'month' ? HOURS[expiry] : 0;
      const link: PublicLink = {
        id,
        widget_id: body.optional('widget_id'),
        url: urlOf(id),
        period_type: body.oneOf('period_type', PERIOD_TYPES),
        date_start: body.text('date_start'),
        date_end: body.text('date_end'),
        created_at: clock.iso(),
        created_by: world.people.find((person) => person.id === call.personId)?.name ?? '',
        expiry_type: expiry,
        expires_at: hours ? clock.ago({ hours: -hours }) : body.optional('custom_expires_at'),
        visits: [],
      };
      linksOf(dashboard).unshift(link);
      return replyOf(link);
    }),

    route('GET /orgs/:org/dashboards/:dash/public-links/:link', (call) => {
      const { link } = linkOf(call);
      // The cursor is an offset into the visits. With 64 visits and the default limit, the first
      // page covers 0 to 49 and returns the cursor "50"; the second holds the other 14 and returns
      // null.
      const start = Number(call.query.get('visits_cursor') ?? 0);
      const end = start + Number(call.query.get('visits_limit') ?? VISITS_PAGE);
      const more = end < link.visits.length;
      return {
        ...replyOf(link),
        visits: link.visits.slice(start, end),
        visits_total: link.visits.length,
        visits_has_more: more,
        visits_next_cursor: more ? String(end) : null,
      } satisfies PublicLinkDetail;
    }),

    route('DELETE /orgs/:org/dashboards/:dash/public-links/:link', (call) => {
      const { dashboard, link } = linkOf(call);
      const links = linksOf(dashboard);
      // linkOf has just found the link in this same list, so indexOf cannot give -1, which would
      // make splice remove the last link instead.
      links.splice(links.indexOf(link), 1);
    }),
  ];
};
