/*
 * Follows a single finger from touch to release and posts the outcome to the host. `start` opens a
 * gesture, `move` decides its axis and keeps distance and speed up to date, and `end` reports it
 * and clears the shared state. Touches that never settle on an axis stay with the page and are not
 * reported.
 */
import { postToHost } from './host';

/** Lets people close an opened widget that another page frames: a swipe from the left edge, or a pull down. */

/** Filled in by the client. */
declare const __DISMISS_GESTURE__: { edgeWidth: number; activation: number };

type Gesture = {
  /**
   * Where the finger came down; `dx` and `dy` are the distances from there and never fall below 0.
   */
  x: number;
  y: number;
  isAtTop: boolean;
  axis: 'back' | 'down' | null;
  dx: number;
  dy: number;
  velocityX: number;
  velocityY: number;
  time: number;
};

const { edgeWidth, activation } = __DISMISS_GESTURE__;
/** The ratio by which one axis has to dominate. */
const PREVAILS = 1.15;

let gesture: Gesture | null = null;

/**
 * Reports nothing if no axis was decided, so a plain tap only clears the state.
 */
function end(phase: 'end' | 'cancel') {
  if (gesture?.axis) {
    const { axis, dx, dy, velocityX, velocityY } = gesture;
    postToHost({ type: 'widget-detail-dismiss', phase, axis, dx, dy, velocityX, velocityY });
  }
  gesture = null;
}

function start(event: TouchEvent) {
  const touch = event.touches[0];
  // A second finger ends the gesture, and lifting it doesn't bring the gesture back.
  if (!touch || event.touches.length !== 1) return end('cancel');
  const { clientX: x, clientY: y } = touch;
  const atRest = { dx: 0, dy: 0, velocityX: 0, velocityY: 0, time: event.timeStamp };
  gesture = { x, y, isAtTop: window.scrollY <= 0.5, axis: null, ...atRest };
  // The browser would take an edge swipe for history navigation.
  if (x <= edgeWidth && event.cancelable) event.preventDefault();
}

function move(event: TouchEvent) {
  const touch = event.touches[0];
  if (!gesture) return;
  if (!touch || event.touches.length !== 1) return end('cancel');
  const dx = touch.clientX - gesture.x;
  const dy = touch.clientY - gesture.y;
  // Once decided, the axis holds until the gesture ends, even if the finger then turns the other
  // way.
  gesture.axis ??= axisOf(gesture, dx, dy);
  if (!gesture.axis) {
    // A finger that went this far without a clear axis is scrolling or moving the wrong way. Its
    // later moves are ignored until the next touch.
    if (Math.max(Math.abs(dx), Math.abs(dy)) >= 3 * activation) gesture = null;
    return;
  }
  if (event.cancelable) event.preventDefault();
  // At least 1 ms, as two events may have the same time and the speed would be divided by zero.
  const seconds = Math.max(1, event.timeStamp - gesture.time) / 1000;
  const next = { dx: Math.max(0, dx), dy: Math.max(0, dy) };
  // Pixels per second since the previous move: 12 px in 16 ms gives 750. It needs the old distance
  // and time, so the update has to come after it.
  gesture.velocityX = (next.dx - gesture.dx) / seconds;
  gesture.velocityY = (next.dy - gesture.dy) / seconds;
  Object.assign(gesture, next, { time: event.timeStamp });
}

function axisOf({ x, isAtTop }: Gesture, dx: number, dy: number): Gesture['axis'] {
  // With 40 px down, 46 px sideways is not enough, since it has to exceed 1.15 × 40 = 46.
  if (x <= edgeWidth && dx >= activation && Math.abs(dx) > PREVAILS * Math.abs(dy)) return 'back';
  if (isAtTop && dy >= activation && Math.abs(dy) > PREVAILS * Math.abs(dx)) return 'down';
  return null;
}

// Does nothing in a web view or in a page that no other one frames.
if (!window.ReactNativeWebView && window.parent !== window) {
  // Browsers may treat touch listeners on the document as passive and then ignore
  // `preventDefault`, which `start` and `move` both use.
  document.addEventListener('touchstart', start, { passive: false });
  document.addEventListener('touchmove', move, { passive: false });
  document.addEventListener('touchend', () => end('end'));
  document.addEventListener('touchcancel', () => end('cancel'));
}
