import type { FirstDashboardPlan } from '@/api/dashboards/firstDashboard';
import type { WidgetBulkJob } from '@/api/dashboards/widgetJobs';
import type { AgentPlanStep } from '@/conversation/progress/planSteps';

export type FirstDashboard = {
  plan: FirstDashboardPlan | null;
  /** Null until the first reply about the build of a confirmed plan. */
  build: WidgetBulkJob | null;
  /** The newest request to change the plan, if it failed: the plan is as it was before. */
  failedChange?: string;
};

export type Stage = 'empty' | 'planning' | 'ready' | 'building' | 'done' | 'failed';

export function stageOf({ plan, build }: FirstDashboard): Stage {
  if (!plan) return 'empty';
  if (plan.status !== 'confirmed') return plan.status;
  return build?.status === 'done' || build?.status === 'failed' ? build.status : 'building';
}

const WAITING = new Set<unknown>([null, undefined, '', 'pending', 'queued', 'planning']);
const BUILT = new Set<unknown>(['done', 'ready', 'succeeded']);

/** The widgets as steps. Until the build names them, those of the plan. */
export function buildSteps({ plan, build }: FirstDashboard): AgentPlanStep[] {
  const planned = plan?.items ?? [];
  const items = build?.items.length ? build.items : planned.map(({ title }) => ({ title }));
  return items.map((item, index) => {
    const status = 'status' in item ? item.status : null;
    const built = build?.status === 'done' || BUILT.has(status);
    return {
      text: item.title || planned[index]?.title || '…',
      state: built ? 'done' : WAITING.has(status) ? 'pending' : 'active',
    };
  });
}
