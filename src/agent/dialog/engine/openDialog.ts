/*
 * Loads a dialog into the core and picks up work that was under way in it. `openDialog` reads the
 * stored pending question while `loadDialog` replaces the feed, fetches the page with the active
 * jobs and starts a poll for each job of this dialog. The two results together decide whether the
 * pending question is forgotten, kept for another try or sent again. `resumeDialog` only chooses
 * which dialog to open.
 */
import { agent } from '@/api/agent/agent';
import type { AgentJob } from '@/api/agent/message';
import { isTransientError } from '@/api/errors';
import { isRetryableJobError } from '@/api/jobs/jobLoop';
import { t } from '@/i18n/translate';
import { clearPendingAgentJob, loadPendingAgentJob } from '../../stores/pendingAgentJob';
import { noteDialogKinds } from '../../stores/serviceDialogs';
import { EMPTY_DIALOG, type DialogCore } from './dialogCore';
import { firstUnreadAnswer, itemsFromMessages, localQuestion, withStopped } from './dialogItems';
import { withJobsEnded } from './endedJobs';
import { giveBackRefused } from './giveBack';
import { pollAgentJob } from './pollAgentJob';
import { startAndFollow } from './startAgentJob';

export const DIALOG_PAGE = 30;

/** "unreachable" says nothing about the dialog: it may open at the next try, or another one has taken the screen. */
type Opened = { jobs: AgentJob[] } | 'refused' | 'unreachable';

async function loadPage(core: DialogCore, dialogId: string) {
  const limit = core.isPaged() ? { limit: DIALOG_PAGE } : undefined;
  const page = await agent.dialog(core.tenant.orgId, dialogId, limit);
  const items = itemsFromMessages(page.messages);
  // `ended` is the very same list as `items` when no row waits for a job, so comparing the two
  // tells whether anything does.
  return { ...page, items, ended: withJobsEnded(items, page.dialog) };
}

async function loadDialog(core: DialogCore, dialogId: string): Promise<Opened> {
  const { orgId } = core.tenant;
  core.abortAll();
  // Must come before the id and the feed are replaced: it reads the refused rows from the store
  // and picks their composer by the dialog being left.
  giveBackRefused(core);
  core.dialogId = dialogId;
  core.patch({
    ...EMPTY_DIALOG,
    opening: true,
    restoring: false,
    dialogKey: core.store.get().dialogKey + 1,
  });
  core.scroll.reset(true);
  const isCurrent = core.guard();

  try {
    const [active, first] = await Promise.all([agent.activeJobs(orgId), loadPage(core, dialogId)]);
    // The active jobs are asked for by organization, so those of other dialogs are dropped here.
    const jobs = active.filter((job) => job.dialog_id === dialogId);
    // For example, no active job and an unanswered question as the last row make `ended` differ
    // from `items`, and the page is fetched again. If nothing waits, the first page is enough.
    const isIdle = jobs.length === 0;
    // A job may have ended between the two replies: only a newer page can tell that nothing came of it.
    const page = isIdle && first.ended !== first.items ? await loadPage(core, dialogId) : first;
    if (!isCurrent()) return 'unreachable';
    const { dialog, has_more } = page;
    const items = isIdle ? page.ended : page.items;
    noteDialogKinds([dialog]);
    const unreadId = firstUnreadAnswer(items, dialog.last_read_at);
    core.scroll.unread(unreadId);
    core.patch({ dialog, items, unreadId, hasOlder: has_more, opening: false });
    void loadFileIds(core, dialogId);
    for (const job of jobs) {
      const run = core.beginRun(job.id, job.question_message_id);
      // A job that already has its answer is only polled for corrections, so the screen doesn't
      // wait for it.
      if (!job.answer) core.waitFor(run, [t('agent.stepAnalyze')]);
      void pollAgentJob(core, run, job);
    }
    if (items.length === 0 && jobs.length === 0) core.scroll.reset(false);
    core.markRead();
    return { jobs };
  } catch (error) {
    if (!isCurrent()) return 'unreachable';
    core.patch({ loadError: dialogId, opening: false });
    core.scroll.reset(false);
    // The difference decides the fate of a pending question: after a temporary error it stays
    // stored, after a refusal `openDialog` clears it.
    return isRetryableJobError(error) || isTransientError(error) ? 'unreachable' : 'refused';
  }
}

/** Questions name their files by path, but files are downloaded by id. */
export async function loadFileIds(core: DialogCore, dialogId: string) {
  const { items, fileIds } = core.store.get();
  const lacksId = items.some(
    (item) => item.kind === 'question' && item.attachments.some(({ path }) => !fileIds[path]),
  );
  if (!lacksId) return;
  const isCurrent = core.guard();
  const files = await agent.files(core.tenant.orgId, dialogId).catch(() => null);
  if (!files || !isCurrent()) return;
  const listed = Object.fromEntries(files.map(({ path, id }) => [path, id]));
  // Reads the store again, since ids may have been added during the request, and merges so that
  // none of them is lost.
  core.patch({ fileIds: { ...core.store.get().fileIds, ...listed } });
}

/** Opens the dialog of the question that a restart interrupted. */
export async function resumeDialog(core: DialogCore, fallbackDialogId?: string | null) {
  const isCurrent = core.guard();
  const pending = await loadPendingAgentJob(core.tenant);
  if (!isCurrent()) return;
  const dialogId = pending?.dialogId ?? fallbackDialogId;
  if (dialogId) await openDialog(core, dialogId);
  else core.patch({ restoring: false });
}

/** Opens a dialog, and sends its unconfirmed question again unless the service has it. */
export async function openDialog(core: DialogCore, dialogId: string) {
  const [pending, opened] = await Promise.all([
    loadPendingAgentJob(core.tenant),
    loadDialog(core, dialogId),
  ]);
  // Also returns when nothing is pending, as undefined never equals the id.
  if (pending?.dialogId !== dialogId || opened === 'unreachable') return;
  // A job with the pending id is already polled by `loadDialog`, so sending the question again
  // would follow it twice.
  if (opened === 'refused' || opened.jobs.some(({ id }) => id === pending.id)) {
    return clearPendingAgentJob(core.tenant, pending.id);
  }

  const { id, question, attachments: paths } = pending;
  const last = core.store.get().items.at(-1);
  const isListed = last?.kind === 'question' && last.text === question;
  const row = isListed ? last : localQuestion(`q-${id}`, question);
  // A listed last question was marked as stopped when the page loaded without jobs; the mark has
  // to go before it is sent again. Otherwise the question gets a new row.
  core.editItems((items) => (isListed ? withStopped(items, row.key, false) : [...items, row]));
  await startAndFollow(core, { question, attachments: [], paths, questionKey: row.key }, id);
}
