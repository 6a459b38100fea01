import type { AgentAttachment, AgentMessage } from '@/api/agent/message';
import type { ComposerAttachment } from '@/composer/attachments/attachment';

export type AgentAskRequest = {
  question: string;
  /** Picked on this device; not uploaded again once there are `paths`. */
  attachments: ComposerAttachment[];
  paths?: string[];
  quote?: string | null;
  questionKey: string;
  /** Of an attempt whose outcome is unknown: under the same id the service doesn't take the question twice. */
  progressId?: string;
};

export type QuestionItem = {
  kind: 'question';
  key: string;
  /** The service's id, which a question asked here gets from its job. */
  id?: string;
  text: string;
  local: ComposerAttachment[];
  attachments: AgentAttachment[];
  at?: string;
  quote: string | null;
  stopped?: boolean;
};

export type AnswerItem = { kind: 'answer'; key: string; message: AgentMessage };

export type FailureItem = {
  kind: 'failure';
  key: string;
  text: string;
  retry?: AgentAskRequest;
  /** The service's AI provider is unavailable. */
  tech: boolean;
};

/** One row of a dialog's feed. */
export type DialogItem = QuestionItem | AnswerItem | FailureItem;

export function answerItem(message: AgentMessage): AnswerItem {
  return { kind: 'answer', key: message.id, message };
}

export function localQuestion(
  key: string,
  text: string,
  local: ComposerAttachment[] = [],
  quote: string | null = null,
): QuestionItem {
  return { kind: 'question', key, text, local, attachments: [], quote };
}

export function itemsFromMessages(messages: readonly AgentMessage[]): DialogItem[] {
  return messages.map((message) => {
    if (message.role !== 'user') return answerItem(message);
    const { id, text, attachments = [], created_at, answer } = message;
    return { ...localQuestion(id, text, [], answer?.quote), id, attachments, at: created_at };
  });
}

export function isSampleRelease({ answer }: AgentMessage): boolean {
  return answer?.release?.trigger === 'preview';
}

export function isShownAnswer(item: DialogItem): item is AnswerItem {
  return item.kind === 'answer' && !isSampleRelease(item.message);
}

export function isMessage(item: DialogItem, id: string): boolean {
  if (item.kind === 'failure') return false;
  return item.key === id || (item.kind === 'question' && item.id === id);
}

export function messageIndex(items: readonly DialogItem[], id: string): number {
  return items.findIndex((item) => isMessage(item, id));
}

export function firstUnreadAnswer(items: readonly DialogItem[], lastReadAt: string | null) {
  const isUnread = ({ message }: AnswerItem) =>
    !lastReadAt || Date.parse(message.created_at) > Date.parse(lastReadAt);
  return items.filter(isShownAnswer).find(isUnread)?.key ?? null;
}

/** The one answer that shows follow-ups: the last, unless a question follows it. */
export function followupsKey(items: readonly DialogItem[]): string | null {
  const last = items.findLast((item) => item.kind === 'question' || isShownAnswer(item));
  return last?.kind === 'answer' ? last.key : null;
}

export function withStopped(
  items: readonly DialogItem[],
  key: string,
  stopped: boolean,
): DialogItem[] {
  return items.map((item) =>
    item.kind === 'question' && isMessage(item, key) ? { ...item, stopped } : item,
  );
}
