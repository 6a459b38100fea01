/*
 * Builds the set of functions that a dialog screen drives, all working on one shared core whose
 * store holds the feed. Questions get their row first and are then handed to `startAndFollow`,
 * which isn't awaited, while opening, reloading and paging are passed on to their own modules. The
 * functions here that edit the feed after a request take a guard from the core beforehand and drop
 * the reply if it no longer holds.
 */
import { reportClientError } from '@/analytics/analytics';
import { agent, type ReviewQuestion } from '@/api/agent/agent';
import type { AgentFeedback } from '@/api/agent/message';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { t } from '@/i18n/translate';
import { newProgressId } from '@/lib/progressId';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { createDialogCore, type DialogHost } from './dialogCore';
import { answerItem, localQuestion, withStopped, type AgentAskRequest } from './dialogItems';
import { giveBackRefused } from './giveBack';
import { upsertAnswer } from './mergeItems';
import { openDialog, resumeDialog } from './openDialog';
import { loadOlderPage, refreshReviews, reloadDialog } from './refreshDialog';
import { startAndFollow } from './startAgentJob';
import { stopForeground } from './stopJob';

export type DialogEngine = ReturnType<typeof createDialogEngine>;

type Initial = { dialogId?: string | null; resume?: boolean };

/** The conversation behind one dialog screen. Its functions are stable. */
export function createDialogEngine(host: DialogHost, initial: Initial) {
  // With the API disabled both flags are false, so the screen starts neither restoring nor
  // opening, and `load` does nothing.
  const resumes = apiEnabled && Boolean(initial.resume);
  const core = createDialogCore(host, {
    restoring: resumes,
    opening: apiEnabled && Boolean(initial.dialogId) && !resumes,
  });
  const { orgId } = host.tenant;
  const isSameSession = sessionGuard();
  let isLoadingOlder = false;

  /** Opens what the route names; also the retry after a failed load, which still owes the unsent question. */
  async function load() {
    // The core's dialog wins over the route's, because a resume may have opened the dialog of a
    // stored question instead.
    const dialogId = core.dialogId ?? initial.dialogId;
    if (resumes) await resumeDialog(core, dialogId);
    else if (apiEnabled && dialogId) await openDialog(core, dialogId);
  }

  // Rejects when the request fails, and the feed then keeps the old feedback; `saveStars` catches
  // and reports that.
  async function saveFeedback(messageId: string, body: AgentFeedback) {
    if (!core.dialogId) return;
    const isCurrent = core.guard();
    const { feedback } = await agent.feedback(orgId, core.dialogId, messageId, body);
    if (!isCurrent()) return;
    core.editItems((items) =>
      items.map((item) =>
        item.kind === 'answer' && item.key === messageId
          ? answerItem({ ...item.message, feedback })
          : item,
      ),
    );
  }

  return {
    store: core.store,
    load,
    dispose() {
      core.abortAll();
      // Giving back writes to stored drafts, so it is skipped once the session in which this
      // engine was created has been reset.
      if (isSameSession()) giveBackRefused(core);
    },
    currentDialogId: () => core.dialogId,
    openDialog: (dialogId: string) => openDialog(core, dialogId),
    reload: () => reloadDialog(core),
    refreshReviews: (reviewIds: readonly string[]) => refreshReviews(core, reviewIds),
    stop: () => stopForeground(core),

    /** False while another question is being answered. */
    ask(
      text: string,
      attachments: ComposerAttachment[] = [],
      quote: string | null = null,
    ): boolean {
      if (core.foreground) return false;
      const question = text.trim() || t('agent.filesQuestion');
      // The row and the request share this key. The row has no service id yet, so the key is how
      // later steps find it to name it, stop it or retry it.
      const questionKey = `q-${newProgressId()}`;
      core.editItems((items) => [
        ...items,
        localQuestion(questionKey, question, attachments, quote),
      ]);
      host.scroll.toEnd();
      void startAndFollow(core, { question, attachments, quote, questionKey });
      return true;
    },

    retry(request: AgentAskRequest) {
      if (core.foreground) return;
      // Clears every failure row, not just the one retried, and takes the stopped mark off the
      // question, which keeps its row.
      core.editItems((items) =>
        withStopped(
          items.filter(({ kind }) => kind !== 'failure'),
          request.questionKey,
          false,
        ),
      );
      void startAndFollow(core, request);
    },

    /** Resolves with whether older rows were added. */
    async loadOlder(): Promise<boolean> {
      // A second call during a load adds nothing, so one page isn't requested twice.
      if (isLoadingOlder) return false;
      isLoadingOlder = true;
      const added = await loadOlderPage(core);
      isLoadingOlder = false;
      return added;
    },

    /** Adds a question to a deck review, and shows the review in the feed. */
    async askAboutDeck(reviewId: string, question: ReviewQuestion) {
      if (!core.dialogId) throw new Error('dialog is not open');
      const isCurrent = core.guard();
      const message = await agent.addReviewItem(orgId, core.dialogId, reviewId, question);
      // A review already in the feed is updated where it stands; a new one goes to the end.
      if (isCurrent()) core.editItems((items) => upsertAnswer(items, message));
    },

    saveStars(messageId: string, stars: number, comment?: string) {
      // 4 and 5 stars count as up, 3 and fewer as down. An empty comment is left out of the body.
      const rating = stars >= 4 ? 'up' : 'down';
      return saveFeedback(messageId, { rating, stars, ...(comment && { comment }) }).catch(
        (error: unknown) => reportClientError(error, 'agent.rate'),
      );
    },
  };
}
