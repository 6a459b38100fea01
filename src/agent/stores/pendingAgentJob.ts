import { isRecord } from '@/lib/isRecord';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { chatTenantKey, sameChatTenant, type ChatTenant } from '@/session/chatTenant';

/** A question that the service has not confirmed yet; it is sent again after a restart. */
export type PendingAgentJob = ChatTenant & {
  /** The progress id, which becomes the job's id. */
  id: string;
  dialogId: string;
  question: string;
  /** Workspace paths of the files that are already uploaded. */
  attachments: string[];
};

const pendingOf = createPersistedFamily<PendingAgentJob | null>(
  (tenantKey) => `pelmora.agent.pendingJob.v1:${tenantKey}`,
  {
    lifetime: 'session',
    perTab: true,
    isTyped: true,
    fallback: null,
    parse: (stored) => (isPendingJob(stored) ? stored : null),
  },
);

export function savePendingAgentJob(job: PendingAgentJob): Promise<void> {
  return pendingOf(chatTenantKey(job)).set(job);
}

export async function loadPendingAgentJob(tenant: ChatTenant): Promise<PendingAgentJob | null> {
  const pending = pendingOf(chatTenantKey(tenant));
  const job = await pending.load();
  if (sameChatTenant(tenant, job)) return job;
  await pending.update((held) => (held === job ? null : held));
  return null;
}

/** Leaves the record of a newer question alone. */
export function clearPendingAgentJob(tenant: ChatTenant, jobId: string): Promise<void> {
  return pendingOf(chatTenantKey(tenant)).update((job) => (job?.id === jobId ? null : job));
}

function isPendingJob(stored: unknown): stored is PendingAgentJob {
  if (!isRecord(stored) || !Array.isArray(stored.attachments)) return false;
  const { id, orgId, userId, dialogId, question, attachments } = stored;
  return [id, orgId, userId, dialogId, question, ...attachments].every(
    (value) => typeof value === 'string',
  );
}
