/*
 * Draws columns of stacked tiles, where a column's width is its datum's part of the grand total
 * and a tile's height is its share within the column. The series are cut to five before anything
 * is summed, so that widths and heights rest on the same ones.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR } from '../../core/colors';
import { geometryGroup } from '../../core/geometry';
import { mark } from '../../core/nodes';
import { layout } from '../../core/plot';
import { bar } from '../../core/shapes';
import { datumTotals, sum } from '../../core/values';
import { shareParts } from './shareParts';

/** What the series make up of each datum, in columns as wide as the datum's part of the whole. */
export function renderMarimekko(
  document: Document,
  svg: SVGElement,
  whole: ChartSpec,
  height: number,
): number {
  const spec = { ...whole, series: whole.series.slice(0, 5) };
  const plot = layout(height);
  const totals = datumTotals(spec);
  const all = sum(totals);
  // With totals of 30 and 70 on a width of 400, the second column starts at 120. The index after
  // the last gives the right edge.
  const x = (index: number) => plot.left + (sum(totals.slice(0, index)) / all) * plot.width;

  const group = geometryGroup(document, 'marimekko');
  const parts = shareParts(spec);
  for (const { index, id, fill, before, share } of parts) {
    const tile = bar(
      document,
      x(index) + 1,
      plot.bottom - (before + share) * plot.height,
      Math.max(2, x(index + 1) - x(index) - 2),
      Math.max(2, share * plot.height),
      0,
      fill,
      { stroke: CARD_COLOR, 'stroke-opacity': 0.32 },
    );
    group.append(mark(tile, index, id));
  }
  svg.append(group);
  return parts.length;
}
