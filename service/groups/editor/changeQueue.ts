/*
 * Carries out a user's request to change a dashboard as a background job, one widget at a time.
 * The job's input is also its working state: early steps read the request, may stop for one
 * question, and turn the wishes into operations. Later steps put these on the dashboard, with
 * `published` counting how many are there. Before each one, `base` must still be the latest
 * revision in the log, so an edit from elsewhere ends the job with a conflict.
 */
import { randomUUID } from 'node:crypto';
import type { ChangeAttachment, SentAnchor } from '../../../src/api/dashboards/dashboardChanges.ts';
import { PERIOD_TYPES, type PeriodType } from '../../figures/period.ts';
import { Failure } from '../../http/failure.ts';
import type { Job, JobQuestion } from '../../jobs/job.ts';
import type { Service } from '../../service.ts';
import { placeWidget } from '../../world/dashboard.ts';
import type { Dashboard, PlacedWidget } from '../../world/records.ts';
import { designChoices } from '../dashboards/designChoices.ts';
import { planChanges, questionAbout, REBUILD, type Operation, type Wish } from './plan.ts';
import { revisionConflict, revisionLog, type Revision } from './revisionLog.ts';
import { TEXTS } from './texts.ts';

/** One message of the user. */
export type Said = {
  text: string;
  personId: string;
  at: string;
  anchors: SentAnchor[];
  files: (ChangeAttachment & { bytes: Buffer })[];
};

export type Change = {
  dashboard: Dashboard;
  /** Without one, new widgets go to every period. */
  period: PeriodType | null;
  request: Said;
  focus: PlacedWidget | null;
  /** The dashboard has no real name yet. */
  placeholderName: string | null;
  /**
   * Stays set after the user replies, which keeps the job from asking a second time.
   */
  asked: (JobQuestion & { at: string }) | null;
  answer: Said | null;
  operations: Operation[];
  /** How many of the operations are on the dashboard. */
  published: number;
  /** The revision that the plan was made for, or the job's own once it has published. */
  base: Revision;
  stepAt: string;
};

export type ChangeJob = Job<Change, null>;

export const PLANNING_STEPS = 3;
export const STEPS_PER_WIDGET = 2;

export const isQuestion = ({ request }: Change) =>
  request.text.endsWith('?') && request.anchors.length === 0;

export const widgetsOf = ({ dashboard, period }: Change) =>
  dashboard.widgets.filter(({ period_type }) => period_type === (period ?? 'day'));

/**
 * Pins come last because `planChanges` keeps the last operation for a widget: a comment pinned to
 * the focused widget replaces what the main text asked of it.
 */
function wishesOf({ request, answer, focus }: Change): Wish[] {
  const pins = [...request.anchors, ...(answer?.anchors ?? [])].map(({ comment, widget_id }) => ({
    text: comment,
    widgetId: widget_id,
  }));
  return [{ text: `${request.text} ${answer?.text ?? ''}`, widgetId: focus?.id }, ...pins];
}

function apply(operation: Operation, { dashboard, period }: Change) {
  const { widget } = operation;
  if (operation.action === 'create') {
    // Without a period the plan holds one widget for the day, and its copies for the other periods
    // are made here.
    const otherPeriods = period ? [] : PERIOD_TYPES.filter((type) => type !== widget.period_type);
    const created = [widget, ...otherPeriods.map((type) => placeWidget(widget.name, type))];
    const { accent } = dashboard;
    if (accent) for (const placed of created) placed.edit = { ...placed.edit, accent };
    dashboard.widgets = [...dashboard.widgets, ...created];
    return;
  }
  dashboard.widgets = dashboard.widgets.flatMap((placed) => {
    if (placed.id !== widget.id) return placed;
    if (operation.action === 'remove') return [];
    // The new version id is how the revision log notices the edit. An `edit` of `{ tone: undefined
    // }` overwrites the stored tone and so clears it.
    return { ...placed, version_id: randomUUID(), edit: { ...placed.edit, ...operation.edit } };
  });
}

/** The jobs that change dashboards. Widgets are published one by one, into one revision. */
export function changeQueue(service: Service) {
  const { clock } = service;
  const log = service.stateOf(revisionLog);

  function plan(change: Change) {
    return planChanges(wishesOf(change), widgetsOf(change), change.period ?? 'day');
  }

  function publishUpTo(count: number, change: Change) {
    const { dashboard, operations, request } = change;
    for (const operation of operations.slice(change.published, count)) {
      if (log.current(dashboard) !== change.base) throw revisionConflict();
      apply(operation, change);
      const redrawn = dashboard.widgets.find(({ id }) => id === operation.widget.id);
      if (redrawn && REBUILD.test(request.text))
        service.stateOf(designChoices).offer(redrawn, 'edit');
      // The first operation records the job's own revision, and later ones refresh its widget copy
      // in place. Without the refresh, `current` would take the new version ids for a manual edit,
      // and the next operation would fail as a conflict.
      if (change.published === 0)
        change.base = log.record(dashboard, 'ai', request.personId, request.text);
      else change.base.widgets = structuredClone(dashboard.widgets);
      change.published += 1;
    }
  }

  return service.jobs.define<Change, null>({
    name: 'change',
    notFound: 'BULK_JOB_NOT_FOUND',
    sharedWithOrg: true,
    steps: ({ operations }) => PLANNING_STEPS + STEPS_PER_WIDGET * operations.length,

    afterStep({ input: change, stepsDone }) {
      change.stepAt = clock.iso();
      if (isQuestion(change)) return null;
      if (stepsDone === 1 && !change.asked && plan(change).length === 0) {
        change.asked = {
          ...questionAbout(change.request.text, widgetsOf(change)),
          at: clock.iso(),
        };
        return change.asked;
      }
      // Planned afresh, since an answer may have arrived after step 1. Once something is published
      // the plan stays, because `published` is an index into it.
      if (stepsDone === 2 && change.published === 0) {
        change.operations = plan(change);
        change.base = log.current(change.dashboard);
        if (change.dashboard.name === change.placeholderName)
          change.dashboard.name = nameFrom(change.request.text);
      }
      // The last widget waits for `finish`, so that a job made to fail has done only a part.
      const built = Math.floor((stepsDone - PLANNING_STEPS) / STEPS_PER_WIDGET);
      // With two operations there are 7 steps: step 5 gives a `built` of 1 and publishes the
      // first, and a `built` of 2 is held at 1. Before step 3 `built` is negative, hence the lower
      // bound of 0.
      publishUpTo(Math.max(0, Math.min(built, change.operations.length - 1)), change);
      return null;
    },

    finish({ input: change, attempt }) {
      if (attempt === 1 && /\bfail\b|сбой/i.test(change.request.text))
        throw new Failure('JOB_FAILED', 500, TEXTS.stopped);
      publishUpTo(change.operations.length, change);
      return null;
    },
  });
}

function nameFrom(prompt: string): string {
  // "show sales by venue, please" becomes "Show sales by": the text up to the first punctuation
  // mark, then three words at most.
  const words = (prompt.split(/[.,:!?\n]/)[0] ?? '').trim().split(/\s+/).slice(0, 3).join(' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
}
