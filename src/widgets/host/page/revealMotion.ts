import type { Motion } from '@/platform/motion/movingView.types';
import { INITIAL_WIDGET_STACK_SIZE } from '../reveal/mountQueue';

const ALONE: Motion = {
  frames: [
    { at: 0, opacity: 0 },
    { at: 1, opacity: 1 },
  ],
  ms: 220,
  curve: 'settle',
};

const STACKED_MS = 1_000;
const STEP_MS = 110;
const STILL_MS = 180;

/** The entrance of a standalone card. */
export const standaloneMotion = (reducedMotion: boolean): Motion | null =>
  reducedMotion ? null : ALONE;

/** The entrance of a feed card: the first ones are staggered, the rest don't animate. */
export function stackedMotion(index: number, reducedMotion: boolean): Motion | null {
  if (index >= INITIAL_WIDGET_STACK_SIZE) return null;
  if (reducedMotion) return { ...ALONE, ms: STILL_MS };
  const ms = STACKED_MS + index * STEP_MS;
  const above = { opacity: 0, y: -44, scale: 0.985 };
  return {
    frames: [
      { at: 0, ...above },
      { at: 1 - STACKED_MS / ms, ...above },
      { at: 1, opacity: 1, y: 0, scale: 1 },
    ],
    ms,
    curve: 'settle',
  };
}
