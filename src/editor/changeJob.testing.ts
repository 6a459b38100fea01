/*
 * Builds change jobs, job items and chat messages for tests from a few telling values. The
 * overrides are spread last, so a test can replace any default. Jobs and messages share the
 * default job id 'j' and so belong together without further setup.
 */
import type {
  ChangeChatMessage,
  ChangeJobItem,
  DashboardChangeJob,
} from '@/api/dashboards/dashboardChanges';

export function changeJob(
  status: string,
  fields: Partial<DashboardChangeJob> = {},
): DashboardChangeJob {
  return {
    id: 'j',
    dashboard_id: 'd',
    dashboard_name: 'Main',
    status,
    items: [],
    items_ready: 0,
    items_total: 0,
    created_at: '',
    ...fields,
  };
}

export function changeItem(
  action: string,
  status: ChangeJobItem['status'],
  fields: Partial<ChangeJobItem> = {},
): ChangeJobItem {
  return { action, status, title: `${action} ${status}`, ...fields };
}

export function changeMessage(
  kind: string,
  fields: Partial<ChangeChatMessage> = {},
): ChangeChatMessage {
  // The kind doubles as the id, so two messages of one kind need explicit ids to differ.
  return {
    id: kind,
    job_id: 'j',
    role: kind === 'request' ? 'user' : 'assistant',
    kind,
    content: kind,
    created_at: '',
    ...fields,
  };
}
