/*
 * Draws a ten by ten grid in which each datum owns about as many cells as it has percents. A list
 * of owners is built first, then the cells are walked in order and look up their owner by
 * position.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { mark } from '../../core/nodes';
import { chartWidth } from '../../core/plot';
import { bar } from '../../core/shapes';
import { positiveValues, sum } from '../../core/values';

const LEFT = 16;
const GAP = 3;

/** A hundred cells, from the bottom row up, shared out among the data. */
export function renderWaffle(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const values = positiveValues(spec, series?.field);
  const total = sum(values);
  // Going on would divide 0 by 0, and `Array(NaN)` throws.
  if (total === 0) return 0;

  const owners = values.flatMap((value, index) =>
    Array<number>(Math.round((100 * value) / total)).fill(index),
  );
  // At a height of 154 the cells are 10 high: 100 for them, 27 for nine gaps and 27 for the
  // margins.
  const size = Math.min(15, (height - 54) / 10, (chartWidth - 2 * LEFT) / 10);
  const top = Math.max(12, (height - 10 * size - 9 * GAP) / 2);
  const group = geometryGroup(document, 'waffle');
  for (let cell = 0; cell < 100; cell += 1) {
    // Shares that are rounded down leave cells over.
    const owner = owners[cell] ?? owners.at(-1) ?? 0;
    const x = LEFT + (cell % 10) * (size + GAP);
    // Cell 0 lands in row 9, the lowest.
    const y = top + (9 - Math.floor(cell / 10)) * (size + GAP);
    const shape = bar(document, x, y, size, size, 3, color(owner), { 'fill-opacity': 0.86 });
    group.append(mark(shape, owner, series?.id));
  }
  svg.append(group);
  return 100;
}
