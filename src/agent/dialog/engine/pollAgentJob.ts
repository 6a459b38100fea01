/*
 * Follows one job from its first reply to its end and writes each reply into the feed. `onUpdate`
 * handles the first reply and the polled ones alike: `showJob` merges the rows, then
 * `announceAnswer` runs once, when an answer first appears. After the last reply the run is ended,
 * and the outcome leaves a final answer, a stopped question or a failure row. Replies are ignored
 * once the run's guard no longer holds.
 */
import { reportClientError } from '@/analytics/analytics';
import { agent } from '@/api/agent/agent';
import type { AgentJob, AgentMessage } from '@/api/agent/message';
import { isTerminalJobStatus, pollJob } from '@/api/jobs/pollJob';
import { answerSummary } from '@/conversation/answerSummary';
import { isApiError } from '@/lib/errorCode';
import { announce } from '@/platform/accessibility/announce';
import { tap } from '@/ui/tokens/haptics';
import { withCheckEnded } from '../../answer/verification/verification';
import { AGENT_JOB_TIMEOUT_CODE, agentJobFailureText } from './agentErrors';
import type { DialogCore, JobRun } from './dialogCore';
import { withStopped, type AgentAskRequest } from './dialogItems';
import { mergeJobAnswer, nextSteps, upsertAnswer } from './mergeItems';

const POLL_IN_FRONT_MS = 1000;
const POLL_BEHIND_MS = 3000;

/**
 * Keeps the rest of the job, its answer included. If polling breaks after an answer has come, the
 * end therefore still shows that answer and no failure.
 */
const failed = (job: AgentJob, code: string): AgentJob => ({
  ...job,
  status: 'failed',
  error_code: code,
  error_message: null,
});

/** Polls a job to its end. The first answer frees the composer; verification may still correct it. Never rejects. */
export async function pollAgentJob(
  core: DialogCore,
  run: JobRun,
  first: AgentJob,
  retry?: AgentAskRequest,
) {
  const isCurrent = core.guard(run);
  const activity = core.liveActivities.get(run.jobId);
  let last = first;
  /** Set when a poll was refused: the job may be running all the same, and a retry must find it again. */
  let progressId: string | undefined;
  // An answer that was there from the start isn't announced, unless this run holds the foreground
  // and someone is waiting for it.
  let isAnswered = first.answer !== null && core.foreground !== run;

  function onUpdate(job: AgentJob) {
    if (!isCurrent()) return;
    last = job;
    // An error while showing a reply is reported but doesn't end the polling.
    try {
      showJob(core, run, job);
      activity?.show(job);
      if (job.answer && !isAnswered) {
        isAnswered = true;
        announceAnswer(core, run, job, job.answer);
      }
    } catch (error) {
      reportClientError(error, 'agent.follow', { status: job.status });
    }
  }

  if (core.foreground === run) core.patch({ jobStartedAt: first.created_at });
  onUpdate(first);
  const final = isTerminalJobStatus(first.status)
    ? first
    : await pollJob(() => agent.job(core.tenant.orgId, first.id), {
        signal: run.controller.signal,
        onUpdate,
        intervalMs: () => (core.isActive() ? POLL_IN_FRONT_MS : POLL_BEHIND_MS),
        expire: (job) => failed(job, AGENT_JOB_TIMEOUT_CODE),
      }).catch((error: unknown) => {
        reportClientError(error, 'agent.poll');
        progressId = first.id;
        return failed(last, isApiError(error) ? error.code : 'AGENT_JOB_FAILED');
      });
  // Comes before the guard check, so that the run is ended even when the screen has moved on.
  core.endRun(run);
  if (!final || !isCurrent()) return;

  core.liveActivities.delete(run.jobId);
  // The answer is tested before the status: a job that failed or was cancelled after answering
  // keeps its answer.
  if (final.answer) {
    const answer = withCheckEnded(final.answer);
    core.editItems((items) => upsertAnswer(items, answer));
    activity?.show(final);
    core.markRead();
  } else if (final.status === 'cancelled') {
    activity?.stop();
    core.editItems((items) => withStopped(items, run.questionKey, true));
  } else {
    const text = agentJobFailureText(final);
    activity?.fail(text);
    // Without `retry`, as for jobs found on opening a dialog, the failure offers none. Otherwise
    // `progressId` replaces the request's own id, and is undefined when the service itself
    // reported the failure, so a retry doesn't carry the old id.
    core.addFailure(text, final.error_code, retry && { ...retry, progressId });
  }
  core.release(run);
}

function showJob(core: DialogCore, run: JobRun, job: AgentJob) {
  const { dialog, steps, items } = core.store.get();
  const title = job.dialog_title?.trim();
  if (title && dialog?.id === job.dialog_id && !dialog.title?.trim())
    core.setDialog({ ...dialog, title });
  // The steps on screen belong to the foreground run, so other runs leave them as they are.
  core.patch({
    items: mergeJobAnswer(items, job, run.questionKey),
    steps: core.foreground === run ? nextSteps(steps, job.steps) : steps,
  });
}

function announceAnswer(
  core: DialogCore,
  run: JobRun,
  job: AgentJob,
  { text, answer }: AgentMessage,
) {
  core.markRead();
  if (core.foreground !== run) return;
  // Lets the next question be asked while this job is still polled for corrections.
  core.release(run);
  tap();
  if (core.isActive()) announce(answerSummary(answer?.short ?? text));
  // Both keys are needed: the local row may have been dropped in favour of one listed under the
  // service's id.
  core.scroll.toQuestion([run.questionKey, job.question_message_id]);
}
