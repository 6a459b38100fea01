import type { ChartKind } from '../core/chartSpec';
import { clamp } from '../core/values';

const MARK = '[data-pelmora-chart-mark]';
const REACH = 24;
/** Kinds whose data don't follow one another from left to right. */
const SCATTERED: readonly ChartKind[] = ['scatter', 'heatmap', 'treemap'];

/** The first mark of the datum, once every mark of it, and no other, looks active. */
export function activateMarks(root: HTMLElement, index: number): Element | undefined {
  let first: Element | undefined;
  for (const mark of root.querySelectorAll(MARK)) {
    if (markIndex(mark) === index) {
      mark.setAttribute('data-pelmora-active', 'true');
      first ??= mark;
    } else {
      mark.removeAttribute('data-pelmora-active');
    }
  }
  return first;
}

/** Hit testing: the mark under the pointer, else a nearby one, else the datum at that x position. */
export function datumAt(
  root: HTMLElement,
  svg: SVGElement,
  kind: ChartKind,
  count: number,
  event: PointerEvent,
): number | null {
  if (!(event.target instanceof Element)) return null;
  const hit = event.target.closest(MARK);
  if (hit && root.contains(hit)) return markIndex(hit);
  const near = nearestDatum(root, event);
  if (near !== null || SCATTERED.includes(kind) || count === 0) return near;
  const { left, width } = svg.getBoundingClientRect();
  if (width === 0) return null;
  return clamp(Math.round(((event.clientX - left) / width) * (count - 1)), 0, count - 1);
}

function nearestDatum(root: HTMLElement, event: PointerEvent): number | null {
  let nearest: number | null = null;
  let reach = REACH;
  for (const mark of root.querySelectorAll(MARK)) {
    const box = mark.getBoundingClientRect();
    const index = markIndex(mark);
    if (index === null || (box.width === 0 && box.height === 0)) continue;
    const distance = Math.hypot(
      event.clientX - box.left - box.width / 2,
      event.clientY - box.top - box.height / 2,
    );
    if (distance < reach || (distance === reach && nearest === null)) {
      reach = distance;
      nearest = index;
    }
  }
  return nearest;
}

function markIndex(mark: Element): number | null {
  const text = mark.getAttribute('data-pelmora-index') ?? '';
  return /^\d+$/.test(text) ? Number(text) : null;
}
