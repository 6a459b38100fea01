/*
 * Lists the widgets that can be added to a dashboard, copies one onto it and draws their
 * thumbnails. Candidates come from the built-in templates, the dashboards that the caller may open
 * and the widgets hidden from them. Both copying and thumbnails find their widget through
 * sourceOf, which also brings the design it is drawn with. Hidden widgets and designs are held in
 * state reached through stateOf, while the ids of copied widgets are kept here.
 */
import type { CatalogWidget, liveWidgets } from '../../../src/api/dashboards/liveWidgets.ts';
import { PERIOD_TYPES } from '../../figures/period.ts';
import { notFound } from '../../http/failure.ts';
import { FileReply, route, type Call, type Reply } from '../../http/routes.ts';
import { say } from '../../language.ts';
import type { Language } from '../../language.ts';
import type { Group } from '../../service.ts';
import { MAIN_WIDGETS } from '../../widgets/catalogue.ts';
import { LIBRARY_ENTRIES, UNCONNECTED_SOURCES } from '../../widgets/libraryEntries.ts';
import { widgetCard, widgetTitle } from '../../widgets/render.ts';
import { drawThumbnail } from '../../widgets/thumbnail.ts';
import { dashboardOf, mayOpen, membershipOf } from '../../world/access.ts';
import { createDashboard, placeWidget } from '../../world/dashboard.ts';
import { inLanguage } from '../../world/names.ts';
import type { Dashboard, PlacedWidget } from '../../world/records.ts';
import { designChoices } from './designChoices.ts';
import { hiddenWidgets } from './hiddenWidgets.ts';
import { figuresOf } from './widgets.ts';

/** System templates live on a dashboard that belongs to no organisation. */
const TEMPLATES = createDashboard({
  id: 'system',
  name: 'Pelmora',
  created_at: '',
  created_by: '',
  point_ids: [],
  widgets: MAIN_WIDGETS.map((name) => ({ id: name, name, period_type: 'day', version_id: '1' })),
});

