import { createMessageDraft } from '@/composer/message/messageDraft';
import { createStoredDrafts } from '@/composer/message/storedDrafts';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { chatTenantKey, type ChatTenant } from '@/session/chatTenant';
import {
  withoutPendingQuestion,
  withoutPreparingFiles,
  writtenMessage,
  type ChatMessage,
  type ChatRetry,
} from '../messages/message';
import type { ChatActivity } from './chatActivity';
import { EMPTY_DIALOG, type ChatState } from './chatState';

/** One question from its preparation to the end of its job. */
export type Run = {
  id: string;
  abort: AbortController;
  /** Null when the question can't be offered again. */
  retry: ChatRetry | null;
  activity?: ChatActivity;
  /** The service has not got the question yet, as far as we know, and no request is on its way. */
  undelivered?: boolean;
  /** Its answer is shown, though the job may still be preparing files. */
  hasAnswer?: boolean;
  /** The device could not keep a copy for the next mount. */
  isUnsaved?: boolean;
  /** Stopped or reset away: it must not be saved for the next mount. */
  withdrawn?: boolean;
  /** It is back in the composer, whatever becomes of its job. */
  stopped?: boolean;
  /** Repeats the cancel of a stopped question. */
  cancelAgain?: () => void;
};

const drafts = createStoredDrafts((tenantKey) => `pelmora.chat.draft:${tenantKey}`);

export type ChatCore = ReturnType<typeof createChatCore>;

/** The state of one chat screen, and the guards by which its flows drop stale results. */
export function createChatCore(tenant: ChatTenant | null) {
  const store = createStore<ChatState>({
    ...EMPTY_DIALOG,
    restoring: tenant !== null,
    dialogCount: 0,
    activeJobs: [],
    historyRevision: 0,
    sheet: null,
  });
  let run: Run | null = null;
  let generation = 0;
  const draft = tenant ? drafts(chatTenantKey(tenant)) : createMessageDraft();

  const update = (patch: Partial<ChatState>) => patchStore(store, patch);

  /** Stops following the job; it goes on at the service. */
  function endRun() {
    run?.abort.abort();
    run = null;
    update({ runningJobId: null });
  }

  return {
    store,
    draft,
    get: store.get,
    update,
    endRun,
    currentRun: () => run,
    isSameSession: sessionGuard(),

    beginRun(id: string, retry: ChatRetry | null): Run {
      run?.abort.abort();
      run = { id, retry, abort: new AbortController() };
      update({ runningJobId: id, mode: 'main' });
      return run;
    },

    /** For every question, stop, reset and unmount: whatever was awaited before it is stale. */
    invalidate() {
      generation += 1;
    },

    /** Call before an `await`; afterwards the result tells whether nothing came in between. */
    guard(): () => boolean {
      const mine = generation;
      return () => mine === generation;
    },

    append(message: ChatMessage) {
      update({ messages: [...store.get().messages, message] });
    },

    reloadHistory() {
      update({ historyRevision: store.get().historyRevision + 1 });
    },

    /** Moves a stopped question from the list back into the composer, unless it has its answer. */
    releaseStoppedQuestion({ retry: stopped, hasAnswer }: Run) {
      update({ mode: null, steps: [] });
      if (hasAnswer) update({ messages: withoutPreparingFiles(store.get().messages) });
      if (hasAnswer || !stopped || stopped.retryMessageId) return;
      update({ messages: withoutPendingQuestion(store.get().messages, stopped.question) });
      // No row shows it any more, so it returns even to a text that another question left there.
      draft.giveBack(writtenMessage(stopped));
    },
  };
}
