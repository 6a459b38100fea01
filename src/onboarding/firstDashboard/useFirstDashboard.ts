import { firstDashboard, type FirstDashboardPlan } from '@/api/dashboards/firstDashboard';
import { widgetJobs } from '@/api/dashboards/widgetJobs';
import { isTransientError } from '@/api/errors';
import { useLoad } from '@/lib/async/useLoad';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { stageOf, type FirstDashboard } from './firstDashboardStage';

const POLL_MS = 1800;
const NOTHING: FirstDashboard = { plan: null, build: null };

/** The plan of an organisation's first dashboard and its build. Both live on the service, so a restart finds them. */
export function useFirstDashboard(orgId: string) {
  const { status, data, retry, setData } = useLoad(orgId, async () => {
    const plan = await firstDashboard.latestPlan(orgId);
    return plan ? usable(orgId, plan) : NOTHING;
  });
  const current = data ?? NOTHING;
  const { plan } = current;
  const stage = stageOf(current);
  const show = (next: FirstDashboard) => setData(() => next);

  useForegroundPoll(
    async (isAlive) => {
      if (!plan) return;
      const next = await followed(orgId, plan);
      if (isAlive()) show(next);
    },
    {
      enabled: stage === 'planning' || stage === 'building',
      intervalMs: POLL_MS,
      restartKey: `${plan?.id}/${stage}`,
    },
  );

  return {
    ...current,
    stage,
    status,
    retry,

    /** Plans anew; while a plan is ready, the prompt changes that one. */
    async start(prompt: string) {
      const previous = stage === 'ready' ? plan?.id : plan?.previous_plan_id;
      show({ plan: await firstDashboard.startPlan(orgId, prompt, previous), build: null });
    },

    async confirm() {
      if (plan) show({ plan: await firstDashboard.confirm(orgId, plan.id), build: null });
    },
  };
}

async function followed(orgId: string, plan: FirstDashboardPlan): Promise<FirstDashboard> {
  const { status, bulk_job_id } = plan;
  try {
    if (status === 'confirmed' && bulk_job_id)
      return { plan, build: await widgetJobs.bulkJob(orgId, bulk_job_id) };
    return await usable(orgId, await firstDashboard.plan(orgId, plan.id));
  } catch (error) {
    if (isTransientError(error)) throw error;
    // The service no longer knows it, and asking again would never end.
    const lost = { ...plan, status: 'failed' } as const;
    return status === 'planning' ? usable(orgId, lost) : { plan: lost, build: null };
  }
}

/** The plan, or the one that it was to change if that failed. */
async function usable(orgId: string, plan: FirstDashboardPlan): Promise<FirstDashboard> {
  const { status, previous_plan_id, prompt } = plan;
  if (status !== 'failed' || !previous_plan_id) return { plan, build: null };
  try {
    const previous = await firstDashboard.plan(orgId, previous_plan_id);
    return { plan: previous, build: null, failedChange: prompt };
  } catch (error) {
    if (isTransientError(error)) throw error;
    // It is gone, and the next request must not build on it.
    return { plan: { ...plan, previous_plan_id: null }, build: null };
  }
}
