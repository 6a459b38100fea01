import { api } from '../client';
import { path } from '../path';

export type DataSourceTables = {
  plugin_id: string;
  point_id?: string | null;
  tables: {
    name: string;
    display_name?: string | null;
    description?: string | null;
    columns?: unknown[] | null;
  }[];
};

export type FirstDashboardPlan = {
  id: string;
  status: 'planning' | 'ready' | 'confirmed' | 'failed';
  prompt: string;
  previous_plan_id: string | null;
  understanding?: string | null;
  messages?: unknown[] | null;
  items: { title: string; period_type: string; brief?: string | null }[];
  dashboard_name?: string | null;
  /** The build that a confirmed plan started; see `widgets.bulkJob`. */
  bulk_job_id?: string | null;
};

/** The dashboard that the AI plans with someone who has just arrived. */
export const firstDashboard = {
  /** The data that widgets of the organisation can draw on. */
  context: (org: string) =>
    api<{ sources: DataSourceTables[] }>(path`/orgs/${org}/first-dashboard/context`),

  startPlan: (org: string, prompt: string, previousPlanId?: string | null) =>
    api<FirstDashboardPlan>(path`/orgs/${org}/first-dashboard/plans`, {
      method: 'POST',
      body: { prompt, previous_plan_id: previousPlanId || null },
    }),

  latestPlan: (org: string) =>
    api<FirstDashboardPlan | null>(path`/orgs/${org}/first-dashboard/plans/latest`),

  plan: (org: string, plan: string) =>
    api<FirstDashboardPlan>(path`/orgs/${org}/first-dashboard/plans/${plan}`),

  confirm: (org: string, plan: string) =>
    api<FirstDashboardPlan>(path`/orgs/${org}/first-dashboard/plans/${plan}/confirm`, {
      method: 'POST',
    }),
};
