import type { ReportEditorChange } from '@/api/assistant/reportEditor';
import type { SlideTarget } from '../../deck';

/** The slide that a change of `revision` is about. A removed one exists only in the revision before. */
export function changedSlideTarget(
  change: Pick<ReportEditorChange, 'kind' | 'slide_index' | 'previous_slide_index'>,
  revision: number,
): SlideTarget | null {
  const removed = change.kind === 'removed';
  const index = removed ? change.previous_slide_index : change.slide_index;
  if (index === null || (removed && revision <= 1)) return null;
  return { slideNumber: index + 1, revision: removed ? revision - 1 : revision };
}
