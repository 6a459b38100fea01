/*
 * Holds the attachments of one composer in a small store outside React state and exposes them
 * through a hook. Picked files go from the picker to `add`, which merges them with the current
 * list and shows a toast when a limit is exceeded. Because the actions read the store when they
 * run, they see the latest list even after a long wait in a picker.
 */
import { useState, useSyncExternalStore } from 'react';
import { t } from '../../i18n/translate';
import { createStore } from '../../lib/state/store';
import { notifyFailed } from '../../ui/feedback/saveFeedback';
import { showToast } from '../../ui/feedback/toast';
import { addAttachments, freeSlots, type ComposerAttachment } from './attachment';
import { pickFileAttachments, pickImageAttachments } from './pickAttachments';
import { trackAttachmentsAdded } from './webFiles';

export type PickerChoice = 'photos' | 'files';

/** One composer's attachments, kept within the limits. The actions never change. */
export function useAttachmentList() {
  // Passed as an initializer, so the store is created on the first render and kept for later ones.
  const [actions] = useState(createAttachmentList);
  const attachments = useSyncExternalStore(actions.subscribe, actions.get);
  return [attachments, actions] as const;
}

function createAttachmentList() {
  const store = createStore<ComposerAttachment[]>([]);

  function add(incoming: readonly ComposerAttachment[]) {
    const { list, exceeded } = addAttachments(store.get(), incoming);
    if (exceeded) showLimit(exceeded);
    store.set(list);
  }

  async function pick(choice: PickerChoice) {
    const slots = freeSlots(store.get());
    // With no slot free, the picker is not opened at all.
    if (slots === 0) return showLimit('count');
    try {
      const picked = await (choice === 'photos'
        ? pickImageAttachments(slots)
        : pickFileAttachments());
      if (!picked) return;
      trackAttachmentsAdded(picked);
      add(picked);
    } catch {
      notifyFailed(t('chat.errAttachmentBroken'), 'bar');
    }
  }

  return {
    get: store.get,
    subscribe: store.subscribe,
    add,
    pick,
    replace: store.set,
    removeAt: (index: number) => store.set(store.get().filter((_, at) => at !== index)),
    /** Keeps a list that has changed since `sent` was read from it. */
    clearSent(sent: ComposerAttachment[]) {
      // Compared by identity: `removeAt` builds a new array even when its index matches nothing,
      // and the list then counts as changed.
      if (store.get() === sent) store.set([]);
    },
  };
}

function showLimit(limit: 'count' | 'size') {
  showToast(t(limit === 'count' ? 'chat.attachLimit' : 'chat.attachSizeLimit'), 'bar', 'error');
}
