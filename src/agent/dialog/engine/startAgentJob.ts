/*
 * Carries one question through its stages in order: it finds or creates the dialog, uploads the
 * attachments, records the pending job, delivers the start and hands the resulting job to polling.
 * Two checks steer it after the awaits: `isWanted` ends the work after a stop or a session change,
 * while `isCurrent` decides whether this run may still touch the shown state. The saved record
 * divides the failures of a run that is no longer current: without one the question is given back,
 * with one it is left to be sent again.
 */
import { reportClientError } from '@/analytics/analytics';
import { agent } from '@/api/agent/agent';
import { isTransientError } from '@/api/errors';
import { t } from '@/i18n/translate';
import { errorCodeOf } from '@/lib/errorCode';
import { newProgressId } from '@/lib/progressId';
import { sessionGuard } from '@/lib/state/sessionReset';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { clearPendingAgentJob, savePendingAgentJob } from '../../stores/pendingAgentJob';
import { forgetUnsentQuestion } from '../../stores/unsentQuestions';
import { agentErrorMessage, isTechFailure } from './agentErrors';
import { beginAgentLiveActivity } from './agentLiveActivity';
import { deliver } from './deliver';
import type { DialogCore, JobRun } from './dialogCore';
import type { AgentAskRequest } from './dialogItems';
import { forgetRefused, giveBack, holdQuestion, holdRefused } from './giveBack';
import { mergeJobAnswer } from './mergeItems';
import { pollAgentJob } from './pollAgentJob';
import { cancelAtService } from './stopJob';
import { uploadAttachments } from './uploadAttachments';

/** Sends a question and follows its job. `resumedId` repeats a start that a restart interrupted. Never rejects. */
export async function startAndFollow(
  core: DialogCore,
  request: AgentAskRequest,
  resumedId?: string,
) {
  const { tenant } = core;
  const { orgId } = tenant;
  const { question, attachments, quote, questionKey } = request;
  // One id serves as the run's id, the record's id and the `progress_id` sent to the service. A
  // resumed id wins over the request's own, and a new one is made only when neither exists.
  const jobId = resumedId ?? request.progressId ?? newProgressId();
  const run = core.beginRun(jobId, questionKey);
  const isCurrent = core.guard(run);
  const isSameSession = sessionGuard();
  // Leaving the screen doesn't withdraw a question: only a stop does.
  const isWanted = () => !run.isStopped && isSameSession();
  let { paths } = request;
  let isRecorded = false;
  forgetRefused(core, questionKey);
  if (!resumedId) holdQuestion(core, request);
  core.waitFor(run, [
    t(!paths && attachments.length > 0 ? 'agent.stepUpload' : 'agent.stepAnalyze'),
  ]);

  try {
    const dialogId = core.dialogId ?? (await createDialog(core, run));
    if (!isWanted()) return;
    // Paths that came with the request are used as they are. The request handed to `addFailure`
    // below carries them once the upload has finished.
    paths ??= await uploadAttachments(core, dialogId, attachments, isWanted);
    if (!isWanted()) return;
    if (isCurrent()) core.patch({ steps: [t('agent.stepAnalyze')] });

    await savePendingAgentJob({ ...tenant, id: jobId, dialogId, question, attachments: paths });
    // Set only after the save has resolved, so a failed save still counts as unrecorded in the
    // catch.
    isRecorded = true;
    if (!isWanted()) return;
    forgetUnsentQuestion(tenant, questionKey);
    if (!resumedId) {
      core.liveActivities.set(jobId, beginAgentLiveActivity({ orgId, dialogId, jobId, question }));
    }
    const body = {
      dialog_id: dialogId,
      question,
      attachments: paths,
      progress_id: jobId,
      ...(quote && { quote }),
    };
    const job = await deliver(core, run, body);
    if (!job) return;
    await clearPendingAgentJob(tenant, jobId);
    core.liveActivities.get(jobId)?.handoffToServer();

    // `return await` keeps the polling inside this `try`: a rejection lands in the catch, and
    // `endRun` waits until the polling is over.
    if (isCurrent()) return await pollAgentJob(core, run, job, { ...request, paths });
    if (!run.isStopped) return;
    // Stopped while the start was on its way: the cancel may have overtaken it and found nothing.
    core.editItems((items) => mergeJobAnswer(items, job, questionKey));
    void cancelAtService(core, run);
  } catch (error) {
    reportClientError(error, 'agent.start');
    if (!isCurrent()) {
      // A record is sent again at the dialog's next opening.
      if (isRecorded || !isWanted()) return;
      giveBack(core, request);
      return notifyFailed(agentErrorMessage(error));
    }
    holdRefused(core, request);
    void clearPendingAgentJob(tenant, jobId);
    const code = errorCodeOf(error);
    // Only a transient error without a technical failure code leaves it open whether the start
    // arrived. The failure then keeps `jobId` as its `progressId`, which a new start would use
    // again.
    const mayHaveArrived = isTransientError(error) && !isTechFailure(code);
    const progressId = mayHaveArrived ? jobId : undefined;
    const text = agentErrorMessage(error);
    core.liveActivities.get(jobId)?.fail(text);
    core.addFailure(text, code, { ...request, paths, progressId });
    core.release(run);
  } finally {
    core.endRun(run);
  }
}

async function createDialog(core: DialogCore, run: JobRun): Promise<string> {
  const isCurrent = core.guard(run);
  const dialog = await agent.createDialog(core.tenant.orgId);
  // The id is returned even when the run is no longer current, so the question can still be
  // recorded and sent; only the core is left alone.
  if (isCurrent()) {
    core.dialogId = dialog.id;
    core.setDialog(dialog);
  }
  return dialog.id;
}
