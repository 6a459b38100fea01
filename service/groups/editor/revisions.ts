/*
 * Serves a dashboard's revision history and brings back earlier states. The handlers share one
 * log, and reading a history that has begun first records edits made outside the editor, so its
 * last entry matches the dashboard. What changed in a revision is not stored but found by
 * comparing its widgets with those of the one before. A rollback copies old widgets back and adds
 * a new revision at the end, leaving the earlier ones in place.
 */
import type {
  ComparisonSide,
  DashboardRevision,
  RevisionChange,
  RevisionComparison,
} from '../../../src/api/dashboards/dashboardRevisions.ts';
import { readFigures } from '../../figures/figures.ts';
import { requestedDays } from '../../figures/period.ts';
import { notFound } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import { say, type Language } from '../../language.ts';
import type { Group } from '../../service.ts';
import { renderWidget, widgetTitle } from '../../widgets/render.ts';
import { dashboardOf } from '../../world/access.ts';
import { avatarAddress } from '../../world/people.ts';
import type { PlacedWidget, Role } from '../../world/records.ts';
import { datesOf } from '../dashboards/widgets.ts';
import { revisionConflict, revisionLog, type Revision } from './revisionLog.ts';
import { TEXTS } from './texts.ts';

const SUMMARIES = {
  baseline: TEXTS.baseline,
  manual: TEXTS.manual,
  ai: TEXTS.published,
  rollback: TEXTS.rollback,
};

const widgetIn = (revision: Revision | undefined, widgetId: string) =>
  revision?.widgets.find(({ id }) => id === widgetId);

function changesOf(
  revision: Revision,
  parent: Revision | undefined,
  language: Language,
): RevisionChange[] {
  if (!parent) return [];
  // Covers the widgets of both sides. For a shared id the later copy wins, so the title shown is
  // the new one, while a removed widget keeps its title from the parent.
  const touched = new Map(
    [...parent.widgets, ...revision.widgets].map((widget) => [widget.id, widget]),
  );
  return [...touched.values()].flatMap((widget) => {
    const [before, after] = [widgetIn(parent, widget.id), widgetIn(revision, widget.id)];
    // Version ids decide this, not contents. A widget missing on one side has undefined there, so
    // it still counts as changed.
    if (before?.version_id === after?.version_id) return [];
    const appeared = revision.source === 'rollback' ? 'restored' : 'created';
    const action = !before ? appeared : after ? 'updated' : 'archived';
    const details = [
      ...(before?.edit?.title === after?.edit?.title ? [] : [TEXTS.renamed]),
      ...(before?.edit?.tone === after?.edit?.tone ? [] : [TEXTS.restyled]),
    ];
    return {
      widget_id: widget.id,
      widget_title: widgetTitle(widget, language),
      action,
      summary: say(TEXTS[action], language),
      details: action === 'updated' ? details.map((line) => say(line, language)) : [],
    };
  });
}

