/*
 * Ends a job on two levels: the dialog shows it as stopped at once, while the cancel is repeated
 * towards the service in the background. `stopForeground` does the local part synchronously and
 * starts `cancelAtService` without awaiting it. If the job turns out to have been answered
 * already, that answer is merged into the items, the stopped mark is taken back and polling
 * follows the job again.
 */
import { agent } from '@/api/agent/agent';
import { cancelJob, type StopOutcome } from '@/api/jobs/cancelJob';
import { pollUntilDone } from '@/api/jobs/pollUntilDone';
import { clearPendingAgentJob } from '../../stores/pendingAgentJob';
import { forgetUnsentQuestion } from '../../stores/unsentQuestions';
import type { DialogCore, JobRun } from './dialogCore';
import { withStopped } from './dialogItems';
import { mergeJobAnswer } from './mergeItems';
import { pollAgentJob } from './pollAgentJob';

const CANCEL_AGAIN_MS = 3000;
const CANCEL_PATIENCE_MS = 10 * 60_000;

export function stopAgentJob(orgId: string, jobId: string): Promise<StopOutcome> {
  return cancelJob({
    cancel: () => agent.cancelJob(orgId, jobId),
    fetchJob: () => agent.job(orgId, jobId),
    isAnswered: ({ answer, status }) => answer !== null || status === 'succeeded',
    refusals: { notFound: 'AGENT_JOB_NOT_FOUND', ended: 'AGENT_JOB_NOT_CANCELLABLE' },
  });
}

export function stopForeground(core: DialogCore) {
  const run = core.foreground;
  if (!run) return;
  // Set before the abort, so that code woken by the abort already sees the run as stopped.
  run.isStopped = true;
  run.controller.abort();
  core.release(run);
  core.editItems((items) => withStopped(items, run.questionKey, true));
  forgetUnsentQuestion(core.tenant, run.questionKey);
  void clearPendingAgentJob(core.tenant, run.jobId);
  void cancelAtService(core, run);
}

/** Repeats the cancel until it arrives, even after the screen has gone: the row says "Stopped" all along. */
export async function cancelAtService(core: DialogCore, { jobId, questionKey }: JobRun) {
  const { orgId } = core.tenant;
  const isCurrent = core.guard();
  core.unconfirmedStops.set(jobId, questionKey);
  const result = await pollUntilDone(
    async () => ({ outcome: await stopAgentJob(orgId, jobId), created_at: null }),
    {
      // Any outcome but 'unreachable' settles the matter. When the expiry strikes first, the last
      // outcome is passed on unchanged.
      isDone: ({ outcome }) => outcome !== 'unreachable',
      onUpdate({ outcome }) {
        if (outcome !== 'answered') core.liveActivities.get(jobId)?.stop();
      },
      intervalMs: CANCEL_AGAIN_MS,
      expiry: { maxAgeMs: CANCEL_PATIENCE_MS, expire: (last) => last },
    },
  );
  const isLate = result?.outcome === 'answered' && isCurrent();

  // If this fetch fails, `job` is null while `isLate` holds, so the entry in `unconfirmedStops`
  // stays.
  const job = isLate ? await agent.job(orgId, jobId).catch(() => null) : null;
  // Until its answer is shown, "Continue" must still find the job.
  if (job || !isLate) core.unconfirmedStops.delete(jobId);
  if (!job || !isCurrent()) return;
  core.editItems((items) =>
    withStopped(mergeJobAnswer(items, job, questionKey), questionKey, false),
  );
  await pollAgentJob(core, core.beginRun(jobId, questionKey), job);
}
