import type { ChatMessage } from '../messages/message';

/** A question as plain text and its answer as markdown. */
export type ExportPair = { question: string; answer: string };

/** For messages without a text of their own: the demo's two kinds, and a question of attachments only. */
export type ExportPairTexts = { answer: string; fix: string; emptyQuestion: string };

/** Each question with the first answer after it; one that is still waiting is left out. */
export function buildExportPairs(
  messages: readonly ChatMessage[],
  texts: ExportPairTexts,
): ExportPair[] {
  const pairs: ExportPair[] = [];
  let waiting: string[] = [];
  for (const message of messages) {
    if (message.kind === 'user') {
      waiting.push(message.text || texts.emptyQuestion);
      continue;
    }
    const answer = message.kind === 'ai' ? message.text : texts[message.kind];
    pairs.push(...waiting.map((question) => ({ question, answer })));
    waiting = [];
  }
  return pairs;
}
