/*
 * Mirrors one agent job on the system's progress card. The card begins with the analysing step,
 * `show` moves it along with each job state passed in, and `fail` or `stop` closes it with a text.
 * Calls are not awaited, so the dialog does not wait for the card.
 */
import type { AgentJob } from '@/api/agent/message';
import { isTerminalJobStatus } from '@/api/jobs/pollJob';
import { t } from '@/i18n/translate';
import { aiLiveActivityDriver } from '@/platform/system/nativeWidgets';
import { beginAiLiveActivity, liveActivityLink, liveActivityTitle } from '@/session/liveActivity';
import { verifyingKey } from '../../answer/verification/verification';

/**
 * Progress shown during verification, however many steps the job listed.
 */
const LAST_STEP = 3;

export type AgentLiveActivity = ReturnType<typeof beginAgentLiveActivity>;

type Start = { orgId: string; dialogId: string; jobId: string; question: string };

/** The system's progress card of one question. */
export function beginAgentLiveActivity({ orgId, dialogId, jobId, question }: Start) {
  const activity = beginAiLiveActivity(aiLiveActivityDriver, {
    jobId,
    orgId,
    kind: 'agent',
    title: liveActivityTitle(question) || t('live.agentWorking'),
    detail: t('agent.stepAnalyze'),
    deepLink: liveActivityLink('agent', orgId, dialogId, jobId),
  });
  return {
    handoffToServer: activity.handoffToServer,
    fail: (text: string) => void activity.fail('', text),
    stop: () => void activity.fail('', t('live.stopped'), '', 'cancelled'),
    show({ answer, status, steps }: AgentJob) {
      const step = steps.at(-1);
      // Checked before the answer, because a running job can already carry one that is still being
      // verified. Once the job is terminal, the same answer counts as success.
      const verifying = !isTerminalJobStatus(status) && verifyingKey(answer?.verification);
      if (verifying) void activity.update(t(verifying), LAST_STEP);
      else if (answer) void activity.succeed('', question);
      else if (step) void activity.update(step, steps.length);
    },
  };
}
