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
    text: withoutReturned(draft.text, sent.text.trim()),
    attachments: filesNotIn(sent, draft),
    quote: draft.quote?.text === sent.quote?.text ? null : draft.quote,
  };
}

export function appendParagraph(text: string, added: string): string {
  return [text.trim(), added.trim()].filter(Boolean).join('\n');
}

function withoutReturned(text: string, sent: string): string {
  if (text.trim() === sent) return '';
  // It was returned to a text that had been begun, and accepted after all.
  return sent && text.endsWith(`\n${sent}`) ? text.slice(0, -sent.length - 1) : text;
}

function filesNotIn(other: OutgoingMessage, { attachments }: OutgoingMessage) {
  return attachments.filter(({ uri }) => !other.attachments.some((one) => one.uri === uri));
}
