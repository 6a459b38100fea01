import { randomUUID } from 'node:crypto';
import type { Clock } from './clock.ts';

const STEP_SECONDS = 2;

type Job = {
  id: string;
  startedAt: number;
  steps: number;
  /** Brings the work to its end; runs once, when somebody first finds it done. */
  finish: () => unknown;
  ended: { status: 'succeeded' | 'failed' | 'cancelled'; result: unknown } | null;
};

export type Progress = {
  status: 'running' | 'succeeded' | 'failed' | 'cancelled';
  stepsDone: number;
  result: unknown;
};

export type Jobs = ReturnType<typeof createJobs>;

/** Long work of the service: it moves on by the clock, and callers come back to ask how far it is. */
export function createJobs(clock: Clock) {
  const jobs = new Map<string, Job>();
  let stepSeconds = STEP_SECONDS;

  function progress(id: string): Progress | null {
    const job = jobs.get(id);
    if (!job) return null;
    const passed = (clock.ms() - job.startedAt) / 1000;
    const stepsDone = Math.min(job.steps, Math.floor(passed / (stepSeconds || 0.001)));
    if (!job.ended && stepsDone < job.steps) return { status: 'running', stepsDone, result: null };
    job.ended ??= { status: 'succeeded', result: job.finish() };
    return { ...job.ended, stepsDone };
  }

  return {
    start(work: { id?: string; steps: number; finish: () => unknown }): string {
      const id = work.id ?? randomUUID();
      jobs.set(id, { ...work, id, startedAt: clock.ms(), ended: null });
      return id;
    },

    progress,

    /** Stops work that is still running; says whether it could. */
    cancel(id: string): boolean {
      const job = jobs.get(id);
      if (!job || progress(id)?.status !== 'running') return false;
      job.ended = { status: 'cancelled', result: null };
      return true;
    },

    /** For tests: how long each step takes; 0 finishes at once, Infinity never. */
    pace(seconds: number) {
      stepSeconds = seconds;
    },
  };
}
