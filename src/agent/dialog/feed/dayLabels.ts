/*
 * Finds the rows where a new day begins by comparing each label with the one before it.
 */
import { serviceDate } from '@/lib/calendar/serviceClock';
import { threadDayLabel } from '../../labels/timeLabels';
import type { DialogItem } from '../engine/dialogItems';

/** The label of each row that begins a day, by key. */
export function dayLabels(items: readonly DialogItem[], now = serviceDate()): Map<string, string> {
  const labels = new Map<string, string>();
  let previous = '';
  for (const item of items) {
    // Skipped before `previous` changes, so a failure between two rows of one day doesn't make the
    // label repeat.
    if (item.kind === 'failure') continue;
    const label = threadDayLabel(
      item.kind === 'answer' ? item.message.created_at : (item.at ?? now),
      now,
    );
    if (label !== previous) labels.set(item.key, label);
    previous = label;
  }
  return labels;
}
