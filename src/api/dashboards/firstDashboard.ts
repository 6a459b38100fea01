/*
 * Carries a first dashboard from a prompt to a confirmed plan. `context` lists the tables to draw
 * on, `startPlan` posts the prompt, `plan` and `latestPlan` read how far it has come, and
 * `confirm` accepts it. Both writes hand a look-up to their helper beside the request, so an
 * earlier try can be recognised by what it left behind. Nothing is kept here between calls; the
 * plan's state is read from the service each time.
 */
import { api } from '../client';
import { path } from '../path';
import { id, listOf, listOrEmpty, progressOf, shape, strings, text, textOrNull } from '../reply';
import { isSameText } from '../sameText';
import { changeOnce, sendOnce } from '../sendOnce';

export type DataSourceTables = {
  plugin_id: string;
  point_id?: string | null;
  tables: {
    name: string;
    display_name?: string | null;
    description?: string | null;
  }[];
};

export type PlannedWidget = { title: string; period_type: string; brief?: string | null };

export type FirstDashboardPlan = {
  id: string;
  status: 'planning' | 'ready' | 'confirmed' | 'failed';
  prompt: string;
  previous_plan_id: string | null;
  understanding?: string | null;
  /** What the planning has come to; it only grows. */
  messages: string[];
  items: PlannedWidget[];
  dashboard_name?: string | null;
  /** The build that a confirmed plan started; see `widgets.bulkJob`. */
  bulk_job_id?: string | null;
};

const readSource = shape<DataSourceTables>({
  plugin_id: text,
  tables: listOrEmpty(
    shape<DataSourceTables['tables'][number]>({
      name: id,
      display_name: textOrNull,
      description: textOrNull,
    }),
  ),
});

const readPlan = shape<FirstDashboardPlan>({
  id,
  status: progressOf(['planning', 'ready', 'confirmed', 'failed'], 'planning'),
  prompt: text,
  previous_plan_id: textOrNull,
  understanding: textOrNull,
  messages: strings,
  items: listOrEmpty(shape<PlannedWidget>({ title: id, period_type: text, brief: textOrNull })),
  dashboard_name: textOrNull,
  bulk_job_id: textOrNull,
});

/** The dashboard that the AI plans with someone who has just arrived. */
export const firstDashboard = {
  /** The data that widgets of the organisation can draw on. */
  context: (org: string) =>
    api(path`/orgs/${org}/first-dashboard/context`).then(shape({ sources: listOf(readSource) })),

  startPlan(org: string, prompt: string, previousPlanId?: string | null) {
    // Undefined and an empty string both become null. `find` below compares with `===` against the
    // plan's own `previous_plan_id`, which is null for a first plan, so undefined here would never
    // match.
    const body = { prompt, previous_plan_id: previousPlanId || null };
    return sendOnce({
      kind: 'plan',
      key: [org, body],
      // The latest plan becomes a list of one, or an empty list when the organisation has none.
      look: async () => [await firstDashboard.latestPlan(org)].filter((plan) => plan !== null),
      find: (added) =>
        added.find(
          (plan) =>
            isSameText(plan.prompt, prompt) && plan.previous_plan_id === body.previous_plan_id,
        ),
      send: () =>
        api(path`/orgs/${org}/first-dashboard/plans`, { method: 'POST', body }).then(readPlan),
    });
  },

  // Null means that there is no plan yet. It is passed on as it is, and only a real plan reaches
  // `readPlan`.
  latestPlan: (org: string) =>
    api(path`/orgs/${org}/first-dashboard/plans/latest`).then((plan) =>
      plan === null ? null : readPlan(plan),
    ),

  plan: (org: string, plan: string) =>
    api(path`/orgs/${org}/first-dashboard/plans/${plan}`).then(readPlan),

  confirm: (org: string, plan: string) =>
    changeOnce({
      key: ['confirm', org, plan],
      // Reads this plan by its id, since the latest one may be another. Any status but 'confirmed'
      // gives undefined, so a plan that is still 'ready' doesn't pass for a confirmed one.
      async find() {
        const latest = await firstDashboard.plan(org, plan);
        return latest.status === 'confirmed' ? latest : undefined;
      },
      send: () =>
        api(path`/orgs/${org}/first-dashboard/plans/${plan}/confirm`, { method: 'POST' }).then(
          readPlan,
        ),
    }),
};
