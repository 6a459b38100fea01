/*
 * Finds a tooltip's place in window coordinates. It parks the tooltip in the corner to measure it,
 * then centres it on the mark and clamps it to the window. The mark's box is corrected first where
 * the browser leaves CSS zoom out of the boxes it reports.
 */
import { reportedScale } from '../zoom';
import type { Layer } from './layer';

const EDGE = 8;

/** Shows the tooltip above the mark, or below it where there is no room, and all of it inside the window. */
export function placeTooltip(tooltip: HTMLElement, mark: Element, layer: Layer): void {
  const { style } = tooltip;
  const set = (name: string, value: string) => style.setProperty(name, value, 'important');
  set('position', 'fixed');
  set('left', `${EDGE}px`);
  set('top', `${EDGE}px`);
  style.zIndex = '2147483647';
  style.boxSizing = 'border-box';
  style.maxWidth = `${innerWidth - 2 * EDGE}px`;
  style.maxHeight = `${innerHeight - 2 * EDGE}px`;
  style.overflow = 'auto';
  tooltip.hidden = false;
  // This lifts the `none` set by `hide`, without which the box would measure 0 by 0.
  style.removeProperty('display');
  if (layer.display && layer.display !== 'none') {
    style.setProperty('display', layer.display, layer.displayPriority);
  }

  const { width, height } = tooltip.getBoundingClientRect();
  const box = windowBox(mark);
  const above = box.top - height - EDGE;
  // For a tooltip 60 high, a mark at 100 gives 32, which fits; a mark at 70 gives 2, so the
  // tooltip goes below.
  const top = above < EDGE ? box.top + box.height + EDGE : above;
  set('left', `${within(box.left + (box.width - width) / 2, innerWidth - width)}px`);
  set('top', `${within(top, innerHeight - height)}px`);
}

function within(start: number, room: number): number {
  // With a room of 300, starts are kept from 8 to 292. The near edge wins when there is too little
  // room.
  return Math.max(EDGE, Math.min(start, room - EDGE));
}

type Box = { left: number; top: number; width: number; height: number };

/** The mark's box in pixels of the window. */
function windowBox(mark: Element): Box {
  const { left, top, width, height } = mark.getBoundingClientRect();
  const scale = unreportedZoom(mark);
  if (Math.abs(scale - 1) <= 0.01) return { left, top, width, height };
  return {
    left: (left + scrollX) * scale - scrollX,
    top: (top + scrollY) * scale - scrollY,
    width: width * scale,
    height: height * scale,
  };
}

/** Older browsers report boxes inside a zoomed element unzoomed; returns the missing factor. */
function unreportedZoom(mark: Element): number {
  let zoom = 1;
  for (let element: Element | null = mark; element; element = element.parentElement) {
    zoom *= Number.parseFloat(getComputedStyle(element).getPropertyValue('zoom')) || 1;
  }
  if (!mark.parentElement || Math.abs(zoom - 1) <= 0.001) return 1;
  const reported = reportedScale(mark.parentElement);
  // At zoom 1.5, a reported 1 gives 1.5 and a reported 1.5 gives 1.
  return reported > 0 ? zoom / reported : 1;
}
