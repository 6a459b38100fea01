/*
 * Recognises a held drag from pointer events on the grip's element. A press starts a timer; when
 * it runs out, or a mouse moves past the slop, the grip is picked up and later moves report their
 * distance. A finger that moves too early gives up the press.
 */
import { useEffect, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';
import type { GripProps } from './grip.types';

export function Grip(props: GripProps) {
  const { enabled, holdMs } = props;
  const area = useRef<ComponentRef<typeof View>>(null);
  // Lets the long-lived listeners call the latest callbacks, so that a parent's new functions
  // don't tear down a drag in progress.
  const newest = useRef(props);
  useEffect(() => {
    newest.current = props;
  });

  useEffect(() => {
    const element: unknown = area.current;
    if (!enabled || !(element instanceof HTMLElement)) return undefined;
    return followHold(element, holdMs, () => newest.current);
  }, [enabled, holdMs]);

  // Not accessible by itself: keyboards and screen readers need equivalent buttons.
  return <View {...props} ref={area} aria-hidden />;
}

/** Touch slop: moving further before pick-up means scrolling. */
const TOUCH_SLOP = 8;

function followHold(area: HTMLElement, holdMs: number, currentProps: () => GripProps): () => void {
  let down: PointerEvent | null = null;
  let y = 0;
  /** The pointer's position at pick-up. */
  let heldAt: number | null = null;
  let hold: ReturnType<typeof setTimeout> | undefined;

  function pickUp() {
    clearTimeout(hold);
    heldAt = y;
    // Moves keep arriving here even when the pointer leaves the grip.
    if (down) area.setPointerCapture(down.pointerId);
    currentProps().onTouch(false);
    currentProps().onPickUp();
  }

  function end() {
    if (!down) return;
    clearTimeout(hold);
    // Read before the reset: a held grip reports its release, a mere press only takes back its
    // touch.
    const held = heldAt !== null;
    down = null;
    heldAt = null;
    if (held) currentProps().onRelease();
    else currentProps().onTouch(false);
  }

  const listening = new AbortController();
  // Not passive, because a passive listener couldn't cancel the touch moves below.
  const options = { signal: listening.signal, passive: false };

  function onPointerDown(event: PointerEvent) {
    // One press at a time: further fingers and other mouse buttons are ignored.
    if (down || !event.isPrimary || event.button !== 0) return;
    down = event;
    y = event.clientY;
    hold = setTimeout(pickUp, holdMs);
    currentProps().onTouch(true);
  }

  function onPointerMove(event: PointerEvent) {
    if (event.pointerId !== down?.pointerId) return;
    y = event.clientY;
    if (heldAt !== null) {
      // Picked up at y = 300, a move to 340 reports 40 and one to 280 reports -20.
      currentProps().onDrag(y - heldAt);
      return;
    }
    // A move of 6 by 5 px is 7.8 px long and still holds; 6 by 6 is 8.5 and goes on.
    if (Math.hypot(event.clientX - down.clientX, y - down.clientY) <= TOUCH_SLOP) return;
    // A mouse drag never scrolls.
    if (event.pointerType === 'mouse') pickUp();
    else end();
  }

  function onPointerEnd({ pointerId }: PointerEvent) {
    if (pointerId === down?.pointerId) end();
  }

  area.addEventListener('pointerdown', onPointerDown, options);
  area.addEventListener('pointermove', onPointerMove, options);
  area.addEventListener('pointerup', onPointerEnd, options);
  area.addEventListener('pointercancel', onPointerEnd, options);
  // Dragging must not scroll the page, and a long press must not open the context menu.
  const keepToItself = (event: Event) => {
    if (heldAt !== null || event.type === 'contextmenu') event.preventDefault();
  };
  area.addEventListener('touchmove', keepToItself, options);
  area.addEventListener('contextmenu', keepToItself, options);

  return () => {
    listening.abort();
    // A drag cut short by disabling or unmounting the grip still reports its release.
    end();
  };
}
