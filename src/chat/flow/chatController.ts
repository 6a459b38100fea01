import { track } from '@/analytics/analytics';
import { chat, type AnswerFeedback } from '@/api/assistant/chat';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import { EMPTY_MESSAGE } from '@/composer/message/outgoingMessage';
import { t } from '@/i18n/translate';
import { sameJson } from '@/lib/state/store';
import { clearLastConversation, getLastConversation, type ChatTenant } from '@/session/chatTenant';
import { showToast } from '@/ui/feedback/toast';
import { createDemoFlow } from '../demo/demoFlow';
import {
  activatePendingChatJobTenant,
  waitForPendingChatJobPreparation,
} from '../jobs/pendingSession';
import { loadPendingChatJob } from '../jobs/savedChatJobs';
import type { ChatRetry, Reply } from '../messages/message';
import { createChatCore } from './chatCore';
import { EMPTY_DIALOG } from './chatState';
import { keepFailedQuestion } from './failedQuestion';
import { returnLeftQuestions } from './leftQuestions';
import { loadConversation, type OpenOrigin } from './openConversation';
import { leaveQuestion, resumePendingChatJob, sendQuestion, stopQuestion } from './sendQuestion';

export type ChatController = ReturnType<typeof createChatController>;

type AskOptions = { attachments?: ComposerAttachment[]; reply?: Reply; retryMessageId?: string };

/** Everything a chat screen does, without its views. With no tenant it plays the offline demo. */
export function createChatController(
  tenant: ChatTenant | null,
  resetScroll: (hide: boolean) => void,
) {
  const core = createChatCore(tenant);
  const demo = createDemoFlow(core);

  function isBusy() {
    const { mode, runningJobId, restoring, loading } = core.get();
    return mode !== null || runningJobId !== null || restoring || loading;
  }

  function send(question: ChatRetry, resend: boolean) {
    core.invalidate();
    if (tenant) void sendQuestion(core, tenant, question, resend);
    else demo.answer();
  }

  /** False when the question was not taken, because another one is running. */
  function ask(
    text: string,
    { attachments = [], reply, retryMessageId }: AskOptions = {},
  ): boolean {
    if (isBusy()) return false;
    const question = text.trim() || attachments.length === 0 ? text : t('agent.filesQuestion');
    if (!retryMessageId) {
      const replied = { replyToMessageId: reply?.messageId, quotedText: reply?.text };
      core.append({ kind: 'user', text: question, attachments, ...replied });
    }
    send({ question, attachments, reply, retryMessageId }, false);
    return true;
  }

  /** It is from a conversation that is no longer open. */
  const dropQuote = () => core.draft.setQuote(null);

  function resetDialog(conversationId: string | null) {
    if (tenant) leaveQuestion(core, tenant);
    else core.invalidate();
    const loading = conversationId !== null;
    resetScroll(loading);
    core.update({
      ...EMPTY_DIALOG,
      conversationId,
      loading,
      dialogCount: core.get().dialogCount + 1,
    });
  }

  function openConversation(id: string, from: OpenOrigin = 'history') {
    if (!tenant) return;
    if (from !== 'restore') dropQuote();
    resetDialog(id);
    void loadConversation(core, tenant, { id, from, onNothingToShow: () => resetScroll(false) });
  }

  async function restore(own: ChatTenant, reopenLast: boolean) {
    const isCurrent = core.guard();
    try {
      await waitForPendingChatJobPreparation(own);
      const pending = await loadPendingChatJob(own, (question) => {
        core.draft.giveBack({ ...EMPTY_MESSAGE, text: question });
        showToast(t('chat.errAttachmentBroken'), 'bar', 'warn');
      });
      const last = reopenLast && getLastConversation(own);
      if (isCurrent() && pending) resumePendingChatJob(core, own, pending);
      else if (isCurrent() && last) openConversation(last, 'restore');
      else if (isCurrent()) dropQuote();
    } catch {
      if (isCurrent()) showToast(t('chat.askError'), 'bar', 'error');
    }
    core.update({ restoring: false });
  }

  return {
    tenant,
    store: core.store,
    update: core.update,
    draft: core.draft,
    reloadHistory: core.reloadHistory,
    demo,
    isBusy,
    ask,
    openConversation,

    /** Resumes a pending question or reopens the last conversation. Returns the unmount, which cancels nothing. */
    mount({ reopenLast }: { reopenLast: boolean }) {
      if (tenant) {
        activatePendingChatJobTenant(tenant);
        void restore(tenant, reopenLast);
      }
      const returnFailed = tenant && keepFailedQuestion(core, tenant);
      return () => {
        returnFailed?.();
        if (tenant && core.currentRun()?.isUnsaved) leaveQuestion(core, tenant);
        core.invalidate();
        core.endRun();
      };
    },

    /** Replaces the failure at the end of the list by a new attempt; the question keeps its bubble. */
    retry() {
      const { messages } = core.get();
      const last = messages.at(-1);
      if (isBusy() || last?.kind !== 'ai' || !last.retry) return;
      core.update({ messages: messages.slice(0, -1) });
      send(last.retry, true);
    },

    stop() {
      if (tenant) stopQuestion(core, tenant);
    },

    newDialog() {
      if (core.get().restoring) return;
      track('chat_new_conversation');
      if (tenant) clearLastConversation(tenant);
      dropQuote();
      resetDialog(null);
    },

    async refreshActiveJobs(isAlive: () => boolean) {
      if (!tenant) return;
      const activeJobs = await chat.activeJobs(tenant.orgId);
      if (!isAlive()) return;
      void returnLeftQuestions(core, tenant, activeJobs);
      if (!sameJson(activeJobs, core.get().activeJobs)) core.update({ activeJobs });
      if (core.get().sheet === 'history') core.reloadHistory();
    },

    async saveFeedback(messageId: string, given: AnswerFeedback) {
      const target = core.get().feedbackTarget;
      if (!tenant || !target) return;
      const feedback = await chat.feedback(tenant.orgId, target.conversationId, messageId, given);
      track('chat_answer_rated', {
        rating: given.rating,
        ...(given.reason && { reason: given.reason }),
      });
      core.update({
        messages: core
          .get()
          .messages.map((message) =>
            message.kind === 'ai' && message.id === messageId ? { ...message, feedback } : message,
          ),
      });
    },
  };
}