/** A dashboard's history, comparisons of its widgets, and rollbacks. */
export const revisions: Group = (service) => {
  const { world, clock } = service;
  const log = service.stateOf(revisionLog);

  function reply(revision: Revision, all: Revision[], { language }: Call): DashboardRevision {
    // Numbers start at 1 and the list at 0: revision 3 is at index 2 and its parent at 1. Revision
    // 1 looks at index -1, finds undefined and has no parent.
    const parent = all[revision.number - 2];
    const author = world.people.find(({ id }) => id === revision.authorId);
    return {
      id: revision.id,
      number: revision.number,
      source: revision.source,
      summary: say(SUMMARIES[revision.source], language),
      request_text: revision.request,
      author_name: author?.name,
      author_avatar_url: author && avatarAddress(author),
      created_at: revision.createdAt,
      is_current: revision === all.at(-1),
      parent_revision_id: parent?.id ?? null,
      changes: changesOf(revision, parent, language),
    };
  }

  function revisionOf(call: Call, least?: Role) {
    const { org, dashboard } = dashboardOf(world, call, least);
    const all = log.of(dashboard);
    const revision = all.find(({ id }) => id === call.param('revision'));
    if (!revision) throw notFound('DASHBOARD_REVISION_NOT_FOUND');
    return { org, dashboard, all, revision };
  }

  function rollBack(
    call: Call,
    restore: (target: Revision, placed: PlacedWidget[]) => PlacedWidget[],
  ) {
    const { dashboard, all, revision } = revisionOf(call, 'regular');
    // `log.of` has just recorded any outside edit as a revision of its own, so a rollback chosen
    // before that edit is refused and does not overwrite it.
    if (call.body.text('expected_dashboard_revision_id') !== all.at(-1)?.id)
      throw revisionConflict();
    // Cloned so that the dashboard shares no widget objects with the stored revision; otherwise a
    // later edit in place would rewrite history.
    dashboard.widgets = structuredClone(restore(revision, dashboard.widgets));
    log.record(dashboard, 'rollback', call.personId);
  }

  return [
    route('GET /orgs/:org/dashboards/:dash/revisions', (call) => {
      const all = log.of(dashboardOf(world, call).dashboard);
      // The bound is exclusive and pages run newest first: of 50 revisions the first page holds 50
      // to 21, and a `before_number` of 21 then gives 20 to 1.
      const before = Number(call.query.get('before_number') ?? Infinity);
      const page = all
        .filter(({ number }) => number < before)
        .toReversed()
        .slice(0, Number(call.query.get('limit') ?? 30));
      // Parents are found in the full list, so the oldest entry on a page has its changes too.
      return page.map((revision) => reply(revision, all, call)) satisfies DashboardRevision[];
    }),

    route('GET /orgs/:org/dashboards/:dash/revisions/:revision', (call) => {
      const { revision, all } = revisionOf(call);
      return reply(revision, all, call) satisfies DashboardRevision;
    }),

    route(
      'GET /orgs/:org/dashboards/:dash/revisions/:revision/widgets/:widget/comparison',
      (call) => {
        const { org, dashboard, all, revision } = revisionOf(call);
        const period = datesOf((name) => call.query.get(name), 'period_type');
        const days = requestedDays(period.type, period, clock.ms());
        const figures = readFigures(
          org.trade,
          dashboard.point_ids,
          days,
          clock.ms(),
          call.language,
        );
        // Both sides are drawn from the same figures, so a difference between them comes from the
        // widget and not from the data.
        function side(of: Revision | undefined, missing: string): ComparisonSide {
          const widget = widgetIn(of, call.param('widget'));
          if (!widget) return { state: missing };
          const { title, body_html } = renderWidget(
            widget.name,
            figures,
            call.language,
            widget.edit,
          );
          return { state: 'ready', title, body_html, version_id: widget.version_id };
        }
        return {
          widget_id: call.param('widget'),
          period_type: period.type,
          before: side(all[revision.number - 2], 'absent'),
          after: side(revision, 'archived'),
        } satisfies RevisionComparison;
      },
    ),

    route('POST /orgs/:org/dashboards/:dash/revisions/:revision/rollback', (call) =>
      rollBack(call, (target) => target.widgets),
    ),

    route('POST /orgs/:org/dashboards/:dash/revisions/:revision/widgets/:widget/rollback', (call) =>
      rollBack(call, (target, placed) => {
        const widgetId = call.param('widget');
        const earlier = widgetIn(target, widgetId);
        const others = placed.filter(({ id }) => id !== widgetId);
        // The widget was not in that revision, so going back to it means taking the widget away.
        if (!earlier) return others;
        const place = placed.findIndex(({ id }) => id === widgetId);
        // The widget keeps its present place, or takes its old index if it is gone now. In a, b,
        // w, c it is at 2; the others are a, b, c, and inserting at 2 restores the order. An index
        // past the end appends it.
        return others.toSpliced(place < 0 ? target.widgets.indexOf(earlier) : place, 0, earlier);
      }),
    ),
  ];
};
