import type { ComposerAttachment } from '../attachments/attachment';

/** The fragment that a message replies to, and whose it is where the service asks for that. */
export type Quote = { text: string; messageId?: string };

/** A message to the AI. All of it is accepted, or all of it returns to where it was written. */
export type OutgoingMessage = {
  text: string;
  attachments: ComposerAttachment[];
  quote: Quote | null;
};

export const EMPTY_MESSAGE: OutgoingMessage = { text: '', attachments: [], quote: null };

export function isBlankMessage({ text, attachments, quote }: OutgoingMessage): boolean {
  return text.trim() === '' && attachments.length === 0 && quote === null;
}

/** For a message that failed: it follows what has been written since. */
export function withReturned(draft: OutgoingMessage, returned: OutgoingMessage): OutgoingMessage {
  return {
    text: appendParagraph(draft.text, returned.text),
    // All of them, even past the limits: the user takes out what matters least.
    attachments: [...draft.attachments, ...filesNotIn(draft, returned)],
    quote: draft.quote ?? returned.quote,
  };
}

/** What is left once `sent` has been accepted: only what has changed since it was sent. */
export function withoutSent(draft: OutgoingMessage, sent: OutgoingMessage): OutgoingMessage {
  return {
    text: draft.text.trim() === sent.text.trim() ? '' : draft.text,
    attachments: filesNotIn(sent, draft),
    quote: draft.quote?.text === sent.quote?.text ? null : draft.quote,
  };
}

export function appendParagraph(text: string, added: string): string {
  return [text.trim(), added.trim()].filter(Boolean).join('\n');
}

function filesNotIn(other: OutgoingMessage, { attachments }: OutgoingMessage) {
  return attachments.filter(({ uri }) => !other.attachments.some((one) => one.uri === uri));
}
