import { agent } from '../../../api/agent/agent';
import type { DialogCore } from './dialogCore';
import { itemsFromMessages, type DialogItem } from './dialogItems';
import { mergeTail, prependOlder, reuseItems, upsertAnswer } from './mergeItems';
import { DIALOG_PAGE, loadFileIds } from './openDialog';
import { reuseList } from './reuseMessage';

// Background refreshes: one that fails changes nothing, and the next is its retry.

const DIALOG_TAIL = 20;

const isUnsent = (item: DialogItem) => item.kind === 'question' && !item.id;

/** Rows that only this device knows and that still wait for something; the service's page would wipe them. */
const blocksReload = (item: DialogItem) =>
  item.kind === 'failure' || (item.kind === 'question' && !item.id && !item.stopped);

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
  if (items.some(blocksReload) || items.at(-1)?.key !== before.at(-1)?.key) return;
  const page = itemsFromMessages(reply.messages);
  const joined = mergeTail(
    items.filter((item) => !isUnsent(item)),
    page,
  );
  core.patch({
    items: reuseList(items, [...(joined ?? reuseItems(items, page)), ...items.filter(isUnsent)]),
    ...(!joined && { hasOlder: reply.has_more }),
  });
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
