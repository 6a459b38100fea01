import { track } from '@/analytics/analytics';
import type { ChangeChatMessage, DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import { createSessionStore } from '@/lib/state/sessionReset';
import { success } from '@/ui/tokens/haptics';
import { notifyLiveWidgetsChanged } from '@/widgets/live/changes';
import { editorMode, isWorking } from './changeChatState';
import { questionOf } from './messages';

/** Jobs started outside a chat: theirs may see them only once they have ended. */
const startedElsewhere = createSessionStore<readonly string[]>([]);

export function announceLater(jobId: string) {
  startedElsewhere.set([...startedElsewhere.get(), jobId]);
}

/** Tells the feed, analytics and the caller what a job has reached, each thing once. */
export function createJobAnnouncer(dashboardId: string, onApplied: () => void) {
  /** Only a job that was seen under way is announced when it ends. */
  let followedId: string | null = null;
  let endedId: string | null = null;
  let questionId: string | null = null;
  let published = '';

  function follow(jobId: string) {
    followedId = jobId;
    // A retried job keeps its id and ends a second time.
    endedId = null;
  }

  function announcePublished({ id, items }: DashboardChangeJob) {
    const ids = items
      .filter(
        ({ action, status, widget_id }) => action === 'create' && status === 'done' && widget_id,
      )
      .map(({ widget_id }) => widget_id);
    const signature = `${id}:${ids.join(',')}`;
    if (ids.length === 0 || signature === published) return;
    published = signature;
    notifyLiveWidgetsChanged(dashboardId);
  }

  function announceQuestion(question: ChangeChatMessage | undefined) {
    if (!question || question.id === questionId) return;
    questionId = question.id;
    track('editor_question_shown', { options: question.options?.length ?? 0 });
  }

  function see(job: DashboardChangeJob, messages: readonly ChangeChatMessage[]) {
    const mode = editorMode(job);
    if (mode === 'building') announcePublished(job);
    const started = startedElsewhere.get();
    if (isWorking(mode) || started.includes(job.id)) follow(job.id);
    if (started.includes(job.id)) startedElsewhere.set(started.filter((id) => id !== job.id));
    if (mode === 'asking') announceQuestion(questionOf(messages, job.id));
    if (job.id === endedId) return;
    if (mode === 'error') {
      endedId = job.id;
      track('editor_failed', { code: job.status });
    } else if (mode === 'done' && job.result_revision_id && job.id === followedId) {
      endedId = job.id;
      success();
      track('editor_changes_applied', { dashboard_id: dashboardId });
      onApplied();
    }
  }

  return { follow, see };
}
