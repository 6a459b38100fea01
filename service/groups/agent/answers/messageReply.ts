/*
 * Renders a stored message in the reader's language, working out its deck, widgets and extras anew
 * on each call, so a reply shows the message as it stands at that moment.
 */
import type { AgentMessage } from '../../../../src/api/agent/message.ts';
import { say, type Language } from '../../../language.ts';
import { inLanguage } from '../../../world/names.ts';
import type { StoredMessage } from '../records.ts';
import { deckRecord, messageDeck, type DialogScope } from './messageDeck.ts';
import { PHRASES } from './phrases.ts';

export function messageReply(
  scope: DialogScope,
  message: StoredMessage,
  language: Language,
): AgentMessage {
  const { id, role, created_at, releaseTitle, attachments, verification, feedback } = message;
  const text = inLanguage(message.text, language);
  const deck = messageDeck(scope, message, language);
  // Extras are spread last, so a key they set replaces one built here. A missing deck or release
  // leaves its keys out instead of sending null.
  return {
    id,
    role,
    text,
    created_at,
    attachments,
    verification,
    feedback,
    widgets: message.widgets?.(language) ?? [],
    answer: {
      ...(role === 'assistant' && { short: text }),
      ...(deck && { decks: [deckRecord(deck, id, language)] }),
      ...(releaseTitle && {
        release: { trigger: 'schedule' },
        title: inLanguage(releaseTitle, language),
        improve: [PHRASES.shorter, PHRASES.moreOnLocations].map((phrase) => say(phrase, language)),
      }),
      ...message.extras?.(language),
    },
  };
}
