/*
 * Gives a phone access to one widget and draws that widget's revenue as a PNG bar chart. The
 * access route checks the caller's rights, waits for an adaptation job and then issues a token.
 * The token maps to a function that reads the figures, and the snapshot route finds that function
 * by the bearer token alone. Tokens live in memory, so they end with the process.
 */
import { randomUUID } from 'node:crypto';
import type { liveWidgets } from '../../../src/api/dashboards/liveWidgets.ts';
import { readFigures } from '../../figures/figures.ts';
import { requestedDays } from '../../figures/period.ts';
import { revenueByDay } from '../../figures/revenueByDay.ts';
import { Failure, notFound } from '../../http/failure.ts';
import { FileReply, openRoute, route, type Reply } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { drawBars } from '../../widgets/barChartPng.ts';
import { dashboardOf } from '../../world/access.ts';
import { datesOf, widgetOf } from './widgets.ts';

type Access = Reply<typeof liveWidgets.homescreenAccess>;

/**
 * The family is only checked against this list; the size of the picture comes from the query.
 */
const FAMILIES = ['medium', 'large'];

/** Widget snapshots for the phone's home screen, behind tokens scoped to one widget. */
export const homescreen: Group = ({ world, clock, jobs }) => {
  const values = new Map<string, () => number[]>();
  const adaptations = jobs.define({
    name: 'homescreen',
    notFound: 'WIDGET_NOT_FOUND',
    sharedWithOrg: true,
    steps: () => 2,
    finish: () => null,
  });

  return [
    route('POST /homescreen-widgets/access', (call) => {
      const { body } = call;
      // The ids arrive in the body, while dashboardOf reads them from path parameters, hence the
      // substitute param.
      const params = new Map([
        ['org', body.text('org_id')],
        ['dash', body.text('dashboard_id')],
      ]);
      const { org, dashboard } = dashboardOf(world, {
        ...call,
        param: (name) => params.get(name) ?? '',
      });
      const widget = widgetOf(dashboard, body.text('widget_id'));
      const dates = datesOf((name) => body.optional(name), 'period_type');
      // The first request for a widget starts adapting it; the client polls until it is ready.
      const job = adaptations.start({ orgId: org.id, personId: call.personId }, null, widget.id);
      // No token exists until a request finds the job finished, so the client has to repeat this
      // same request to get one.
      if (job.status !== 'succeeded') return { adaptation_status: 'processing' } satisfies Access;
      const token = randomUUID();
      // The function runs at each snapshot, not now: the time, the trade figures and the
      // dashboard's points are current then, while the period and the language stay as they were
      // asked for here.
      values.set(token, () => {
        const now = clock.ms();
        const asked = requestedDays(dates.type, dates, now);
        const figures = readFigures(org.trade, dashboard.point_ids, asked, now, call.language);
        return revenueByDay(figures).map(({ revenue }) => revenue);
      });
      return { adaptation_status: 'ready', token } satisfies Access;
    }),

    openRoute('GET /homescreen-widgets/snapshot/:family', ({ param, query, headers }) => {
      const read = values.get(headers.authorization?.replace('Bearer ', '') ?? '');
      if (!read)
        throw new Failure('ACCESS_TOKEN_INVALID', 401, {
          ru: 'Нет доступа',
          kk: 'Қолжетімділік жоқ',
          ky: 'Уруксат жок',
          uz: 'Ruxsat yoʻq',
          en: 'No access',
          tr: 'Erişim yok',
        });
      // The token is tested first, so without a valid one even an unknown family answers 401.
      if (!FAMILIES.includes(param('family'))) throw notFound('FAMILY_NOT_FOUND');
      // A missing, zero or non-numeric size becomes 300, and the rest is held between 1 and 1200:
      // "5000" gives 1200 and "-20" gives 1.
      const size = (name: string) => Math.min(1200, Math.max(1, Number(query.get(name)) || 300));
      return new FileReply(drawBars(read(), size('width'), size('height')), 'image/png');
    }),
  ];
};
