import type { Phrase } from '../language.ts';

export type JobOwner = { orgId: string; personId: string };

export type JobQuestion = { text: Phrase; options?: Phrase[] };

export type JobError = { code: string; text: Phrase };

/** Long-running work. Each endpoint group maps it to its own wire type. */
export type Job<Input = unknown, Result = unknown> = {
  id: string;
  owner: JobOwner;
  input: Input;
  status: 'running' | 'asking' | 'succeeded' | 'failed' | 'cancelled';
  /** 1, and one more after every retry. */
  attempt: number;
  stepsDone: number;
  createdAt: string;
  endedAt: string | null;
  /** Set while the status is "asking". */
  question: JobQuestion | null;
  answers: string[];
  result: Result | null;
  error: JobError | null;
};

/** How one kind of job behaves. `afterStep` and `finish` fail the job by throwing a `Failure`. */
export type JobKind<Input, Result> = {
  /** What tests call it, as in `control.failNextJob('chat')`. */
  name: string;
  /** The error code for an id that is unknown or someone else's. */
  notFound: string;
  /** Every member of the organisation sees these jobs, not only the person who started one. */
  sharedWithOrg?: boolean;
  steps(input: Input): number;
  /** Publishes partial results; returning a question pauses the job until it is answered. */
  afterStep?(job: Job<Input, Result>): JobQuestion | null | void;
  /** Runs once, after the last step, whether or not anyone is polling. */
  finish(job: Job<Input, Result>): Result;
};

export const isActive = ({ status }: Job) => status === 'running' || status === 'asking';
