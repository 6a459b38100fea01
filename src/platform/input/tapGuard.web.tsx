import { useEffect } from 'react';
import type { TapGuarding } from './tapGuard.types';
import { createTapHistory, DOUBLE_TAP_MS, type Press, type Target, type Touch } from './tapHistory';

/** Lists and dialogs can have the focus too, but no role. */
const CONTROLS = 'a, button, input, select, textarea, [role][tabindex], [aria-hidden][tabindex]';

type WebTarget = Target<Element> & { dialog: Element | null };

/**
 * Hears of a press only once it has clicked. That tells what it was for, and whether it was a tap at all: a finger
 * that stops a list as it runs on clicks nothing.
 */
const taps = createTapHistory<WebTarget>((last, next) => {
  const there = targetAt(last);
  return there.element !== next.target.element && readsSame(there, last.target);
});

type PointerPress = Press<WebTarget> & { pointerId: number; byMouse: boolean; clicked: boolean };

/** Newest first. On a busy page fingers go down again before the click of their last tap comes. */
let presses: PointerPress[] = [];
const MOST_WAITING = 10;

export const expectNextTap: TapGuarding['expectNextTap'] = taps.expectNext;

/** Every control of a browser is pressed by a click, which can be dropped. */
export const isStrayTouch: TapGuarding['isStrayTouch'] = () => false;

export const TapGuard: TapGuarding['TapGuard'] = ({ getRepeatable, children }) => {
  useEffect(() => taps.allowRepeats(getRepeatable), [getRepeatable]);
  useEffect(() => {
    const listening = new AbortController();
    const options = { capture: true, signal: listening.signal };
    window.addEventListener('pointerdown', onPointerDown, options);
    window.addEventListener('pointercancel', onPointerCancel, options);
    window.addEventListener('click', onClick, options);
    return () => listening.abort();
  }, []);
  return children;
};

function onPointerDown(event: PointerEvent) {
  if (!event.isPrimary) return;
  const { pointerId, pointerType } = event;
  const byMouse = pointerType === 'mouse';
  const press = { ...placeOf(event), target: targetOf(event.target) };
  presses = [{ ...press, pointerId, byMouse, clicked: false }, ...presses];
  presses = presses.slice(0, MOST_WAITING);
  // The click still comes, but no `mousedown`, which would move the focus and bring up the keyboard.
  if (!byMouse && taps.judge(press) === 'stray') event.preventDefault();
}

function onPointerCancel(event: PointerEvent) {
  if (event.isPrimary) taps.end();
}

function onClick(event: PointerEvent) {
  // Keyboards, screen readers and scripts click without a pointer.
  if (event.detail === 0) return;
  // Not every browser tells which pointer has clicked.
  const press = presses.find(({ pointerId }) => pointerId === event.pointerId) ?? presses[0];
  // A label's click is followed by its field's.
  if (!press || press.clicked) return;
  press.clicked = true;
  const clicked = targetOf(event.target);
  // Safari gives the click of a finger that has landed just beside a control to that control.
  if (press.target.name === null && targetAt(press).element === press.target.element) {
    press.target = clicked;
  }
  const touch = taps.begin(press);
  // On a busy page this may come late, and a finger that is down by now can't have seen what it brings.
  const at = Math.max(press.at, performance.now() - DOUBLE_TAP_MS);
  if (touch !== 'stray') taps.accept({ ...press, at });
  // A mouse aims better than a finger: only what the system takes for a double click can be one.
  if (press.byMouse && event.detail === 1) {
    if (touch === 'stray') taps.accept(press);
    return;
  }
  if (clicked.name === null || isMeant(touch, press.target, clicked)) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** A finger's click goes to whatever is there after the touch. */
function isMeant(touch: Touch, target: WebTarget, clicked: WebTarget): boolean {
  if (touch === 'stray') return false;
  // What was touched may have been rendered anew meanwhile, but after an earlier tap this can be its successor.
  return touch === 'first' ? readsSame(clicked, target) : taps.isSame(clicked, target);
}

function placeOf({ timeStamp, clientX, clientY }: PointerEvent) {
  return { at: timeStamp, x: clientX, y: clientY };
}

function targetAt({ x, y }: Press<WebTarget>): WebTarget {
  return targetOf(document.elementFromPoint(x, y));
}

function targetOf(touched: EventTarget | null): WebTarget {
  const element = touched instanceof Element ? touched : null;
  const control = element?.closest(CONTROLS);
  // The dialog is kept, because what was touched may be gone by the next look.
  const dialog = element?.closest('dialog') ?? null;
  if (!control) return { element, name: null, dialog };
  const name = control.getAttribute('aria-label') ?? control.textContent;
  return { element: control, name, dialog };
}

/** A question repeats the name of the button that asks it, but in a dialog of its own. */
function readsSame(now: WebTarget, before: WebTarget): boolean {
  if (now.element === before.element) return true;
  return Boolean(now.name) && now.name === before.name && now.dialog === before.dialog;
}
