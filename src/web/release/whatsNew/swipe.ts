const PIXELS_PER_SLIDE = 250;
const FAR = 50;
/** Screen pixels per millisecond. */
const FAST = 0.4;

/** How many slides a released drag moves on; `dx` is in design pixels. */
export function swipeStep(dx: number, velocity: number): -1 | 0 | 1 {
  if (dx < -FAR || velocity < -FAST) return 1;
  return dx > FAR || velocity > FAST ? -1 : 0;
}

type Handlers = {
  /** Screen pixels per design pixel. */
  scale(): number;
  onDrag(slides: number): void;
  onRelease(step: number): void;
};

export function followSwipes(stage: HTMLElement, { scale, onDrag, onRelease }: Handlers): void {
  let drag: { id: number; startX: number; x: number; at: number; velocity: number } | null = null;

  stage.addEventListener('pointerdown', ({ target, pointerId, clientX, timeStamp }) => {
    if (drag || (target as Element).closest('button, .pill')) return;
    drag = { id: pointerId, startX: clientX, x: clientX, at: timeStamp, velocity: 0 };
    stage.setPointerCapture(pointerId);
  });

  stage.addEventListener('pointermove', ({ pointerId, clientX, timeStamp }) => {
    if (drag?.id !== pointerId) return;
    const velocity = (clientX - drag.x) / Math.max(1, timeStamp - drag.at);
    drag = { ...drag, x: clientX, at: timeStamp, velocity };
    onDrag((drag.startX - clientX) / scale() / PIXELS_PER_SLIDE);
  });

  function release({ pointerId }: PointerEvent) {
    if (drag?.id !== pointerId) return;
    // From the last move: a cancelled pointer reports no position.
    const step = swipeStep((drag.x - drag.startX) / scale(), drag.velocity);
    drag = null;
    onRelease(step);
  }
  stage.addEventListener('pointerup', release);
  stage.addEventListener('pointercancel', release);
}
