import { listOrEmpty, shape, string } from '@/api/reply';
import { t } from '@/i18n/translate';
import { isRecord } from '@/lib/isRecord';
import { createSessionMap } from '@/lib/state/sessionReset';
import { files } from '@/platform/files/files';
import { createPersistedFamily } from '@/platform/storage/persisted';
import { showToast } from '@/ui/feedback/toast';
import type { ComposerAttachment } from '../attachments/attachment';
import { createMessageDraft, type MessageDraft } from './messageDraft';
import { EMPTY_MESSAGE, type OutgoingMessage } from './outgoingMessage';

const readAttachment = shape<ComposerAttachment>({ uri: string });

export const readAttachments = (stored: unknown): ComposerAttachment[] =>
  files.survivesRestart ? listOrEmpty(readAttachment)(stored) : [];

/** A photo's content is too large for the key-value store, and can be read from its file again. */
export const storedAttachments = (attachments: readonly ComposerAttachment[]) =>
  files.survivesRestart
    ? attachments.map((one) => (one.kind === 'image' ? { ...one, base64: undefined } : one))
    : [];

/** A browser can't read a picked file again. */
export const hasUnstoredFiles = ({ attachments }: Pick<OutgoingMessage, 'attachments'>) =>
  attachments.length > 0 && !files.survivesRestart;

/** `hadFiles` after a reload of the page, which has lost them. */
export type StoredMessage = OutgoingMessage & { hadFiles?: boolean };

export function readStoredMessage(stored: unknown): StoredMessage {
  // Earlier versions stored only the text.
  if (typeof stored === 'string') return { ...EMPTY_MESSAGE, text: stored };
  if (!isRecord(stored)) return EMPTY_MESSAGE;
  const { text, attachments, quote, hadFiles } = stored;
  return {
    text: string(text),
    attachments: readAttachments(attachments),
    quote: quote ? shape<{ text: string }>({ text: string })(quote) : null,
    hadFiles: Boolean(hadFiles),
  };
}

/** For one that is in the composer from now on, where its lost files can be attached again. */
export function readMessage(stored: unknown): OutgoingMessage {
  const { hadFiles, ...message } = readStoredMessage(stored);
  if (hadFiles) showToast(t('chat.errAttachmentBroken'), 'bar', 'warn');
  return message;
}

export const toStoredMessage = (message: StoredMessage) => ({
  ...message,
  attachments: storedAttachments(message.attachments),
  hadFiles: message.hadFiles || hasUnstoredFiles(message),
});

/** One message for each place where it can be written, such as a dialog. It outlives the screen and a restart, not the session. */
export function createStoredDrafts(keyOf: (id: string) => string) {
  const places = createPersistedFamily<OutgoingMessage>(keyOf, {
    lifetime: 'session',
    perTab: true,
    isTyped: true,
    fallback: EMPTY_MESSAGE,
    parse: readMessage,
    toStored: toStoredMessage,
    isPartlyStored: hasUnstoredFiles,
  });
  const drafts = createSessionMap<string, MessageDraft>();
  return (id: string): MessageDraft => {
    const known = drafts.get(id);
    if (known) return known;
    const place = places(id);
    const draft = createMessageDraft({ ...place, isStored: true });
    drafts.set(id, draft);
    void place.load();
    return draft;
  };
}
