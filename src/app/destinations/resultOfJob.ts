import { chat } from '@/api/assistant/chat';
import { widgets } from '@/api/dashboards/widgets';

/** The conversation with a job's answer, or the widget that it has made; null until it has succeeded. */
export async function resultOfJob(opens: 'chatJob' | 'widgetJob', orgId: string, jobId: string) {
  if (opens === 'chatJob') {
    const { status, result } = await chat.job(orgId, jobId);
    return (status === 'succeeded' && result?.conversation_id) || null;
  }
  const { status, result } = await widgets.agentJob(orgId, jobId);
  return (status === 'succeeded' && result?.widget_id) || null;
}
