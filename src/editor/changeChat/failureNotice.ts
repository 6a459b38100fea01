import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import type { Store } from '@/lib/state/store';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import type { ChangeChatState } from './changeChatState';

type Failure = {
  /** The message was not sent: the notice goes once the user writes something else. */
  isRefusal?: boolean;
  /** For an action that may only have lost its reply: true once the conversation shows what became of it. */
  settle?: () => boolean;
};

/** Why the last action failed: in the conversation, or in a toast once that has gone. */
export function createFailureNotice(state: Store<ChangeChatState>, isMounted: () => boolean) {
  const isSameSession = sessionGuard();
  let last: Failure = {};

  function clear() {
    last = {};
    patchStore(state, { localError: '' });
  }

  return {
    show(localError: string, failure: Failure = {}) {
      last = failure;
      patchStore(state, { localError });
      if (!isMounted() && isSameSession()) notifyFailed(localError);
    },
    clear,
    clearRefusal() {
      if (!last.isRefusal) return;
      last = { settle: last.settle };
      patchStore(state, { localError: '' });
    },
    /** Call with every reply of the conversation. */
    settle() {
      if (last.settle?.()) clear();
    },
  };
}
