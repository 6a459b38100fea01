import type { PendingEditRequest } from '@/api/assistant/reportEditor';
import { id, shape, string } from '@/api/reply';
import type { OutgoingMessage } from '@/composer/message/outgoingMessage';
import { readAttachments, storedAttachments } from '@/composer/message/storedDrafts';
import { createSessionMap } from '@/lib/state/sessionReset';
import { createPersistedFamily } from '@/platform/storage/persisted';

/** The message that became a request. */
export type Sent = { request: PendingEditRequest; message: OutgoingMessage };

/** By deck. Outlives the editor: one that closes in mid-send must neither send it twice nor offer it as unsent. */
const lastSent = createSessionMap<string, Sent & { isAcknowledged: boolean }>();

type Unanswered = Omit<OutgoingMessage, 'quote'> & { requestId: string };

/** By deck, the request without a reply: a client that restarts meanwhile would offer it as unsent. */
const unansweredRequests = createPersistedFamily<Unanswered | null>(
  (deck) => `report-sent:${deck}`,
  {
    lifetime: 'session',
    fallback: null,
    parse: shape<Unanswered>({ requestId: id, text: string, attachments: readAttachments }),
    toStored: (sent) => sent && { ...sent, attachments: storedAttachments(sent.attachments) },
  },
);

/** The last request of a deck. */
export function sentRequestOf(deckKey: string) {
  const stored = unansweredRequests(deckKey);
  return {
    get: (): Sent | undefined => lastSent.get(deckKey),

    /** Null once the service has acknowledged it. Sending it again repeats its id. */
    pending(): Sent | null {
      const sent = lastSent.get(deckKey);
      return sent && !sent.isAcknowledged ? sent : null;
    },

    set(sent: Sent) {
      lastSent.set(deckKey, { ...sent, isAcknowledged: false });
      void stored.set({ ...sent.message, requestId: sent.request.request_id });
    },

    acknowledge({ request }: Sent) {
      const sent = lastSent.get(deckKey);
      if (sent?.request === request) sent.isAcknowledged = true;
      void stored.clear();
    },

    /** The next send gets a new id. What is stored stays, as the service may have the request all the same. */
    dontRepeat: () => void lastSent.delete(deckKey),

    forget() {
      lastSent.delete(deckKey);
      void stored.clear();
    },

    /** The message sent before a restart, or one not to be repeated, once the service is known to have it. */
    async takeEarlier(hasArrived: (requestId: string) => boolean): Promise<OutgoingMessage | null> {
      const sent = await stored.load();
      if (!sent || lastSent.has(deckKey) || !hasArrived(sent.requestId)) return null;
      void stored.clear();
      return { ...sent, quote: null };
    },
  };
}
