import type { Motion } from '../../platform/movingView.types';

/** How a card comes that has just been added: from above, into the room that the others make. */
export const COMING = {
  frames: [
    { at: 0, opacity: 0, y: -42 },
    { at: 1, opacity: 1, y: 0 },
  ],
  ms: 460,
  curve: 'out',
} satisfies Motion;

export const GOING = {
  frames: [
    { at: 0, opacity: 1 },
    { at: 1, opacity: 0 },
  ],
  ms: 150,
} satisfies Motion;
