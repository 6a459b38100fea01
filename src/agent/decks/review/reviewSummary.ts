/*
 * Derives the progress of a deck review from its items' statuses, and words the result as one
 * line.
 */
import type { DeckReviewRecord } from '@/api/agent/deck';
import { t } from '@/i18n/translate';

export function isReviewPending(review: DeckReviewRecord | null | undefined): boolean {
  // A missing review and one without items both give false.
  return review?.items.some(({ status }) => status === 'waiting' || status === 'running') ?? false;
}

/**
 * With two plain answers, one edit, one failure and one running item, total is 5, done 4, answered
 * 2 and complete false. An empty review is never complete.
 */
export function reviewSummary({ items }: DeckReviewRecord) {
  const ready = items.filter(({ status }) => status === 'ready');
  const failed = items.filter(({ status }) => status === 'failed').length;
  const edits = ready.filter(({ edit }) => edit).length;
  const [total, done] = [items.length, ready.length + failed];
  return {
    total,
    done,
    answered: ready.length - edits,
    edits,
    failed,
    complete: total > 0 && done === total,
  };
}

/**
 * Zero counts become false and are filtered out, leaving no stray commas.
 */
export function reviewDoneLine(review: DeckReviewRecord): string {
  const { answered, edits, failed } = reviewSummary(review);
  return [
    answered > 0 && t('agent.reviewAnswered', { n: answered }),
    edits > 0 &&
      t(review.assignment_id ? 'agent.reviewEdits' : 'agent.reviewEditsRebuild', { n: edits }),
    failed > 0 && t('agent.reviewFailedCount', { n: failed }),
  ]
    .filter(Boolean)
    .join(', ');
}
