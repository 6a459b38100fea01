import { usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from '@/lib/async/stableCallback';
import { dropClickAfterDrag } from '@/platform/input/clickAfterDrag';
import { preventFling } from '@/platform/input/dragFling';
import type { SheetMotion } from './sheetMotion';

/** A horizontal swipe this long belongs to the content, such as a calendar. */
export const SIDE_SWIPE_START = 14;
const PULL_START = 10;

/** Above this velocity, in px/s, the direction decides where a released sheet goes, not its position. */
const FLICK = 500;
/** Pulling a locked sheet down by this fraction of its height counts as a close attempt. */
const ASKING_PULL = 0.035;

type Drag = {
  enabled: boolean;
  /** The sheet resists, springs back and reports a close attempt. */
  held: boolean;
  onPullHeld: () => void;
};

/** The gesture that pulls a sheet down. */
export function useSheetDrag(motion: SheetMotion, { enabled, held, onPullHeld }: Drag) {
  const { position, height, settle } = motion;
  const grabbedAt = useSharedValue(0);
  const ask = useStableCallback(onPullHeld);

  return usePanGesture({
    enabled,
    activeOffsetY: PULL_START,
    failOffsetY: -PULL_START,
    failOffsetX: [-SIDE_SWIPE_START, SIDE_SWIPE_START],
    onActivate: ({ translationY }) => {
      scheduleOnRN(preventFling);
      grabbedAt.set(translationY + position.get() * height.get());
      scheduleOnRN(dropClickAfterDrag);
    },
    onUpdate: ({ translationY }) => {
      const pull = Math.max(0, translationY - grabbedAt.get());
      position.set(-(held ? heldPull(pull) : pull) / height.get());
    },
    onDeactivate: ({ velocityY }) => {
      const pulled = -position.get();
      if (!held) {
        settle(closesAfter(pulled, velocityY) ? -1 : 0, -velocityY / height.get());
        return;
      }
      settle(0);
      if (pulled > ASKING_PULL) scheduleOnRN(ask);
    },
  });
}

/** Whether a sheet released at the fraction `pulled` of its height closes. */
function closesAfter(pulled: number, velocity: number): boolean {
  'worklet';
  return Math.abs(velocity) > FLICK ? velocity > 0 : pulled > 0.5;
}

function heldPull(pull: number): number {
  'worklet';
  return 3 * Math.sqrt(pull);
}