/** The widget library: what could join a dashboard, its thumbnails, and copying. */
export const library: Group = ({ world, clock, stateOf }) => {
  // The copy route removes entries from this list in place, so it relies on getting the same array
  // for a dashboard every time.
  const hiddenOn = (dashboard: Dashboard) => stateOf(hiddenWidgets)(dashboard);
  /** The ids of widgets that came from here. Each is listed, so that a client finds one whose reply it lost. */
  const copies = new Set<string>();

  // Widgets that came with the dashboard are cut down to one per name, but copies are listed in
  // full. Three period variants of one widget plus two copies of it give three entries; the filter
  // on the first part keeps a copy from appearing twice.
  const listedOf = (dashboard: Dashboard) => [
    ...onePerName(dashboard).filter(({ id }) => !copies.has(id)),
    ...dashboard.widgets.filter(({ id }) => copies.has(id)),
  ];

  /** A template, or a shown or hidden widget of a dashboard that the caller may open. */
  function sourceOf(call: Call, dashboardId: string, widgetId: string) {
    // Membership is enough to use a source, so a caller can reach the templates even where no
    // dashboard is open to them. A closed dashboard and an unknown widget give the same 404.
    const { org, member } = membershipOf(world, call);
    const visible = org.dashboards.filter((one) => mayOpen(one, member));
    const dashboard = [TEMPLATES, ...visible].find(({ id }) => id === dashboardId);
    const widget =
      dashboard && [...dashboard.widgets, ...hiddenOn(dashboard)].find(({ id }) => id === widgetId);
    if (!dashboard || !widget) throw notFound('WIDGET_NOT_FOUND');
    return { org, dashboard, widget, design: stateOf(designChoices).of(dashboard, widget).design };
  }

  return [
    route('GET /orgs/:org/widget-catalog', (call) => {
      const { org, member } = membershipOf(world, call, 'regular');
      const { query, language } = call;
      const excluded = query.get('exclude_dashboard_id');
      // The excluded dashboard's own hidden widgets can still return to it.
      const target = query.get('target_dashboard_id') ?? excluded;
      // With only exclude_dashboard_id=A, A offers just its hidden widgets and the others their
      // listed ones. With target_dashboard_id=B as well, A offers nothing and B offers both its
      // hidden and its listed widgets.
      const offered = (dashboard: Dashboard) => [
        ...(dashboard.id === target ? hiddenOn(dashboard) : []),
        ...(dashboard.id === excluded ? [] : listedOf(dashboard)),
      ];
      return [
        ...org.dashboards
          .filter((dashboard) => mayOpen(dashboard, member))
          .flatMap((dashboard) =>
            offered(dashboard).map((one) => listed(dashboard, one, language)),
          ),
        ...(query.get('include_system') === 'true' ? TEMPLATES.widgets : []).map((one) =>
          listed(TEMPLATES, one, language),
        ),
      ] satisfies CatalogWidget[];
    }),

    route('POST /orgs/:org/dashboards/:dash/widgets/copy', (call) => {
      const { dashboard } = dashboardOf(world, call, 'regular');
      const { body } = call;
      const source = sourceOf(
        call,
        body.text('source_dashboard_id'),
        body.text('source_widget_id'),
      );
      // The period is read before any list changes, so a body rejected here leaves the hidden
      // widgets as they were.
      const period_type = body.oneOf('period_type', PERIOD_TYPES);
      const hidden = hiddenOn(dashboard);
      // This applies only to a widget hidden on the target itself, which thereby returns. One
      // hidden on another dashboard stays restorable there.
      if (hidden.includes(source.widget)) hidden.splice(hidden.indexOf(source.widget), 1);
      const copy = placeWidget(source.widget.name, period_type);
      // The state returned by of() is the stored object, so the assignment is what makes the copy
      // keep its source's design instead of the default classic.
      stateOf(designChoices).of(dashboard, copy).design = source.design;
      dashboard.widgets.push(copy);
      copies.add(copy.id);
      return { widget_id: copy.id, period_type } satisfies Reply<typeof liveWidgets.copy>;
    }),

    route('GET /orgs/:org/dashboards/:dash/widgets/:widget/thumbnail', async (call) => {
      const { org, dashboard, widget, design } = sourceOf(
        call,
        call.param('dash'),
        call.param('widget'),
      );
      // Templates have no points of their own, so their figures are read for the organisation's
      // first dashboard, if it has one.
      const points = dashboard === TEMPLATES ? (org.dashboards[0] ?? dashboard) : dashboard;
      // The period is a week whatever the widget's own period type is.
      const figures = figuresOf(clock, org, points, call, {
        type: 'week',
        target: null,
        start: null,
        end: null,
      });
      const card = figures && widgetCard(widget.name, figures, design);
      // The full size needs full without trim; with both present the card size is used.
      const size = call.query.has('full') && !call.query.has('trim') ? 'full' : 'card';
      return new FileReply(
        await drawThumbnail(widgetTitle(widget, call.language), card, size),
        'image/png',
      );
    }),
  ];
};

/** Sample dashboards hold each widget once per period type; the library offers one of them, of varying types. */
function onePerName({ widgets, period_mode }: Dashboard): PlacedWidget[] {
  // A Set keeps first-seen order, so the position of a name, and with it the period type it gets,
  // follows the order of the widgets.
  const names = [...new Set(widgets.map(({ name }) => name))];
  return names.flatMap((name, index) => {
    const copies = widgets.filter((widget) => widget.name === name);
    // Types rotate by position: names 0, 1 and 2 take the first three period types and name 3
    // starts over. In range mode all names look for custom. If a name has no widget of that type,
    // its first widget is used.
    const type = period_mode === 'range' ? 'custom' : PERIOD_TYPES[index % 3];
    return copies.find(({ period_type }) => period_type === type) ?? copies.slice(0, 1);
  });
}

function listed(dashboard: Dashboard, widget: PlacedWidget, language: Language): CatalogWidget {
  // A widget name without an entry in LIBRARY_ENTRIES would fail here, so the two have to grow
  // together.
  const { topic, description, sources } = LIBRARY_ENTRIES[widget.name];
  const isTemplate = dashboard === TEMPLATES;
  return {
    widget_id: widget.id,
    dashboard_id: dashboard.id,
    dashboard_name: inLanguage(dashboard.name, language),
    period_type: widget.period_type,
    title: widgetTitle(widget, language),
    description: say(description, language),
    origin: isTemplate ? 'system' : 'org',
    topic: isTemplate ? topic : null,
    thumbnail_available: true,
    thumbnail_version_id: widget.version_id,
    // A widget that is on a dashboard already runs on what is connected.
    required_plugins: sources.filter(({ id }) => isTemplate || !UNCONNECTED_SOURCES.includes(id)),
    missing_plugin_ids: UNCONNECTED_SOURCES,
  };
}
