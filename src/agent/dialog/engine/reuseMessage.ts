import type { AgentMessage } from '@/api/agent/message';
import { sameJson } from '@/lib/state/store';
import { isCheckEnded, withCheckEnded } from '../../answer/verification/verification';

/** `old` itself when both lists hold the same objects. */
export function reuseList<T>(old: T[], fresh: T[]): T[] {
  const isSame = old.length === fresh.length && fresh.every((item, index) => item === old[index]);
  return isSame ? old : fresh;
}

function reuseById<T extends { id: string }>(old: T[] = [], fresh: T[] = []): T[] {
  const reused = fresh.map(
    (item) => old.find((one) => one.id === item.id && sameJson(one, item)) ?? item,
  );
  return reuseList(old, reused);
}

/**
 * Keeps every object that a poll left unchanged: the message, its answer, each widget and each review item. A new
 * widget object would re-render its web view.
 */
export function reuseMessage(old: AgentMessage, reply: AgentMessage): AgentMessage {
  const fresh = isCheckEnded(old) ? withCheckEnded(reply) : reply;
  const oldWidgets = old.widgets ?? [];
  const widgets = reuseById(oldWidgets, fresh.widgets);
  const answer = reuseAnswer(old.answer, fresh.answer);
  const isSame =
    widgets === oldWidgets &&
    answer === old.answer &&
    (['id', 'text', 'verification', 'feedback', 'attachments'] as const).every((field) =>
      sameJson(old[field], fresh[field]),
    );
  return isSame ? old : { ...fresh, answer, widgets };
}

function reuseAnswer(old: AgentMessage['answer'], fresh: AgentMessage['answer']) {
  if (sameJson(old, fresh)) return old;
  if (!old?.review || !fresh?.review) return fresh;
  return {
    ...fresh,
    review: { ...fresh.review, items: reuseById(old.review.items, fresh.review.items) },
  };
}
