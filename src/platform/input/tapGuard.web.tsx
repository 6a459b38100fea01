import { useEffect } from 'react';
import type { TapGuarding } from './tapGuard.types';
import { createTapHistory } from './tapHistory';

const CONTROLS = 'a, button, input, select, textarea, [tabindex]';

type Target = { element: Element | null; name: string | null };

const taps = createTapHistory<Target>({
  isSame,
  isUnchanged: ({ x, y, target }) => isSame(targetOf(document.elementFromPoint(x, y)), target),
});

type Touch = {
  pointerId: number;
  target: Target;
  stray: boolean;
  byMouse: boolean;
  clicked: boolean;
};

/** Newest first. On a busy page fingers go down again before the click of their last tap comes. */
let touches: Touch[] = [];
const MOST_WAITING = 10;

export const expectNextTap: TapGuarding['expectNextTap'] = taps.forget;

export const TapGuard: TapGuarding['TapGuard'] = ({ children }) => {
  useEffect(() => {
    const listening = new AbortController();
    const options = { capture: true, signal: listening.signal };
    window.addEventListener('pointerdown', onPointerDown, options);
    window.addEventListener('pointerup', onPointerUp, options);
    window.addEventListener('pointercancel', onPointerCancel, options);
    window.addEventListener('click', onClick, options);
    return () => listening.abort();
  }, []);
  return children;
};

function onPointerDown(event: PointerEvent) {
  if (!event.isPrimary) return;
  const target = targetOf(event.target);
  const stray = taps.begin({ ...placeOf(event), target });
  const { pointerId, pointerType } = event;
  const touch = { pointerId, target, stray, byMouse: pointerType === 'mouse', clicked: false };
  touches = [touch, ...touches].slice(0, MOST_WAITING);
}

function onPointerUp(event: PointerEvent) {
  if (event.isPrimary) taps.end(placeOf(event));
}

function onPointerCancel(event: PointerEvent) {
  if (event.isPrimary) taps.end();
}

function onClick(event: PointerEvent) {
  // Keyboards, screen readers and scripts click without a pointer.
  if (event.detail === 0) return;
  // Not every browser tells which pointer has clicked.
  const press = touches.find(({ pointerId }) => pointerId === event.pointerId) ?? touches[0];
  // A label's click is followed by its field's.
  if (!press || press.clicked) return;
  press.clicked = true;
  const clicked = targetOf(event.target);
  if (clicked.name === null) return;
  // A mouse aims better than a finger: only what the system takes for a double click can be one.
  const repeated = press.stray && (!press.byMouse || event.detail > 1);
  // A finger's click goes to whatever is there after the touch.
  if (!repeated && isSame(clicked, press.target)) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}

function placeOf({ timeStamp, clientX, clientY }: PointerEvent) {
  return { at: timeStamp, x: clientX, y: clientY };
}

/** The control at an element; its name is null where there is none. */
function targetOf(target: EventTarget | null): Target {
  const element = target instanceof Element ? target : null;
  const control = element?.closest(CONTROLS);
  if (!control) return { element, name: null };
  return { element: control, name: control.getAttribute('aria-label') ?? control.textContent };
}

/** Also true for a successor that reads the same, such as the back button of each screen. */
function isSame(now: Target, before: Target): boolean {
  if (now.element === before.element) return true;
  return Boolean(now.name) && now.name === before.name && !isOver(now.element, before.element);
}

/** A question repeats the name of the button that asks it. */
function isOver(element: Element | null, before: Element | null): boolean {
  const modal = element?.closest('dialog');
  return Boolean(modal && before?.isConnected && !modal.contains(before));
}
