/*
 * Turns the clock into a repeating time and opacity for `draw`. `step` books the next frame, or
 * one timer that sleeps through the hold; the returned switch cancels both and, on resuming,
 * shifts the start by the length of the pause.
 */
import { MERGE_SECONDS } from '../tabBar/mergeTimeline';

const CYCLE_SECONDS = 7;
const FADE_SECONDS = 0.35;

/** Plays the merge over and over, drawing nothing while its result is held. Returns the pause switch. */
export function startMergeLoop(draw: (time: number, opacity: number) => void) {
  let startedAt = performance.now();
  let pausedAt: number | null = null;
  let frame = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function step() {
    const time = ((performance.now() - startedAt) / 1000) % CYCLE_SECONDS;
    // Opacity rises and falls at the cycle's two ends: at 6.825 seconds 0.175 are left, which
    // gives 0.5.
    const fromEdge = Math.min(time, CYCLE_SECONDS - time);
    draw(Math.min(time, MERGE_SECONDS), Math.min(1, fromEdge / FADE_SECONDS));
    const holdLeft = CYCLE_SECONDS - FADE_SECONDS - time;
    if (time >= MERGE_SECONDS && holdLeft > 0) timer = setTimeout(requestStep, holdLeft * 1000);
    else requestStep();
  }

  function requestStep() {
    frame = requestAnimationFrame(step);
  }

  step();
  return (paused: boolean) => {
    if (paused && pausedAt === null) {
      pausedAt = performance.now();
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    } else if (!paused && pausedAt !== null) {
      startedAt += performance.now() - pausedAt;
      pausedAt = null;
      requestStep();
    }
  };
}
