import { useMemo, useState } from 'react';
import { backoffInterval, useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { isReviewPending } from '../decks/review/reviewSummary';
import type { DialogEngine } from './engine/dialogEngine';
import type { DialogItem } from './engine/dialogItems';

const REVIEW_POLL_STEPS = [3000, 3000, 6000, 10_000];

function pendingReviewIds(items: readonly DialogItem[]): string[] {
  return items
    .filter((item) => item.kind === 'answer' && isReviewPending(item.message.answer?.review))
    .map(({ key }) => key);
}

/** Polls the reviews that are being worked on, except while a deck is open. Decks report to the returned function. */
export function useReviewPoll(
  engine: DialogEngine,
  items: readonly DialogItem[],
  enabled: boolean,
) {
  const [viewersOpen, setViewersOpen] = useState(0);
  const pending = pendingReviewIds(items);
  const key = pending.join(',');
  // The ladder counts its own steps, so it must last exactly as long as the set of reviews.
  const intervalMs = useMemo(
    () => (key ? backoffInterval(REVIEW_POLL_STEPS, Infinity, 0) : 0),
    [key],
  );
  useForegroundPoll(() => engine.refreshReviews(pending), {
    enabled: enabled && key !== '' && viewersOpen === 0,
    intervalMs,
    restartKey: key,
  });
  return (open: boolean) => setViewersOpen((count) => Math.max(0, count + (open ? 1 : -1)));
}
