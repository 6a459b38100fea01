import { messageIndex, type DialogItem } from '../engine/dialogItems';

const FEED_WINDOW = 12;

/** The mounted rows run from this one to the end. It is held by key, so that an older page doesn't shift it. */
export type FeedWindow = { key: string | undefined; index: number };

export function windowAt(items: readonly DialogItem[], wanted: number): FeedWindow {
  const index = Math.max(0, wanted);
  return { key: items[index]?.key, index };
}

/** The last twelve rows, or from one row above the earliest target. */
export function firstShown(
  items: readonly DialogItem[],
  targetIds: readonly (string | null | undefined)[],
): number {
  const above = targetIds
    .map((id) => (id ? messageIndex(items, id) : -1))
    .filter((index) => index >= 0);
  return Math.max(0, Math.min(items.length - FEED_WINDOW, ...above.map((index) => index - 1)));
}

export function windowStart(
  items: readonly DialogItem[],
  held: FeedWindow,
  targetId?: string,
): number {
  const index = items.findIndex(({ key }) => key === held.key);
  // A reload may have replaced the row, or the whole feed by a shorter one.
  const start = index >= 0 ? index : Math.min(held.index, firstShown(items, []));
  const target = targetId ? messageIndex(items, targetId) : -1;
  return target >= 0 && target < start ? Math.max(0, target - 1) : start;
}
