import { randomUUID } from 'node:crypto';
import { Failure, notFound } from '../http/failure.ts';
import type { Clock } from '../world/clock.ts';
import { isActive, type Job, type JobError, type JobKind, type JobOwner } from './job.ts';

/** The jobs of one kind: `queue` for its endpoint group, `driver` for the clock and for tests. */
export function createJobQueue<Input, Result>(kind: JobKind<Input, Result>, clock: Clock) {
  type OwnJob = Job<Input, Result>;
  const jobs: OwnJob[] = [];
  const stepStartedAt = new Map<OwnJob, number>();
  const plannedErrors: JobError[] = [];

  /** Oldest first. */
  const list = ({ orgId, personId }: JobOwner) =>
    jobs.filter(
      ({ owner }) => owner.orgId === orgId && (kind.sharedWithOrg || owner.personId === personId),
    );

  const find = (caller: JobOwner, id: string) => list(caller).find((job) => job.id === id);

  function run(job: OwnJob) {
    job.status = 'running';
    job.question = null;
    stepStartedAt.set(job, clock.ms());
  }

  function end(job: OwnJob, status: 'succeeded' | 'failed' | 'cancelled', error?: JobError) {
    job.status = status;
    job.question = null;
    job.error = error ? { code: error.code, text: error.text } : null;
    job.endedAt = clock.iso();
  }

  function step(job: OwnJob) {
    const steps = kind.steps(job.input);
    try {
      if (job.stepsDone < steps) {
        job.stepsDone += 1;
        job.question = kind.afterStep?.(job) ?? null;
      }
      if (job.question) job.status = 'asking';
      if (job.question || job.stepsDone < steps) return;
      const planned = plannedErrors.shift();
      if (planned) return end(job, 'failed', planned);
      job.result = kind.finish(job);
      end(job, 'succeeded');
    } catch (error) {
      if (error instanceof Failure) return end(job, 'failed', error);
      // Jobs advance before every request: one left running would throw in all of them.
      end(job, 'failed', { code: 'INTERNAL_SERVER_ERROR', text: { ru: '', en: '' } });
      throw error;
    }
  }

  const queue = {
    /** Starting again with the same id gives the existing job, so clients can retry a start. */
    start(owner: JobOwner, input: Input, id: string = randomUUID()): OwnJob {
      const existing = find(owner, id);
      if (existing) return existing;
      const job: OwnJob = {
        id,
        owner,
        input,
        status: 'running',
        attempt: 1,
        stepsDone: 0,
        createdAt: clock.iso(),
        endedAt: null,
        question: null,
        answers: [],
        result: null,
        error: null,
      };
      jobs.push(job);
      run(job);
      return job;
    },

    list,
    find,
    active: (caller: JobOwner) => list(caller).filter(isActive),

    get(caller: JobOwner, id: string): OwnJob {
      const job = find(caller, id);
      if (!job) throw notFound(kind.notFound);
      return job;
    },

    /** False when the job has already ended. */
    cancel(job: OwnJob): boolean {
      if (!isActive(job)) return false;
      end(job, 'cancelled');
      return true;
    },

    /** False when the job is not waiting for an answer. */
    answer(job: OwnJob, text: string): boolean {
      if (job.status !== 'asking') return false;
      job.answers.push(text);
      run(job);
      return true;
    },

    /** Runs a failed job again from its first step, keeping its answers; false for any other job. */
    retry(job: OwnJob): boolean {
      if (job.status !== 'failed') return false;
      job.attempt += 1;
      job.stepsDone = 0;
      job.result = job.error = job.endedAt = null;
      run(job);
      return true;
    },
  };

  const driver = {
    catchUp(stepMs: number) {
      for (const job of jobs) {
        let startedAt = stepStartedAt.get(job) ?? 0;
        while (job.status === 'running' && clock.ms() - startedAt >= stepMs) {
          startedAt += stepMs;
          stepStartedAt.set(job, startedAt);
          step(job);
        }
      }
    },

    step() {
      for (const job of jobs.filter(({ status }) => status === 'running')) step(job);
    },

    failNext: (error: JobError) => void plannedErrors.push(error),
  };

  return { queue, driver };
}

export type JobDriver = ReturnType<typeof createJobQueue>['driver'];
