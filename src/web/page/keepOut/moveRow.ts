import { findCollisions, lineBoxes, textsIn } from './collisions';
import type { Zone } from './zone';

/** How much taller a row may become when its content gets less width. */
const MAX_GROWTH = 48;

/** Pads the row on the right, unless that would break it. */
export function squeeze(row: HTMLElement, by: number, zone: Zone): boolean {
  const { style } = row;
  const former = ['box-sizing', 'padding-right'].map((name) => ({
    name,
    value: style.getPropertyValue(name),
    priority: style.getPropertyPriority(name),
  }));
  const before = measure(row, zone);
  const padding = Number.parseFloat(getComputedStyle(row).paddingRight) || 0;
  style.setProperty('box-sizing', 'border-box', 'important');
  style.setProperty('padding-right', `${padding + by}px`, 'important');
  const after = measure(row, zone);

  const holds =
    after.height - before.height <= MAX_GROWTH &&
    after.lines - before.lines < 2 &&
    !spillsOver(row) &&
    after.pageOverflow - before.pageOverflow <= 1 &&
    after.right - before.right <= 1 &&
    before.overlap - after.overlap >= 1;
  if (!holds) {
    for (const { name, value, priority } of former) style.setProperty(name, value, priority);
  }
  return holds;
}

/** A line that ends in an ellipsis is longer than its row by design. */
function spillsOver(row: HTMLElement): boolean {
  return getComputedStyle(row).overflowX === 'visible' && row.scrollWidth - row.clientWidth > 1;
}

export function pushDown(row: HTMLElement, by: number): void {
  const margin = Number.parseFloat(getComputedStyle(row).marginTop) || 0;
  row.style.setProperty('margin-top', `${margin + by}px`, 'important');
}

function measure(row: HTMLElement, zone: Zone) {
  const { height, right } = row.getBoundingClientRect();
  const page = document.documentElement;
  return {
    height,
    right,
    lines: textsIn(row).reduce((count, text) => count + lineBoxes(text).length, 0),
    pageOverflow: page.scrollWidth - page.clientWidth,
    overlap: Math.max(0, ...findCollisions(zone, row).map((found) => found.right - zone.left)),
  };
}
