import type { ToolId } from './places';

/** `dur` is in seconds; null lasts until the run is settled. */
export type Step = { dur: number | null } & (
  | { k: 'src' | 'send' }
  | { k: 'think'; id: 'work' | 'quiet' }
  /** The last tool step waits halfway until the run is settled. */
  | { k: 'tool'; id: ToolId; wait: boolean }
);

/** A run as the island plays it. The service says only that one goes on, and later how it ended. */
export type Run = {
  steps: Step[];
  i: number;
  /** Seconds spent at the current step, and since it began, walking included. */
  t: number;
  travel: number;
  atSite: boolean;
  /** Null until the run is settled. */
  sent: boolean | null;
};

/** A step's clock starts by then, even if the agent has not arrived. */
const TRAVEL_LIMIT = 8;
export const ARRIVED = TRAVEL_LIMIT + 1;

/** A run that was going on before the page loaded is `joined` at its last step. */
export function startRun(outputs: readonly ToolId[], joined: boolean): Run {
  const steps: Step[] = [
    { k: 'src', dur: 2.2 },
    { k: 'think', id: 'work', dur: outputs.length > 0 ? 8 : null },
    ...outputs.map((id, place): Step => ({
      k: 'tool',
      id,
      dur: 5.4,
      wait: place === outputs.length - 1,
    })),
  ];
  const start = joined ? { i: steps.length - 1, travel: ARRIVED } : { i: 0, travel: 0 };
  return { steps, ...start, t: 0, atSite: false, sent: null };
}

export function settleRun(run: Run, sent: boolean): void {
  const step = run.steps[run.i];
  if (run.sent !== null || !step) return;
  run.sent = sent;
  if (step.k === 'think' || (step.k === 'tool' && !sent)) step.dur = run.t;
  const last: Step = sent ? { k: 'send', dur: 3 } : { k: 'think', id: 'quiet', dur: 2.6 };
  run.steps = [...run.steps.slice(0, run.i + 1), last];
}

/** True when the run has moved on to its next step, or past its last. */
export function advanceRun(run: Run, seconds: number): boolean {
  const step = run.steps[run.i];
  const duration = step?.dur ?? Infinity;
  run.travel += seconds;
  if (run.atSite || run.travel > TRAVEL_LIMIT) run.t += seconds;
  if (step?.k === 'tool' && step.wait && run.sent === null) run.t = Math.min(run.t, duration / 2);
  if (run.t < duration) return false;
  Object.assign(run, { i: run.i + 1, t: 0, travel: 0, atSite: false });
  return true;
}
