import { agent } from '@/api/agent/agent';
import type { AgentDialog } from '@/api/agent/dialog';
import type { AgentJob } from '@/api/agent/message';
import { sleep } from '@/lib/async/sleep';
import { errorCodeOf } from '@/lib/errorCode';
import { keepUnchanged } from '@/lib/state/keepUnchanged';
import { createSessionStore, onSessionReset, sessionGuard } from '@/lib/state/sessionReset';
import { sameJson } from '@/lib/state/store';
import { noteDialogKinds } from './serviceDialogs';

export type DialogListState = {
  /** Null until the first successful load. */
  dialogs: AgentDialog[] | null;
  /** The active job of each dialog, by the dialog's id. */
  jobs: Partial<Record<string, AgentJob>>;
  failed: boolean;
};

const NOT_LOADED: DialogListState = { dialogs: null, jobs: {}, failed: false };
const READ_RETRY_DELAYS_MS = [1_500, 4_000];
const READ_RETRY_CODES = ['NETWORK', 'TIMEOUT', 'BAD_RESPONSE', 'INTERNAL_SERVER_ERROR'];

const lists = createSessionStore<Partial<Record<string, DialogListState>>>({});
/** Counts local edits: a list requested before the last one may not contain it. */
let edits = 0;
onSessionReset(() => (edits = 0));

export function getDialogList(orgId: string): DialogListState {
  return lists.get()[orgId] ?? NOT_LOADED;
}

export function useDialogList(orgId: string | null): DialogListState {
  return lists.useSelector((all) => (orgId ? all[orgId] : undefined) ?? NOT_LOADED);
}

/** Resolves with the error, or with null on success. */
export async function refreshDialogs(orgId: string): Promise<unknown> {
  const isSameSession = sessionGuard();
  const known = edits;
  try {
    const [dialogs, jobs] = await Promise.all([
      agent.dialogs(orgId),
      agent.activeJobs(orgId).catch(() => []),
    ]);
    if (!isSameSession()) return null;
    noteDialogKinds(dialogs);
    // A poll that was overtaken by a rename or a delete would undo it on screen until the next one.
    const edited = known === edits ? null : getDialogList(orgId).dialogs;
    patch(orgId, {
      dialogs: edited ?? dialogs,
      jobs: Object.fromEntries(jobs.map((job) => [job.dialog_id, job])),
      failed: false,
    });
    return null;
  } catch (error) {
    if (isSameSession()) patch(orgId, { failed: true });
    return error;
  }
}

/** Merges a dialog from another reply into the loaded list. */
export function rememberDialog(orgId: string, fresh: AgentDialog): void {
  if (fresh.assignment_id) return;
  edit(orgId, (dialogs) => {
    const list = dialogs.some(({ id }) => id === fresh.id)
      ? dialogs.map((old) => (old.id === fresh.id ? merged(old, fresh) : old))
      : [fresh, ...dialogs];
    return [...list.filter(({ pinned }) => pinned), ...list.filter(({ pinned }) => !pinned)];
  });
}

export function forgetDialog(orgId: string, dialogId: string): void {
  edit(orgId, (dialogs) => dialogs.filter(({ id }) => id !== dialogId));
}

/** Shows at once; the request runs in the background, and a failure stays silent. */
export function markDialogRead(orgId: string, dialogId: string): void {
  const listed = getDialogList(orgId).dialogs?.find(({ id }) => id === dialogId);
  if (listed?.last_message_at) {
    rememberDialog(orgId, { ...listed, last_read_at: listed.last_message_at });
  }
  void sendReadMark(orgId, dialogId);
}

async function sendReadMark(orgId: string, dialogId: string) {
  const isSameSession = sessionGuard();
  const delays = [...READ_RETRY_DELAYS_MS];
  while (isSameSession()) {
    try {
      return await agent.markRead(orgId, dialogId);
    } catch (error) {
      const delay = delays.shift();
      if (!delay || !READ_RETRY_CODES.includes(errorCodeOf(error))) return;
      await sleep(delay);
    }
  }
}

function merged(old: AgentDialog, fresh: AgentDialog): AgentDialog {
  return {
    ...old,
    ...fresh,
    preview: fresh.preview ?? old.preview,
    match_text: fresh.match_text ?? old.match_text,
    match_message_id: fresh.match_message_id ?? old.match_message_id,
    last_read_at: later(old.last_read_at, fresh.last_read_at),
    last_message_at: later(old.last_message_at, fresh.last_message_at),
  };
}

function later(old: string | null, fresh: string | null): string | null {
  if (!old || !fresh) return fresh ?? old;
  return Date.parse(fresh) >= Date.parse(old) ? fresh : old;
}

function edit(orgId: string, change: (dialogs: AgentDialog[]) => AgentDialog[]) {
  const { dialogs } = getDialogList(orgId);
  if (!dialogs) return;
  patch(orgId, { dialogs: change(dialogs) });
  if (getDialogList(orgId).dialogs !== dialogs) edits += 1;
}

/** Keeps every object that is unchanged, so that a poll re-renders only the rows that differ. */
function patch(orgId: string, fields: Partial<DialogListState>) {
  const old = getDialogList(orgId);
  const next = { ...old, ...fields };
  if (old.dialogs && next.dialogs) next.dialogs = keepUnchanged(old.dialogs, next.dialogs);
  if (sameJson(old.jobs, next.jobs)) next.jobs = old.jobs;
  const isSame =
    next.dialogs === old.dialogs && next.jobs === old.jobs && next.failed === old.failed;
  if (!isSame) lists.set({ ...lists.get(), [orgId]: next });
}
