import type { Zone } from './zone';

/** How far below the zone a row may end and still be what lies beside the buttons. */
const ROW_REACH = 24;
const CARD_FRAMES = 'body, .content, .card, .widget-body';

/** What has to move for an element to get out of the zone without leaving its neighbours behind. */
export function rowOf(element: Element, zone: Zone): HTMLElement | null {
  let row = element;
  while (row.parentElement && getComputedStyle(row).display.startsWith('inline')) {
    row = row.parentElement;
  }
  for (let parent = row.parentElement; parent; parent = row.parentElement) {
    if (parent.matches(CARD_FRAMES)) break;
    const bottom = parent.getBoundingClientRect().bottom + scrollY;
    if (bottom > zone.bottom + ROW_REACH && !isOneOfMany(row)) break;
    row = parent;
  }
  return row instanceof HTMLElement ? row : null;
}

/** A row of a table moved alone would no longer line up with the others. */
function isOneOfMany(row: Element): boolean {
  const { left, right } = row.getBoundingClientRect();
  return [row.previousElementSibling, row.nextElementSibling].some((sibling) => {
    if (!sibling || row.childElementCount < 2) return false;
    const edges = sibling.getBoundingClientRect();
    return (
      sibling.childElementCount === row.childElementCount &&
      Math.abs(edges.left - left) <= 2 &&
      Math.abs(edges.right - right) <= 2
    );
  });
}
