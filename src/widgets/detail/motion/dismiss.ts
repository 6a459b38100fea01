import { range } from '@/lib/easing';
import {
  DETAIL_EDGE_SWIPE_WIDTH,
  DETAIL_GESTURE_ACTIVATION,
} from '../../host/document/dismissGesture';
import { mix } from './mix';

/** The longest travel that a dismiss needs. */
export const DETAIL_GESTURE_DISTANCE = 100;
const DISMISS_VELOCITY = 900;
/** The ratio by which one axis has to dominate. */
const DOMINANCE = 1.15;

/** A swipe from the left edge, or a pull down from the top of the page. */
export type DismissAxis = 'back' | 'down';

export type Viewport = { width: number; height: number };

export function resolveDetailDismissAxis(
  startX: number,
  dx: number,
  dy: number,
  startedAtTop: boolean,
): DismissAxis | null {
  'worklet';
  const isBack = dx >= DETAIL_GESTURE_ACTIVATION && dx > DOMINANCE * Math.abs(dy);
  if (isBack && startX <= DETAIL_EDGE_SWIPE_WIDTH) return 'back';
  const isDown = dy >= DETAIL_GESTURE_ACTIVATION && dy > DOMINANCE * Math.abs(dx);
  return isDown && startedAtTop ? 'down' : null;
}

/** Whether a touch without an axis yet may still get one; otherwise it is left to the page. */
export function mayStillDismiss(
  startX: number,
  dx: number,
  dy: number,
  startedAtTop: boolean,
): boolean {
  'worklet';
  const travel = Math.max(Math.abs(dx), Math.abs(dy));
  if (travel < 1.8 * DETAIL_GESTURE_ACTIVATION) return true;
  if (travel >= 3 * DETAIL_GESTURE_ACTIVATION) return false;
  return (startX <= DETAIL_EDGE_SWIPE_WIDTH && dx > 0) || (startedAtTop && dy > 0);
}

function dismissDistance(axis: DismissAxis | null, { width, height }: Viewport): number {
  'worklet';
  return Math.min(DETAIL_GESTURE_DISTANCE, axis === 'back' ? 0.26 * width : 0.12 * height);
}

type Release = {
  axis: DismissAxis | null;
  dx: number;
  dy: number;
  velocityX: number;
  velocityY: number;
  viewport: Viewport;
};

export function shouldDismissDetail({
  axis,
  dx,
  dy,
  velocityX,
  velocityY,
  viewport,
}: Release): boolean {
  'worklet';
  const distance = dismissDistance(axis, viewport);
  return axis === 'back'
    ? dx >= distance || velocityX >= DISMISS_VELOCITY
    : dy >= distance || velocityY >= DISMISS_VELOCITY;
}

export function detailDismissProgress(
  axis: DismissAxis | null,
  dx: number,
  dy: number,
  viewport: Viewport,
): number {
  'worklet';
  return range(axis === 'back' ? dx : dy, 0, Math.max(1, dismissDistance(axis, viewport)));
}

export function detailInteractiveScale(progress: number): number {
  'worklet';
  return mix(1, 0.86, progress);
}

export function detailInteractiveCornerRadius(progress: number): number {
  'worklet';
  return mix(0, 16, progress);
}
