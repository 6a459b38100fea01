import {
  reportEditor,
  type DeckChangeRequest,
  type ReportEditorIdentity,
  type ReportEditorState,
} from '@/api/assistant/reportEditor';
import type { AttachmentPayload } from '@/api/attachmentPayload';
import { failureMessage } from '@/api/errors';
import type { MessageDraft } from '@/composer/message/messageDraft';
import type { OutgoingMessage } from '@/composer/message/outgoingMessage';
import { t } from '@/i18n/translate';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { errorCodeOf } from '@/lib/errorCode';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore, sameJson } from '@/lib/state/store';
import { notifySaved, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { failure } from '@/ui/tokens/haptics';
import { sentRequestOf, type Sent } from './sentRequest';

export type StopTarget = { request_id: string; text: string };

type Snapshot = {
  /** The service's last accepted reply. */
  state: ReportEditorState | null;
  /**
   * A failed poll is forgotten at the next good one. A failed change stays for a few, and a failed stop for as long as
   * the request runs, or their message would only flash.
   */
  failed: 'poll' | 'change' | 'stop' | null;
  failureText: string;
  /** The change that this client has in flight. */
  mutation: 'edit' | 'reorder' | null;
  /** The request whose send call is in flight. */
  sending: StopTarget | null;
  /** An optimistic order, which holds for one revision. */
  pendingOrder: { revision: number; ids: string[] } | null;
};

/** How many good polls it takes to forget a failed change. */
const FORGOTTEN_AFTER_POLLS = 4;

/** The request was built on a revision that is gone, so repeating it can't succeed. */
const OUTDATED = ['REPORT_EDIT_CONFLICT', 'REPORT_EDIT_BUSY'];

const changeRequest = ({ revision }: ReportEditorState): DeckChangeRequest => ({
  request_id: `edit-${Date.now()}-${Math.random().toString(36).slice(2)}`,
  base_revision: revision,
});

/** The client's state of one open deck editor, and its calls to the service. */
export function createDeckEditSession(deck: ReportEditorIdentity, draft: MessageDraft) {
  const store = createStore<Snapshot>({
    state: null,
    failed: null,
    failureText: '',
    mutation: null,
    sending: null,
    pendingOrder: null,
  });
  const patch = (fields: Partial<Snapshot>) => patchStore(store, fields);
  const polls = createLatestRequest();
  const isSameSession = sessionGuard();
  let closed = false;
  let pollsSinceFailure = 0;
  const lastSent = sentRequestOf(JSON.stringify(deck));
  let stopAskedFor: string | null = null;
  let lastCancelled: string | null = null;

  function acknowledge(sent: Sent) {
    lastSent.acknowledge(sent);
    patch({ failed: null });
  }

  async function refresh(): Promise<void> {
    if (closed || store.get().mutation) return;
    const isLatest = polls.begin();
    let failureText = '';
    const fresh = await reportEditor.get(deck).catch((error: unknown) => {
      failureText = failureMessage(error);
      return null;
    });
    if (!isLatest()) return;
    const { state, pendingOrder, failed } = store.get();
    if (!fresh) return failed ? undefined : patch({ failed: 'poll', failureText });

    pollsSinceFailure += 1;
    const isFailureShown =
      failed === 'change'
        ? pollsSinceFailure < FORGOTTEN_AFTER_POLLS
        : failed === 'stop' && fresh.busy;
    patch({
      state: sameJson(state, fresh) ? state : fresh,
      failed: isFailureShown ? failed : null,
      pendingOrder: fresh.busy ? pendingOrder : null,
    });
    // The send's own reply may have been lost.
    const hasArrived = (requestId: string) =>
      fresh.messages.some(({ request_id }) => request_id === requestId);
    const sent = lastSent.pending();
    if (!sent) {
      const earlier = await lastSent.takeEarlier(hasArrived);
      if (earlier) draft.accept(earlier);
      return;
    }
    if (!hasArrived(sent.request.request_id)) return;
    acknowledge(sent);
    draft.accept(sent.message);
  }

  /** The state that a change can be made on; null while the deck is loading or being changed. */
  function idleState(): ReportEditorState | null {
    const { state, mutation } = store.get();
    return mutation || state?.busy ? null : state;
  }

  async function mutate(mutation: 'edit' | 'reorder', call: Promise<ReportEditorState>) {
    polls.drop();
    patch({ mutation, failed: null });
    try {
      patch({ state: await call, mutation: null });
      return true;
    } catch (error) {
      if (OUTDATED.includes(errorCodeOf(error))) lastSent.dontRepeat();
      pollsSinceFailure = 0;
      patch({ mutation: null, failed: 'change', failureText: failureMessage(error) });
      // The editor that would show the failure has gone.
      if (closed && isSameSession()) notifySaveFailed(error);
      return false;
    }
  }

  async function cancel({ request_id, text }: StopTarget): Promise<boolean> {
    polls.drop();
    try {
      const state = await reportEditor.cancel(deck, request_id);
      const sent = lastSent.get();
      lastSent.forget();
      lastCancelled = request_id;
      patch({ state, failed: null });
      const isOwn = sent?.request.request_id === request_id;
      draft.giveBackStopped(isOwn ? sent.message : { text, attachments: [], quote: null });
      return true;
    } catch (error) {
      if (errorCodeOf(error) === 'REPORT_EDIT_NOT_CANCELLABLE') void refresh();
      else patch({ failed: 'stop', failureText: failureMessage(error) });
      return false;
    }
  }

  /** `attachments` is the content of the message's files. Resolves with whether the service has the message. */
  async function send(
    slideId: string | null,
    message: OutgoingMessage,
    attachments: AttachmentPayload[] = [],
  ): Promise<boolean> {
    const hasFiles = attachments.length > 0;
    const text = message.text || (hasFiles ? t('reportEditor.attachedRequest') : '');
    const state = idleState();
    if (!text || !state) return false;

    const unanswered = lastSent.pending()?.request;
    const isRepeated =
      unanswered?.text === text &&
      unanswered.selected_slide_id === slideId &&
      sameJson(unanswered.attachments ?? [], attachments);
    const request = isRepeated
      ? unanswered
      : {
          text,
          ...changeRequest(state),
          selected_slide_id: slideId,
          ...(hasFiles && { attachments }),
        };
    const sent = { request, message };
    lastSent.set(sent);
    stopAskedFor = null;
    patch({ sending: request });
    const accepted = await mutate('edit', reportEditor.send(deck, request));
    patch({ sending: null });
    if (!accepted) return false;

    acknowledge(sent);
    if (stopAskedFor !== request.request_id) return true;
    // The first cancel may have reached the service before the request did.
    await cancel(request);
    return lastCancelled !== request.request_id;
  }

  return {
    store,
    refresh,
    send,

    /** The user's own retry, which also dismisses the failure of a change once the service answers. */
    retry(): Promise<void> {
      if (store.get().failed) patch({ failed: 'poll' });
      return refresh();
    },

    stop(target: StopTarget): Promise<boolean> {
      stopAskedFor = target.request_id;
      return cancel(target);
    },

    async reorder(ids: string[]): Promise<boolean> {
      const state = idleState();
      if (!state) return false;
      patch({ pendingOrder: { revision: state.revision, ids } });
      const saved = await mutate(
        'reorder',
        reportEditor.reorder(deck, { slide_ids: ids, ...changeRequest(state) }),
      );
      if (!saved && !closed) {
        patch({ pendingOrder: null });
        failure();
      }
      return saved;
    },

    async restore(revision: number, undo = false): Promise<boolean> {
      const state = idleState();
      if (!state) return false;
      const saved = await mutate(
        'edit',
        reportEditor.restore(deck, { revision, ...changeRequest(state) }),
      );
      if (closed) return saved;
      if (saved) notifySaved(t(undo ? 'reportEditor.undone' : 'reportEditor.restored'));
      else failure();
      return saved;
    },

    /** Call on mount. After the returned function has run, a failure is told in a toast. */
    open() {
      closed = false;
      return () => {
        closed = true;
        polls.drop();
      };
    },
  };
}
