import { cutText } from '../../lib/cutText';
import { oneLine } from '../../lib/oneLine';
import {
  TARGET_LABEL_MAX,
  type FramePoint,
  type TargetKind,
} from '../../lib/pages/commentProtocol';
import { distanceTo, hasOwnText, isSeen, textOf } from './elementText';
import { headingAbove } from './sectionHeading';

type Target = { kind: TargetKind; label: string };

const MARK = '[data-pelmora-chart-mark]';
/** A longer text describes a whole block, not the thing pointed at. */
const SHORT_TEXT = 90;
/** How far a finger may miss a text. */
const REACH = 18;

const rowText = (row: HTMLTableRowElement) => [...row.cells].map(textOf).join(' · ');

/** The mark's figures, from the table that the chart kit draws for screen readers. */
function kitDatum(mark: Element): string {
  const rows = mark
    .closest('[data-pelmora-chart-root]')
    ?.querySelector<HTMLTableElement>('[data-pelmora-chart-table]')?.tBodies[0]?.rows;
  const row = rows?.[Number(mark.getAttribute('data-pelmora-index') ?? NaN)];
  return row ? rowText(row) : '';
}

function nameElement(element: Element): Target | null {
  const mark = element.closest(MARK);
  if (mark && !mark.querySelector(MARK)) {
    const label =
      oneLine(mark.getAttribute('aria-label')) ||
      kitDatum(mark) ||
      textOf(mark) ||
      oneLine(mark.getAttribute('title')) ||
      cutText(textOf(mark.parentElement), 70);
    return { kind: 'mark', label };
  }
  const metric = element.closest('[data-pelmora-metric-id]');
  if (metric) {
    const around = textOf(metric.parentElement);
    return {
      kind: 'metric',
      label: around && around.length <= SHORT_TEXT ? around : textOf(metric),
    };
  }
  const row = element.closest('tr');
  if (row && !row.closest('thead')) return { kind: 'row', label: rowText(row) };

  let holder: Element | null = element;
  for (let level = 0; level <= 3 && holder && holder !== document.body; level += 1) {
    if (hasOwnText(holder)) {
      const label = textOf(holder);
      return label.length <= SHORT_TEXT ? { kind: 'text', label } : null;
    }
    holder = holder.parentElement;
  }
  return null;
}

function nearestText(x: number, y: number): Element | null {
  let nearest: Element | null = null;
  let least = REACH;
  for (const element of document.body.querySelectorAll(':not(script, style)')) {
    if (!hasOwnText(element)) continue;
    const box = element.getBoundingClientRect();
    const distance = Math.hypot(
      distanceTo(x, box.left, box.right),
      distanceTo(y, box.top, box.bottom),
    );
    if (distance <= least && isSeen(element)) [nearest, least] = [element, distance];
  }
  return nearest;
}

function findTarget(x: number, y: number, frame: DOMRect | null): Target {
  const top = document.elementFromPoint(x, y);
  const hit = top === document.documentElement || top === document.body ? null : top;
  const direct = hit && nameElement(hit);
  if (direct) return direct;
  const near = nearestText(x, y);
  const nearby = near && nameElement(near);
  if (nearby) return nearby;
  const heading = hit && headingAbove(x, y, frame);
  return heading ? { kind: 'section', label: textOf(heading) } : { kind: 'widget', label: '' };
}

function placeInFrame(x: number, y: number, box: DOMRect | null): FramePoint | undefined {
  if (!box?.width || !box.height) return undefined;
  if (distanceTo(x, box.left, box.right) > 0 || distanceTo(y, box.top, box.bottom) > 0)
    return undefined;
  return { fx: (x - box.left) / box.width, fy: (y - box.top) / box.height };
}

/** Where a point of the viewport lies in the document, and what it shows. */
export function describePoint(x: number, y: number) {
  const frame =
    document
      .querySelector('#pelmora-monitor-stage > .pelmora-monitor-frame')
      ?.getBoundingClientRect() ?? null;
  const { kind, label } = findTarget(x, y, frame);
  return {
    fx: window.innerWidth ? Math.min(1, Math.max(0, x / window.innerWidth)) : 0,
    py: Math.max(0, y + window.scrollY),
    ctx: { kind, label: cutText(label, TARGET_LABEL_MAX), frame: placeInFrame(x, y, frame) },
  };
}
