import { useSyncExternalStore } from 'react';
import { failureMessage } from '@/api/errors';
import { t } from '@/i18n/translate';
import { patchStore } from '@/lib/state/patchStore';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore, useStoreValue } from '@/lib/state/store';
import { useUnloadGuard } from '@/platform/system/unloadGuard';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import { tap } from '@/ui/tokens/haptics';
import { addAttachments, freeSlots, type ComposerAttachment } from '../attachments/attachment';
import { trackAttachmentsAdded } from '../attachments/webFiles';
import { appendTranscript } from '../voice/appendTranscript';
import {
  appendParagraph,
  EMPTY_MESSAGE,
  withoutSent,
  withReturned,
  type OutgoingMessage,
} from './outgoingMessage';

/** `false` refuses the message: it stays in the composer, and no error shows. */
export type SendResult = boolean | void;

type Edit = (message: OutgoingMessage) => OutgoingMessage;

/** Where the message is while it is being written. */
export type DraftPlace = {
  get: () => OutgoingMessage;
  subscribe: (listener: () => void) => () => void;
  update: (edit: Edit) => unknown;
  /** It outlives the screen. */
  isStored: boolean;
};

/** Stands for the files of a picker that have not arrived yet. */
export type PendingPick = { id: number };

type Activity = { picks: PendingPick[]; sending: boolean };

export type MessageDraft = ReturnType<typeof createMessageDraft>;

/**
 * One outgoing message from its first letter until it is accepted. Every composer, sender and engine that has to do
 * with the message shares this one object. The actions never change.
 */
export function createMessageDraft(place = placeInMemory()) {
  const activity = createStore<Activity>({ picks: [], sending: false });
  const isSameSession = sessionGuard();
  let suggested = '';
  let lastPick = 0;

  function edit(change: Edit) {
    // The place may belong to the next user by now.
    if (!isSameSession()) return;
    void place.update((message) => {
      const changed = change(message);
      const { text, attachments, quote } = changed;
      // A place that stores the message keeps nothing for this very object.
      return text || attachments.length > 0 || quote ? changed : EMPTY_MESSAGE;
    });
  }

  const setText = (text: string) => edit((message) => ({ ...message, text }));

  function add(incoming: readonly ComposerAttachment[]) {
    const { exceeded } = addAttachments(place.get().attachments, incoming);
    if (exceeded) showLimit(exceeded);
    edit((message) => ({
      ...message,
      attachments: addAttachments(message.attachments, incoming).list,
    }));
  }

  function abandonPick(pick: PendingPick) {
    patchStore(activity, { picks: activity.get().picks.filter((other) => other !== pick) });
  }

  /** `choose` opens a picker for at most so many files, and gives null when the user cancels. */
  async function pick(choose: (limit: number) => Promise<ComposerAttachment[] | null>) {
    const slots = freeSlots(place.get().attachments);
    if (slots === 0) return showLimit('count');
    const started: PendingPick = { id: (lastPick += 1) };
    patchStore(activity, { picks: [...activity.get().picks, started] });
    const isWanted = () => isSameSession() && activity.get().picks.includes(started);
    try {
      const picked = await choose(slots);
      if (!picked || !isWanted()) return;
      trackAttachmentsAdded(picked);
      add(picked);
    } catch {
      if (isWanted()) notifyFailed(t('chat.errAttachmentBroken'), 'bar');
    } finally {
      abandonPick(started);
    }
  }

  /** One at a time. Resolves with whether the message was accepted; until then it stays as it is. */
  async function send(
    deliver: (message: OutgoingMessage) => SendResult | Promise<SendResult>,
  ): Promise<boolean> {
    const { sending, picks } = activity.get();
    if (sending || picks.length > 0) return false;
    const message = place.get();
    // A returned message may have joined another one.
    const { exceeded } = addAttachments([], message.attachments);
    if (exceeded) {
      showLimit(exceeded);
      return false;
    }
    tap();
    try {
      let result = deliver({ ...message, text: message.text.trim() });
      if (typeof result === 'object') {
        patchStore(activity, { sending: true });
        result = await result;
      }
      if (result === false) return false;
      accept(message);
      return true;
    } catch (error) {
      if (isSameSession()) notifyFailed(failureMessage(error), 'bar');
      return false;
    } finally {
      patchStore(activity, { sending: false });
    }
  }

  /** The service has this message, so it is no longer being written. */
  function accept(sent: OutgoingMessage) {
    edit((message) => withoutSent(message, sent));
  }

  return {
    get: place.get,
    subscribe: place.subscribe,
    isStored: place.isStored,
    activity,
    setText,
    dictate: (transcript: string) =>
      edit((message) => ({ ...message, text: appendTranscript(message.text, transcript) })),
    setQuote: (quote: OutgoingMessage['quote']) => edit((message) => ({ ...message, quote })),
    add,
    pick,
    abandonPick,
    removeAt: (index: number) =>
      edit((message) => ({
        ...message,
        attachments: message.attachments.filter((_, at) => at !== index),
      })),

    /** Writes a text for the user to go on with: in place of the last such text, but after anything typed. */
    suggest(text: string) {
      const { text: typed } = place.get();
      setText(typed === suggested ? text : appendParagraph(typed, text));
      suggested = place.get().text;
    },
    /** Whether there is more in it than a suggested text. */
    hasOwnWords: () => place.get().text !== suggested || place.get().attachments.length > 0,

    send,
    accept,
    /** The message could not be delivered after all. */
    giveBack: (message: OutgoingMessage) => edit((draft) => withReturned(draft, message)),
    /** The user stopped it. False when a newer text is being written; a quote or a file alone is joined. */
    giveBackStopped(message: OutgoingMessage): boolean {
      const isFree = place.get().text.trim() === '';
      if (isFree) edit((draft) => withReturned(draft, message));
      return isFree;
    },
  };
}

export function useMessageDraft(draft: MessageDraft) {
  const { get, subscribe, activity, hasOwnWords, isStored } = draft;
  const message = useSyncExternalStore(subscribe, get);
  const isWritten = useSyncExternalStore(subscribe, hasOwnWords);
  const { picks, sending } = useStoreValue(activity);
  useUnloadGuard(picks.length > 0 || (isWritten && !isStored));
  return { ...message, picks, sending };
}

function placeInMemory(): DraftPlace {
  const { get, set, subscribe } = createStore(EMPTY_MESSAGE);
  return { get, subscribe, update: (edit) => set(edit(get())), isStored: false };
}

function showLimit(limit: 'count' | 'size') {
  showToast(t(limit === 'count' ? 'chat.attachLimit' : 'chat.attachSizeLimit'), 'bar', 'error');
}
