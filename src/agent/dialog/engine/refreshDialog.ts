import { agent } from '../../../api/agent/agent';
import type { DialogCore } from './dialogCore';
import { isShownAnswer, itemsFromMessages, messageIndex, type DialogItem } from './dialogItems';
import { mergeTail, prependOlder, reuseItems, upsertAnswer } from './mergeItems';
import { DIALOG_PAGE, loadFileIds } from './openDialog';
import { reuseList } from './reuseMessage';

// Background refreshes: one that fails changes nothing, and the next is its retry.

const DIALOG_TAIL = 20;

/** Rows that only this device knows. They stay at the end of the feed, below what has come meanwhile. */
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

export async function reloadDialog(core: DialogCore) {
  const { dialogId } = core;
  if (!dialogId || !core.store.get().dialog || core.runs.size > 0) return;
  const isCurrent = core.guard();
  const before = core.store.get().items;
  const reply = await agent
    .dialog(core.tenant.orgId, dialogId, core.isPaged() ? { limit: DIALOG_TAIL } : undefined)
    .catch(() => null);
  if (!reply || !isCurrent() || core.runs.size > 0) return;
  core.setDialog(reply.dialog);

  const { items } = core.store.get();
  // A row that was added meanwhile is newer than the page, which would drop it.
  if (items.at(-1)?.key !== before.at(-1)?.key) return;
  const local = localRows(items);
  const isLocal = ({ key }: DialogItem) => messageIndex(local, key) >= 0;
  const page = itemsFromMessages(reply.messages);
  const listed = page.filter((item) => !isLocal(item));
  const shown = items.filter((item) => item.kind !== 'failure' && !isLocal(item));
  const joined = mergeTail(shown, listed);
  const fresh = reuseList(items, [...(joined ?? reuseItems(shown, listed)), ...local]);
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
