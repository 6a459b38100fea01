import type { Point } from './overlay';

type Handlers = {
  onTap: (at: Point) => void;
  /** A finger or the mouse rests at a point; null when it has left or moves the island. */
  onPoint: (at: Point | null) => void;
  onTurn: (pixels: number) => void;
  onZoom: (factor: number) => void;
};

const TAP_SLOP = 8;
const TAP_MS = 450;

export const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** Taps, holds, drags and pinches on the stage. */
export function listenToTouches(stage: HTMLElement, { onTap, onPoint, onTurn, onZoom }: Handlers) {
  const fingers = new Map<number, Point>();
  let press: (Point & { time: number }) | null = null;

  stage.addEventListener('pointerdown', ({ pointerId, x, y, timeStamp }) => {
    fingers.set(pointerId, { x, y });
    press = fingers.size === 1 ? { x, y, time: timeStamp } : null;
    onPoint(press);
  });

  stage.addEventListener('pointermove', ({ pointerId, x, y }) => {
    const at = { x, y };
    const last = fingers.get(pointerId);
    if (!last) return onPoint(at);
    if (press && distance(press, at) < TAP_SLOP) return;
    press = null;
    onPoint(null);
    fingers.set(pointerId, at);
    const other = [...fingers].find(([id]) => id !== pointerId)?.[1];
    if (other) onZoom(distance(other, at) / Math.max(1, distance(other, last)));
    else onTurn(x - last.x);
  });

  for (const type of ['pointerup', 'pointercancel', 'pointerleave'] as const) {
    stage.addEventListener(type, ({ pointerId, timeStamp }) => {
      if (type === 'pointerup' && press && timeStamp - press.time < TAP_MS) onTap(press);
      fingers.delete(pointerId);
      press = null;
      onPoint(null);
    });
  }

  // In a browser a click would move the keyboard's focus into this page, which has nothing to focus.
  stage.addEventListener('mousedown', (event) => event.preventDefault());

  stage.addEventListener('wheel', ({ deltaY }) => onZoom(Math.exp(-deltaY / 500)), {
    passive: true,
  });
}
