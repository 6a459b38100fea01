import type { AgentDialog } from '@/api/agent/dialog';
import { withCheckEnded } from '../../answer/verification/verification';
import { answerItem, type DialogItem } from './dialogItems';
import { reuseList } from './reuseMessage';

/**
 * The rows of a dialog in which no job runs; the same list when none of them waits for one. An unanswered last
 * question counts as stopped, which offers to continue it.
 */
export function withJobsEnded(items: DialogItem[], dialog: AgentDialog): DialogItem[] {
  const ended = items.map((item, index) => {
    if (item.kind === 'question')
      return index === items.length - 1 ? { ...item, stopped: true } : item;
    // Releases are checked without a job.
    if (item.kind === 'failure' || dialog.assignment_id) return item;
    const message = withCheckEnded(item.message);
    return message === item.message ? item : answerItem(message);
  });
  return reuseList(items, ended);
}
