import type { AnswerPresentation } from '@/api/assistant/answer';
import type { AnswerFeedback, ChatFile, ChatMessageRecord } from '@/api/assistant/chat';
import type { ComposerAttachment } from '@/composer/attachments/attachment';
import type { OutgoingMessage, Quote } from '@/composer/message/outgoingMessage';
import { oneLine } from '@/lib/oneLine';
import { sameJson } from '@/lib/state/store';

/** The message that a question replies to, with the fragment it quotes. */
export type Reply = { messageId: string; text?: string };

/** What it takes to send a question again. */
export type ChatRetry = {
  question: string;
  attachments: ComposerAttachment[];
  reply?: Reply;
  retryMessageId?: string;
  /** Set when the service may be working on it already: the same id finds that job instead of starting another. */
  progressId?: string;
};

export const replyTo = (quote: Quote | null): Reply | undefined =>
  quote?.messageId ? { messageId: quote.messageId, text: quote.text } : undefined;

/** The question as it was written. */
export const writtenMessage = ({ question, attachments, reply }: ChatRetry): OutgoingMessage => ({
  text: question,
  attachments,
  quote: reply?.text ? { messageId: reply.messageId, text: reply.text } : null,
});

/** A question that returns after its conversation was left: its quote is from there. */
export const messageToMove = (question: ChatRetry | null): OutgoingMessage | undefined =>
  question && !question.retryMessageId ? { ...writtenMessage(question), quote: null } : undefined;

/** Without an `id` until the service has stored it. */
type Stored = { id?: string; createdAt?: string; text: string };

export type Question = Stored & {
  kind: 'user';
  attachments: ComposerAttachment[];
  sentFiles?: string[];
  replyToMessageId?: string | null;
  quotedText?: string | null;
};

export type Answer = Stored & {
  kind: 'ai';
  presentation?: AnswerPresentation | null;
  feedback?: AnswerFeedback | null;
  filesStatus?: string | null;
  files?: ChatFile[] | null;
  failed?: boolean;
  retry?: ChatRetry | null;
  /** The question that failed. Neither the composer nor the history has it. */
  unsent?: OutgoingMessage;
};

/** The offline demo's canned answer and its correction proposal. */
type DemoMessage = { id?: undefined } & ({ kind: 'answer' } | { kind: 'fix'; resolved: boolean });

export type ChatMessage = Question | Answer | DemoMessage;

/** `jobId` is that of the job which may be answering it after all. */
export type FailedQuestion = { message: OutgoingMessage; jobId: string | null };

/** The question of a failure at the end of the conversation. */
export function failedQuestion(list: readonly ChatMessage[]): FailedQuestion | null {
  const last = list.at(-1);
  if (last?.kind !== 'ai' || !last.unsent) return null;
  return { message: last.unsent, jobId: last.retry?.progressId ?? null };
}

/** The service keeps the names of a question's files as its last line, after a paper clip. */
export function splitAttachedFiles(text: string): { text: string; files: string[] } {
  const marker = /\n\u{1F4CE} ([^\n]*)$/u.exec(text);
  const files = (marker?.[1] ?? '')
    .split(', ')
    .map((name) => name.trim())
    .filter(Boolean);
  return marker && files.length > 0
    ? { text: text.slice(0, marker.index), files }
    : { text, files: [] };
}

function toMessage(record: ChatMessageRecord): Question | Answer {
  const { id, created_at: createdAt, presentation, feedback, files } = record;
  if (record.role !== 'user') {
    const filesStatus = record.files_status;
    return {
      kind: 'ai',
      id,
      createdAt,
      text: record.text,
      presentation,
      feedback,
      filesStatus,
      files,
    };
  }
  const sent = splitAttachedFiles(record.text);
  return {
    kind: 'user',
    id,
    createdAt,
    text: sent.text,
    attachments: [],
    ...(sent.files.length > 0 && { sentFiles: sent.files }),
    replyToMessageId: record.reply_to_message_id,
    quotedText: record.quoted_text,
  };
}

/** Messages that are unchanged in `shown` keep their identity, so that their rows don't re-render. */
export function messagesFromConversation(
  records: readonly ChatMessageRecord[],
  shown: readonly ChatMessage[] = [],
): ChatMessage[] {
  const placeOf = (id: string) => shown.findIndex((message) => message.id === id);
  return records.map((record, index) => {
    const next = records[index + 1];
    // A new question has no id yet. It is found by what follows it: refused ones may be shown before it.
    const placeBeforeNext = (next ? placeOf(next.id) : shown.length) - 1;
    const old = shown[placeOf(record.id)] ?? shown[placeBeforeNext];
    const message = withLocalFiles(toMessage(record), old);
    return old && sameJson(old, message) ? old : message;
  });
}

/** The service returns only the names of a question's files; those picked on this screen can still be opened. */
function withLocalFiles(message: Question | Answer, old?: ChatMessage): ChatMessage {
  if (message.kind !== 'user' || old?.kind !== 'user' || old.text !== message.text) return message;
  if (old.attachments.length !== message.sentFiles?.length) return message;
  return { ...message, attachments: old.attachments, sentFiles: [] };
}

/** A conversation whose latest question is still being answered; the service may have stored it already. */
export function messagesForPendingConversation(
  records: readonly ChatMessageRecord[],
  question: string,
  complete = false,
): ChatMessage[] {
  const messages = messagesFromConversation(records);
  const last = records.at(-1);
  const asked = last?.role !== 'user' && last?.files_status === 'preparing' ? records.at(-2) : last;
  const isStored =
    asked?.role === 'user' &&
    [asked.text, splitAttachedFiles(asked.text).text].map(oneLine).includes(oneLine(question));
  return complete || isStored
    ? messages
    : [...messages, { kind: 'user', text: question, attachments: [] }];
}

/** The very same list when the answer brings nothing new. */
export function mergeServerAnswer(list: ChatMessage[], record: ChatMessageRecord): ChatMessage[] {
  const answer = toMessage(record);
  const old = list.find(({ id }) => id === answer.id);
  if (!old) return [...list, answer];
  return sameJson(old, answer) ? list : list.map((message) => (message === old ? answer : message));
}

export function isUnseenAnswer(list: readonly ChatMessage[], record: ChatMessageRecord): boolean {
  return !list.some(({ id }) => id === record.id);
}

export function withoutPendingQuestion(list: ChatMessage[], question: string): ChatMessage[] {
  const last = list.at(-1);
  return last?.kind === 'user' && last.text === question ? list.slice(0, -1) : list;
}

/** After a stop nobody prepares them any more; "failed" offers to try again. */
export function withoutPreparingFiles(list: ChatMessage[]): ChatMessage[] {
  return list.map((message) =>
    message.kind === 'ai' && message.filesStatus === 'preparing'
      ? { ...message, filesStatus: 'failed' }
      : message,
  );
}
