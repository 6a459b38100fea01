import { oneLine } from '../../lib/oneLine';

/** The rendered text; SVG elements have only the raw one. */
export const textOf = (element: Element | null) =>
  oneLine((element as HTMLElement | null)?.innerText ?? element?.textContent);

/** Text for screen readers only; it has a box, but nobody sees or taps it. */
const UNSEEN = '.pelmora-widget-kit-sr-only';

export const isSeen = (element: Element) =>
  element.getClientRects().length > 0 &&
  getComputedStyle(element).visibility === 'visible' &&
  !element.closest(UNSEEN);

export function hasOwnText(element: Element): boolean {
  return [...element.childNodes].some(
    (node) => node.nodeType === Node.TEXT_NODE && oneLine(node.textContent),
  );
}

/** How far a value lies outside a range. */
export const distanceTo = (value: number, from: number, to: number) =>
  Math.max(from - value, 0, value - to);
