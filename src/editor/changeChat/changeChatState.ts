/*
 * Holds the shape of one change conversation's state and derives from it what screens show. The
 * job's status is first reduced to a mode, and the working, busy and stoppable flags build on that
 * mode. Nothing here writes to the state: the derived values are computed anew from what each call
 * is given.
 */
import type { ChangeChatMessage, DashboardChangeJob } from '@/api/dashboards/dashboardChanges';
import { questionOf, withoutSnapshots } from './messages';

export type EditorMode = 'planning' | 'asking' | 'building' | 'done' | 'error' | 'idle';

export type ChangeChatState = {
  job: DashboardChangeJob | null;
  messages: ChangeChatMessage[];
  /** The service takes no new request for this dashboard. */
  serviceBusy: boolean;
  /** The first refresh has ended, successfully or not. */
  loaded: boolean;
  answering: boolean;
  stopping: boolean;
  localError: string;
  focusId: string | null;
};

export function editorMode(job: DashboardChangeJob | null): EditorMode {
  switch (job?.status) {
    case 'planning':
      return 'planning';
    case 'awaiting_answer':
      return 'asking';
    case 'running':
      return 'building';
    case 'done':
      return 'done';
    case 'failed':
    case 'conflict':
      return 'error';
    // No job and a status not listed above, such as 'cancelled', both give idle, so a stopped job
    // is neither working nor stoppable.
    default:
      return 'idle';
  }
}

export const isWorking = (mode: EditorMode) => mode === 'planning' || mode === 'building';

/** The state with everything that screens derive from it. */
export function describeChat({ serviceBusy, ...state }: ChangeChatState) {
  const { job, messages, loaded, localError } = state;
  const mode = editorMode(job);
  // The completion card replaces this job's result message.
  const completedId = mode === 'done' && job?.result_revision_id ? job.id : null;
  // Results of other jobs stay. A job that is done without a result revision leaves the id null,
  // so its own result message stays too.
  const visibleMessages = withoutSnapshots(messages).filter(
    ({ kind, job_id }) => kind !== 'result' || job_id !== completedId,
  );
  return {
    ...state,
    mode,
    isQuestion: job?.selection?.intent === 'question',
    busy: serviceBusy || isWorking(mode),
    stoppable: isWorking(mode) || mode === 'asking',
    visibleMessages,
    showEmptyChat: loaded && visibleMessages.length === 0 && !job && !localError,
    pendingQuestion: job && mode === 'asking' ? questionOf(messages, job.id) : undefined,
  };
}
