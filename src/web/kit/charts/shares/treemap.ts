/*
 * Draws a treemap as a single row: each positive value gets a rectangle, and a running left edge
 * moves on by the full share. The result is the number of tiles drawn, which is 0 when nothing is
 * positive.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { namesWithin } from '../../core/labels';
import { mark, svgNode, svgText } from '../../core/nodes';
import { layout } from '../../core/plot';
import { fitMeasuredText } from '../../core/text';
import { positiveValues, sum } from '../../core/values';

const GAP = 4;

/** One row of tiles, each as wide as its datum's share. */
export function renderTreemap(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const values = positiveValues(spec, series?.field);
  const total = sum(values);
  if (total === 0) return 0;

  const plot = layout(height);
  let left = plot.left;
  let marks = 0;
  spec.data.forEach((_, index) => {
    const width = ((values[index] ?? 0) / total) * plot.width;
    // Skipped data keep their index, so the colours and marks of later tiles don't shift.
    if (width === 0) return;
    // Half the gap lies on either side of a tile; very thin ones keep a width of 1.
    const tile = svgNode(document, 'rect', {
      x: left + GAP / 2,
      y: plot.top,
      width: Math.max(1, width - GAP),
      height: plot.height,
      rx: 8,
      fill: color(index),
    });
    svg.append(mark(tile, index, series?.id));
    marks += 1;
    // Narrower tiles stay unnamed, and names get 5 units of padding per side.
    if (width > 62) {
      const name = namesWithin(spec.data, width - 10)[index] ?? '';
      const text = fitMeasuredText(name, width - 10, 700);
      svg.append(
        svgText(document, text, left + width / 2, plot.top + plot.height / 2, '#fff', {
          'font-weight': 700,
          'text-anchor': 'middle',
        }),
      );
    }
    left += width;
  });
  return marks;
}
