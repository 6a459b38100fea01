import { agent, type AgentQuestion } from '@/api/agent/agent';
import type { AgentJob } from '@/api/agent/message';
import { startChatJobUntilConnected } from '@/api/jobs/startJob';
import { createSessionMap } from '@/lib/state/sessionReset';
import type { DialogCore, JobRun } from './dialogCore';
import { stopAgentJob } from './stopJob';

/** Who is repeating each start, by job id. A screen that resumes a question takes over from the one that has gone. */
const senders = createSessionMap<string, JobRun>();

/**
 * Repeats a start until the service takes or refuses it, also after the screen has closed.
 * Null after a stop, a takeover or a sign-out.
 */
export async function deliver(
  core: DialogCore,
  run: JobRun,
  body: AgentQuestion,
): Promise<AgentJob | null> {
  const { orgId } = core.tenant;
  const isWanted = () => !run.isStopped && senders.get(run.jobId) === run;
  const stops = [...core.unconfirmedStops];
  senders.set(run.jobId, run);

  async function start() {
    // A stopped job that still runs at the service would make the dialog busy.
    for (const [jobId, questionKey] of stops) {
      if (!isWanted()) return null;
      const outcome = await stopAgentJob(orgId, jobId);
      if (outcome !== 'answered' || questionKey !== run.questionKey) continue;
      // "Continue" was pressed for a question whose answer came before the stop.
      const earlier = await agent.job(orgId, jobId);
      if (earlier.answer) return earlier;
    }
    return isWanted() ? agent.startJob(orgId, body) : null;
  }

  try {
    return await startChatJobUntilConnected(start);
  } finally {
    if (senders.get(run.jobId) === run) senders.delete(run.jobId);
  }
}
