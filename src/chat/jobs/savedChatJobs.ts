import { string } from '@/api/reply';
import { createTaskChain } from '@/lib/async/taskChain';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { sessionTexts } from '@/platform/storage/sessionTexts';
import { removeObsoleteValues } from '@/platform/storage/sessionValues';
import { chatTenantKey, sameChatTenant, type ChatTenant } from '@/session/chatTenant';
import { readStoredJob, type PendingChatJob, type StoredChatJob } from './pendingChatJob';
import { pendingChatJobSessionToken } from './pendingSession';

const LEGACY_KEY = /^pelmora\.chat\.pendingJob($|\.v3$|\.v[23]:)/;

const records = createPersistedFamily<StoredChatJob | null>(
  (tenantKey) => `pelmora.chat.pendingJob.v4:${tenantKey}`,
  { lifetime: 'session', perTab: true, isTyped: true, fallback: null, parse: readStoredJob },
);

/** The removal after a stop must not overtake the save. */
const inOrder = createTaskChain();

const recordOf = (tenant: ChatTenant) => records(chatTenantKey(tenant));
const tenantOf = ({ originOrgId, userId }: StoredChatJob) => ({ orgId: originOrgId, userId });
const pathOf = (tenant: ChatTenant, file: string) =>
  ['chat-pending-v1', encodeURIComponent(chatTenantKey(tenant)), file] as const;

/** Another browser tab's question may wait beside this one. */
const fileOf = (job: PendingChatJob, at: number) => `${job.id}-${at}.b64`;

/** "blocked" when the session has moved on or another question of the tenant is pending. */
type Saving = 'saved' | 'failed' | 'blocked';

/** Never rejects: without a copy the question can be asked all the same. */
export function savePendingChatJob(job: PendingChatJob, token: number): Promise<Saving> {
  const tenant = tenantOf(job);
  const isCurrent = () => token === pendingChatJobSessionToken();
  return inOrder(async () => {
    const existing = await recordOf(tenant).load();
    if (!isCurrent() || (existing && existing.id !== job.id)) return 'blocked';

    const attachments = job.attachments.map(({ name, mime }, at) => ({
      name,
      mime,
      file: fileOf(job, at),
    }));
    const stored = { ...job, attachments };
    try {
      for (const [at, { data_b64 }] of job.attachments.entries()) {
        await sessionTexts.write(pathOf(tenant, fileOf(job, at)), data_b64);
      }
      if (isCurrent()) await recordOf(tenant).set(stored);
      if (isCurrent()) return 'saved';
    } catch {
      // The device has no room for the files.
    }
    await remove(tenant, stored);
    return isCurrent() ? 'failed' : 'blocked';
  });
}

/**
 * A record that is broken, someone else's or has lost its files is removed, never sent. `onFilesLost` gets the question
 * of the last kind.
 */
export function loadPendingChatJob(
  tenant: ChatTenant,
  onFilesLost?: (question: string) => void,
): Promise<PendingChatJob | null> {
  return inOrder(async () => {
    await removeObsoleteValues(LEGACY_KEY);

    const stored = await recordOf(tenant).load();
    const isOwn = stored !== null && sameChatTenant(tenant, tenantOf(stored));
    const job = isOwn ? await withBodies(tenant, stored).catch(() => null) : null;
    if (!job) await remove(tenant, stored);
    if (isOwn && !job) onFilesLost?.(stored.question);
    return job;
  });
}

/** Leaves the record of another job alone. Never rejects. */
export function clearPendingChatJob(tenant: ChatTenant, jobId: string): Promise<void> {
  return inOrder(async () => {
    const stored = await recordOf(tenant).load();
    if (stored?.id === jobId) await remove(tenant, stored);
  });
}

async function withBodies(tenant: ChatTenant, stored: StoredChatJob): Promise<PendingChatJob> {
  const reads = stored.attachments.map(async ({ name, mime, file, data_b64 }) => ({
    name,
    mime,
    data_b64: file ? await sessionTexts.read(pathOf(tenant, file)) : string(data_b64),
  }));
  return { ...stored, attachments: await Promise.all(reads) };
}

async function remove(tenant: ChatTenant, stored: StoredChatJob | null) {
  await recordOf(tenant).clear();
  // Together, as a database that doesn't answer takes seconds to give up.
  await Promise.allSettled(
    (stored?.attachments ?? []).map(
      async ({ file }) => file && sessionTexts.remove(pathOf(tenant, file)),
    ),
  );
}
