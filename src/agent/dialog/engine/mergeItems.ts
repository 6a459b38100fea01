import type { AgentJob, AgentMessage } from '@/api/agent/message';
import { answerItem, messageIndex, type DialogItem } from './dialogItems';
import { reuseList, reuseMessage } from './reuseMessage';

// Every merge returns the very list that it was given when nothing changed.

export function mergeJobAnswer(
  items: DialogItem[],
  job: AgentJob,
  questionKey: string,
): DialogItem[] {
  const id = job.question_message_id;
  // A question that was sent again may have arrived the first time, and then has its row already.
  const isListed = questionKey !== id && items.some(({ key }) => key === id);
  const known = isListed ? items.filter(({ key }) => key !== questionKey) : items;
  const named = reuseList(
    known,
    known.map((item) =>
      item.kind === 'question' && item.key === questionKey && !item.id && id
        ? { ...item, id }
        : item,
    ),
  );
  if (!job.answer) return named;
  const question = messageIndex(named, id);
  return upsertAnswer(named, job.answer, question < 0 ? named.length : question + 1);
}

/** Updates an answer in place, or inserts it at `place`. */
export function upsertAnswer(
  items: DialogItem[],
  message: AgentMessage,
  place = items.length,
): DialogItem[] {
  const fresh = answerItem(message);
  if (messageIndex(items, message.id) < 0)
    return [...items.slice(0, place), fresh, ...items.slice(place)];
  return reuseList(
    items,
    items.map((item) => (item.key === fresh.key ? reuseItem(item, fresh) : item)),
  );
}

function reuseItem(old: DialogItem | undefined, fresh: DialogItem): DialogItem {
  if (old?.kind === 'answer' && fresh.kind === 'answer') {
    const message = reuseMessage(old.message, fresh.message);
    return message === old.message ? old : answerItem(message);
  }
  if (old?.kind === 'question' && fresh.kind === 'question' && old.text === fresh.text) {
    const { id, at } = fresh;
    return old.id === id && old.at === at ? old : { ...old, id, at };
  }
  return fresh;
}

export function reuseItems(previous: DialogItem[], fresh: DialogItem[]): DialogItem[] {
  const known = new Map(previous.map((item) => [item.key, item]));
  return reuseList(
    previous,
    fresh.map((item) => reuseItem(known.get(item.key), item)),
  );
}

/** Replaces the feed's end by a re-fetched last page; null when the page doesn't join the feed. */
export function mergeTail(items: DialogItem[], page: DialogItem[]): DialogItem[] | null {
  if (!page[0]) return items;
  const joint = messageIndex(items, page[0].key);
  if (joint < 0) return null;
  return reuseList(items, [...items.slice(0, joint), ...reuseItems(items.slice(joint), page)]);
}

export function prependOlder(items: DialogItem[], page: DialogItem[]): DialogItem[] {
  const older = page.filter(({ key }) => messageIndex(items, key) < 0);
  return older.length > 0 ? [...older, ...items] : items;
}

/** A late or empty report never shortens the steps on screen. */
export function nextSteps(shown: string[], reported: string[]): string[] {
  return reported.length < shown.length ? shown : reuseList(shown, reported);
}
