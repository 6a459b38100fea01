export const FRAME_MS = 1000 / 60;

/** The frames in which something moved; times in ms, 0 while there was none. */
export type MotionTally = {
  armed: boolean;
  first: number;
  last: number;
  frames: number;
  dropped: number;
  worst: number;
};

export const EMPTY_TALLY: MotionTally = {
  armed: false,
  first: 0,
  last: 0,
  frames: 0,
  dropped: 0,
  worst: 0,
};

/** The tally with a frame drawn at `now`. */
export function countFrame(tally: MotionTally, now: number): MotionTally {
  'worklet';
  const frames = tally.frames + 1;
  if (tally.first === 0) return { ...tally, frames, first: now, last: now };
  const gap = now - tally.last;
  return {
    ...tally,
    frames,
    last: now,
    dropped: tally.dropped + Math.max(0, Math.round(gap / FRAME_MS) - 1),
    worst: Math.max(tally.worst, gap),
  };
}
