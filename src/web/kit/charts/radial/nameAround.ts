import { svgText, type Attributes } from '../../core/nodes';
import { chartWidth, insideX } from '../../core/plot';
import { fitMeasuredTextSized, textBox, type Box } from '../../core/text';
import { clamp } from '../../core/values';
import type { Point } from '../shares/ring';

/**
 * Labels a point on the rim of a round chart, outwards, unless it would overlap another label. `slant` is the cosine
 * of the point's angle.
 */
export function appendNameAround(
  document: Document,
  group: SVGElement,
  name: string,
  { x, y }: Point,
  slant: number,
  most: number,
  isFree: (place: Box) => boolean,
  fill: string,
  attributes: Attributes,
): void {
  // -1 left of the chart, 1 right of it, 0 above or below: there a name has room on both sides.
  const side = Math.abs(slant) > 0.35 ? Math.sign(slant) : 0;
  const [before, after] = [x - 4, chartWidth - x - 4];
  const room = side ? (side < 0 ? before : after) : 2 * Math.min(before, after);
  const { text, width } = fitMeasuredTextSized(name, clamp(room, 30, most));
  const center = side ? x + (side * width) / 2 : insideX(x, width);
  if (!isFree(textBox(center, y + 3, width))) return;
  group.append(
    svgText(document, text, center - (side * width) / 2, y + 3, fill, {
      'font-weight': 600,
      'text-anchor': side ? (side < 0 ? 'end' : 'start') : 'middle',
      ...attributes,
    }),
  );
}
