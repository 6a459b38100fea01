import { agent } from '@/api/agent/agent';
import type { DialogCore } from './dialogCore';
import {
  isShownAnswer,
  itemsFromMessages,
  messageIndex,
  type DialogItem,
  type QuestionItem,
} from './dialogItems';
import { forgetRefused } from './giveBack';
import { mergeTail, prependOlder, reuseItems, upsertAnswer } from './mergeItems';
import { DIALOG_PAGE, loadFileIds } from './openDialog';
import { reuseList } from './reuseMessage';

// Background refreshes: one that fails changes nothing, and the next is its retry.

const DIALOG_TAIL = 20;

/** Rows that only this device knows. */
function localRows(items: DialogItem[]): DialogItem[] {
  // An answer to a later question makes a failure obsolete.
  const end = items.slice(items.findLastIndex(({ kind }) => kind === 'answer') + 1);
  const failed = end.some(({ kind }) => kind === 'failure') ? end : [];
  const unsent = items
    .filter((item) => item.kind === 'question')
    .filter((item) => !item.id && !failed.includes(item))
    .map((item) => (item.stopped ? item : { ...item, stopped: true }));
  return [...unsent, ...failed];
}

/**
 * Puts local rows back above the message that followed them: one that was refused stays above a later question with
 * its answer. The last ones stay at the end of the feed, below what has come meanwhile.
 */
function withLocalRows(items: DialogItem[], local: DialogItem[], fresh: DialogItem[]) {
  const rows = [...fresh];
  const placeOf = (item: DialogItem) =>
    item.kind === 'failure'
      ? rows.indexOf(item)
      : messageIndex(rows, (item.kind === 'question' && item.id) || item.key);
  for (const row of local.toReversed()) {
    const following = items.slice(items.findIndex(({ key }) => key === row.key) + 1);
    const place = following.map(placeOf).find((index) => index >= 0);
    rows.splice(place ?? rows.length, 0, row);
  }
  return rows;
}

/** The question of the last failure. */
function failedQuestion(items: DialogItem[]): QuestionItem | undefined {
  const failure = items.findLastIndex(({ kind }) => kind === 'failure');
  return items.slice(0, Math.max(failure, 0)).findLast((item) => item.kind === 'question');
}

/** Where `page` has this question, which may have reached the service without a reply that said so. */
function arrivedIndex(row: QuestionItem, items: DialogItem[], page: DialogItem[]): number {
  if (row.id) return messageIndex(page, row.id);
  const isNew = ({ key }: DialogItem) => messageIndex(items, key) < 0;
  return page.findLastIndex(
    (item) => item.kind === 'question' && item.text === row.text && isNew(item),
  );
}

/** A release that follows a question doesn't answer it. */
const isReply = (item: DialogItem) => isShownAnswer(item) && !item.message.answer?.release;

/** During a job it waits for the end. */
export async function reloadDialog(core: DialogCore) {
  const { dialogId } = core;
  const postpone = () => void (core.postponed = () => void reloadDialog(core));
  if (!dialogId || !core.store.get().dialog) return;
  if (core.runs.size > 0) return postpone();
  const isCurrent = core.guard();
  const before = core.store.get().items;
  const reply = await agent
    .dialog(core.tenant.orgId, dialogId, core.isPaged() ? { limit: DIALOG_TAIL } : undefined)
    .catch(() => null);
  if (!reply || !isCurrent()) return;
  if (core.runs.size > 0) return postpone();
  const { items } = core.store.get();
  // What has changed meanwhile is newer than the page, which would undo it.
  if (items !== before) return reloadDialog(core);
  core.setDialog(reply.dialog);
  const page = itemsFromMessages(reply.messages);
  const failed = failedQuestion(items);
  const arrived = failed ? arrivedIndex(failed, items, page) : -1;
  const isAnswered = arrived >= 0 && page.slice(arrived + 1).some(isReply);
  const hasArrived = (item: DialogItem) =>
    item === failed
      ? isAnswered
      : item.kind === 'question' &&
        core.refusedKeys.has(item.key) &&
        arrivedIndex(item, items, page) >= 0;
  const local = localRows(
    items.filter((item) => !hasArrived(item) && !(isAnswered && item.kind === 'failure')),
  );
  for (const { key } of items.filter(hasArrived)) forgetRefused(core, key);
  const isLocal = ({ key }: DialogItem) => messageIndex(local, key) >= 0;
  // Until its answer comes, a failed question keeps its row here, with the retry that finds its job.
  const listed = page.filter((item, index) => !isLocal(item) && (isAnswered || index !== arrived));
  const shown = items.filter((item) => item.kind !== 'failure' && !isLocal(item));
  const joined = mergeTail(shown, listed);
  const fresh = reuseList(items, withLocalRows(items, local, joined ?? reuseItems(shown, listed)));
  const news = fresh.find((item) => isShownAnswer(item) && messageIndex(items, item.key) < 0);
  if (news) core.scroll.followEnd(news.key);
  core.patch({ items: fresh, ...(!joined && { hasOlder: reply.has_more }) });
  void loadFileIds(core, dialogId);
  if (page.length > 0) core.markRead();
}

/** Resolves with whether older rows were added. */
export async function loadOlderPage(core: DialogCore): Promise<boolean> {
  const { dialogId } = core;
  const firstKey = () => core.store.get().items[0]?.key;
  const before = firstKey();
  if (!dialogId || !before || !core.store.get().hasOlder) return false;
  const isCurrent = core.guard();
  const reply = await agent
    .dialog(core.tenant.orgId, dialogId, { limit: DIALOG_PAGE, before })
    .catch(() => null);
  if (!reply || !isCurrent() || firstKey() !== before) return false;
  const items = prependOlder(core.store.get().items, itemsFromMessages(reply.messages));
  core.patch({ items, hasOlder: reply.has_more });
  void loadFileIds(core, dialogId);
  return firstKey() !== before;
}

export async function refreshReviews(core: DialogCore, reviewIds: readonly string[]) {
  const { dialogId } = core;
  const isCurrent = core.guard();
  for (const id of reviewIds) {
    if (!dialogId || !isCurrent()) return;
    const message = await agent.review(core.tenant.orgId, dialogId, id).catch(() => null);
    if (message && isCurrent()) core.editItems((items) => upsertAnswer(items, message));
  }
}
