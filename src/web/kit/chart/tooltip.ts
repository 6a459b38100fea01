/*
 * Builds a chart's hidden tooltip, fills it with a datum's title and values, and places it beside
 * a mark. One element serves all data of a drawing: filling replaces its content, and placing
 * reads its size, so it has to be filled and visible before it is placed.
 */
import type { ChartDatum, ChartSpec, TooltipRow } from '../core/chartSpec';
import { formatValue } from '../core/formatValue';
import { htmlIcon } from '../core/htmlIcon';
import { htmlNode } from '../core/nodes';
import { clamp, ownValue } from '../core/values';

const EDGE = 8;
const GAP = 10;

export function tooltipElement(document: Document, uid: string): HTMLElement {
  return htmlNode(document, 'div', {
    id: `${uid}-tooltip`,
    role: 'status',
    'aria-live': 'polite',
    'data-pelmora-tooltip': '',
    hidden: '',
  });
}

/** Names the datum and lists its values. */
export function fillTooltip(tooltip: HTMLElement, spec: ChartSpec, datum: ChartDatum): void {
  const document = tooltip.ownerDocument;
  const title = spec.tooltip?.titleField === 'key' ? datum.key : datum.label;
  // An empty list of tooltip rows counts as none, and the series are listed instead.
  const rows = spec.tooltip?.rows.length ? spec.tooltip.rows : spec.series;
  tooltip.replaceChildren(
    htmlNode(document, 'strong', { 'data-pelmora-tooltip-title': '' }, title),
    ...rows.map((row) => tooltipRow(document, row, ownValue(datum, row.field))),
  );
}

function tooltipRow(document: Document, row: TooltipRow, value: number | null): HTMLElement {
  const line = htmlNode(document, 'div', {
    'data-pelmora-tooltip-row': '',
    'data-pelmora-tone': row.tone === 'auto' ? toneOf(value) : row.tone || 'secondary',
  });
  const label = htmlNode(document, 'span', { 'data-pelmora-tooltip-label': '' });
  if (row.icon) label.append(htmlIcon(document, row.icon));
  label.append(row.label);
  line.append(label, htmlNode(document, 'strong', {}, formatValue(value, row.format)));
  return line;
}

function toneOf(value: number | null): string {
  // Zero and a missing value are both muted.
  return !value ? 'muted' : value < 0 ? 'negative' : 'positive';
}

/** Places the tooltip above its mark, or below where there is no room; never outside the chart. */
export function placeTooltip(tooltip: HTMLElement, root: HTMLElement, anchor?: Element): void {
  const frame = root.getBoundingClientRect();
  // In a zoomed page, client rects are in screen pixels while positions are set in CSS pixels.
  const zoom = frame.width / root.offsetWidth || 1;
  const box = anchor?.getBoundingClientRect();
  const width = tooltip.offsetWidth;
  const height = tooltip.offsetHeight;
  const center = (box ? box.left + box.width / 2 - frame.left : frame.width / 2) / zoom;
  // Without a mark the tooltip is centred, and its usual place is then 20 + 0 + 10 = 30 from the
  // top.
  const top = box ? (box.top - frame.top) / zoom : 20;
  const above = top - height - GAP;
  const below = top + (box ? box.height / zoom : 0) + GAP;
  tooltip.style.left = `${within(center - width / 2, width, frame.width / zoom)}px`;
  // A mark at 30 that is 12 high leaves a tooltip of 40 no room above (30 - 40 - 10 = -20), so it
  // goes below, to 30 + 12 + 10 = 52.
  tooltip.style.top = `${within(above >= EDGE ? above : below, height, frame.height / zoom)}px`;
}

function within(start: number, size: number, room: number): number {
  // In a room of 398 a tooltip of 120 may start from 8 to 270. One too large for the room starts
  // at EDGE, since the upper bound never drops below the lower.
  return clamp(start, EDGE, Math.max(EDGE, room - size - EDGE));
}
