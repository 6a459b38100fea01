/*
 * Draws what surrounds the marks of a plot: the grid lines and the names along the bottom. For the
 * names, a count is estimated from text length and screen width, that many data are picked at even
 * distances, and their measured texts are then placed only where they don't collide. The estimate
 * may therefore be higher than the number finally shown.
 */
import type { ChartSpec } from './chartSpec';
import { TERTIARY_TEXT } from './colors';
import { svgNode, svgText } from './nodes';
import { layout, pointX } from './plot';
import { fitMeasuredTextSized } from './text';
import { clamp } from './values';

/** Three lines behind the marks: top, middle and bottom of the plot. */
export function appendGrid(document: Document, svg: SVGElement, height: number): void {
  const { left, right, top, bottom } = layout(height);
  for (const y of [top, (top + bottom) / 2, bottom]) {
    svg.append(
      svgNode(document, 'line', {
        x1: left,
        x2: right,
        y1: y,
        y2: y,
        stroke: 'var(--line,rgba(143,153,183,.22))',
        'stroke-width': 1,
      }),
    );
  }
}

/**
 * `left` and `right` are the measured ends of the text, while `x` is the point it is anchored to.
 */
type Label = {
  index: number;
  x: number;
  anchor: string;
  text: string;
  left: number;
  right: number;
};

/** Names as many data under the plot as have room, the first and the last before the others. */
export function appendLabels(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  responsiveWidth: number,
): void {
  const { data } = spec;
  const plot = layout(height);
  if (spec.size === 'spark' || data.length === 0) return;

  const count = labelCount(data, plot.width, responsiveWidth);
  // Each name may fill its slot less 12 units, but is not cut below 56.
  const budget = Math.max(56, plot.width / count - 12);
  const last = data.length - 1;
  const candidates = Array.from({ length: count }, (_, place): Label => {
    // Three names for 30 data give indexes 0, 15 and 29. A count of 1 would divide by zero.
    const index = count > 1 ? Math.round((place * last) / (count - 1)) : 0;
    const x = pointX(plot, index, data.length);
    const { text, width } = fitMeasuredTextSized(data[index]?.label ?? '', budget);
    // A single datum is centred in the plot, with its name under it.
    const anchor =
      last === 0 ? 'middle' : index === 0 ? 'start' : index === last ? 'end' : 'middle';
    const left = x - { start: 0, middle: width / 2, end: width }[anchor];
    return { index, x, anchor, text, left, right: left + width };
  });

  const isEdge = ({ anchor }: Label) => anchor !== 'middle';
  const placed: Label[] = [];
  // Whatever is placed first wins, so the ends go in before the middle ones, which need 8 units
  // clear on both sides.
  for (const label of [
    ...candidates.filter(isEdge),
    ...candidates.filter((candidate) => !isEdge(candidate)),
  ]) {
    if (placed.every((other) => label.left >= other.right + 8 || label.right <= other.left - 8)) {
      placed.push(label);
    }
  }
  // Back to data order, so that the document reads from left to right.
  for (const { x, anchor, text } of placed.sort((a, b) => a.index - b.index)) {
    svg.append(
      svgText(document, text, x, height - 10, TERTIARY_TEXT, {
        'text-anchor': anchor,
        'data-pelmora-axis-label': '',
      }),
    );
  }
}

function labelCount(data: ChartSpec['data'], plotWidth: number, responsiveWidth: number): number {
  const longest = Math.max(1, ...data.map(({ label }) => label.length));
  // Reckons 8 units per character within 72 to 160: "День 29" has 7 characters, which makes 56 and
  // is raised to 72.
  const fitting = Math.floor(plotWidth / clamp(longest * 8, 72, 160));
  const usual = responsiveWidth <= 420 ? 3 : responsiveWidth >= 740 ? 8 : 6;
  // At least two are tried however long the names, but never more than there are data.
  return Math.min(data.length, usual, Math.max(2, fitting));
}
