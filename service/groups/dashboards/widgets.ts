/*
 * Lists the live widgets of a dashboard, runs their actions, and reorders or removes them. Where
 * figures are needed, datesOf first checks the dates of the request, figuresOf settles the range
 * and reads the figures, and renderWidget or runAction turns them into the reply. Widgets of all
 * period types share one array, dashboard.widgets, and their order in it is the display order
 * within a type. The variants routes use the same helpers, so a change to them reaches both
 * groups.
 */
import { randomUUID } from 'node:crypto';
import type { liveWidgets, WidgetsReply } from '../../../src/api/dashboards/liveWidgets.ts';
import { readFigures } from '../../figures/figures.ts';
import { requestedDays, isDay, PERIOD_TYPES, type PeriodType } from '../../figures/period.ts';
import { badRequest, notFound } from '../../http/failure.ts';
import { route, type Call, type Reply } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { renderWidget, runAction } from '../../widgets/render.ts';
import { dashboardOf } from '../../world/access.ts';
import type { Clock } from '../../world/clock.ts';
import type { Dashboard, Organisation } from '../../world/records.ts';
import { designChoices } from './designChoices.ts';
import { hiddenWidgets } from './hiddenWidgets.ts';

/** The live widgets of a dashboard; each period type has a list and an order of its own. */
export const widgets: Group = ({ world, clock, stateOf }) => {
  return [
    route('GET /orgs/:org/dashboards/:dash/widgets', (call) => {
      const { org, dashboard } = dashboardOf(world, call);
      const period = datesOf((name) => call.query.get(name), 'period');
      // Applied after the widgets are numbered, so a widget asked for alone keeps its place in the
      // full list: the third one of its period type still has position 2.
      const only = call.query.get('widget_id');
      const figures = figuresOf(clock, org, dashboard, call, period);
      return {
        load_id: randomUUID(),
        widgets: dashboard.widgets
          .filter(({ period_type }) => period_type === period.type)
          .map((widget, position) => {
            // Taking name and edit out keeps them from being copied into the reply from the
            // record; they only steer the rendering. The rendered fields are spread after the
            // stored ones and win where names are equal.
            const { name, edit, ...placed } = widget;
            const { design, choice } = stateOf(designChoices).of(dashboard, widget);
            return {
              ...placed,
              ...renderWidget(name, figures, call.language, edit, design),
              choice_pending: choice?.pending ?? false,
              position,
            };
          })
          .filter(({ id }) => !only || id === only),
        context: { currency: 'KZT', point_ids: dashboard.point_ids },
      } satisfies WidgetsReply;
    }),

    route('POST /orgs/:org/dashboards/:dash/widgets/:widget/call', (call) => {
      const { org, dashboard } = dashboardOf(world, call);
      const placed = widgetOf(dashboard, call.param('widget'));
      // The period type is called period_type in a body but period in a query. The name passed
      // here is also the one reported when the value is refused.
      const period = datesOf((name) => call.body.optional(name), 'period_type');
      const figures = figuresOf(clock, org, dashboard, call, period);
      const payload = call.body.record('payload');
      return {
        result: runAction(placed.name, call.body.text('name'), payload, figures),
      } satisfies Reply<typeof liveWidgets.call>;
    }),

    route('PUT /orgs/:org/dashboards/:dash/widgets/order', (call) => {
      const { dashboard } = dashboardOf(world, call, 'regular');
      const type = call.body.oneOf('period_type', PERIOD_TYPES);
      const order = call.body.texts('widget_ids');
      // With the order [b, a] and the widgets a, b, c, the ranks are 1, 0 and 2, which gives b, a,
      // c. Several unlisted widgets tie and keep their relative order, because the sort is stable.
      // Listed ids that match no widget have no effect.
      const rank = ({ id }: { id: string }) => {
        const found = order.indexOf(id);
        // A widget added meanwhile, which the caller did not know of, stays at the end.
        return found < 0 ? order.length : found;
      };
      // The filter makes a new array, so sorting doesn't disturb dashboard.widgets while it is
      // still being read.
      const sorted = dashboard.widgets
        .filter(({ period_type }) => period_type === type)
        .sort((a, b) => rank(a) - rank(b));
      // Moving this type behind the others leaves their positions alone, since the list counts
      // positions within one type.
      dashboard.widgets = [
        ...dashboard.widgets.filter(({ period_type }) => period_type !== type),
        ...sorted,
      ];
    }),

    route('DELETE /orgs/:org/dashboards/:dash/widgets/:widget', (call) => {
      const { dashboard } = dashboardOf(world, call, 'regular');
      const widget = widgetOf(dashboard, call.param('widget'));
      dashboard.widgets = dashboard.widgets.filter((other) => other !== widget);
      // The removed widget isn't dropped: the same object goes to the hiddenWidgets store of this
      // dashboard.
      stateOf(hiddenWidgets)(dashboard).push(widget);
    }),
  ];
};

/**
 * Reads the figures for all points of the dashboard over the requested days. Expects dates that
 * datesOf has already checked.
 */
export function figuresOf(
  clock: Clock,
  org: Organisation,
  dashboard: Dashboard,
  call: Call,
  period: RequestedDates,
) {
  const asked = requestedDays(period.type, period, clock.ms());
  // Compares the settled range, because the dates of the request itself may be null. Equal start
  // and end pass.
  if (asked.start > asked.end) throw badRequest('date_end');
  return readFigures(org.trade, dashboard.point_ids, asked, clock.ms(), call.language);
}

/**
 * A null date means that the request didn't give it; requestedDays receives it as null.
 */
type RequestedDates = {
  type: PeriodType;
  target: string | null;
  start: string | null;
  end: string | null;
};

/** The period that a request names, in its query or in its body. */
export function datesOf(read: (name: string) => string | null, typeName: string): RequestedDates {
  // Looking the value up in the known types gives a typed result without a cast. A missing type is
  // null, matches nothing and is refused like an unknown one.
  const type = PERIOD_TYPES.find((known) => known === read(typeName));
  if (!type) throw badRequest(typeName);
  // An absent date passes as null; one that is present but isn't a day is refused under its own
  // field name.
  const date = (name: string) => {
    const value = read(name);
    if (value !== null && !isDay(value)) throw badRequest(name);
    return value;
  };
  return { type, target: date('target_date'), start: date('date_start'), end: date('date_end') };
}

/**
 * Returns the stored record itself, not a copy, which lets the select route change its version in
 * place.
 */
export function widgetOf(dashboard: Dashboard, id: string | null) {
  const widget = dashboard.widgets.find((placed) => placed.id === id);
  if (!widget) throw notFound('WIDGET_NOT_FOUND');
  return widget;
}
