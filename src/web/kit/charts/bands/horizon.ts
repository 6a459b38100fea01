/*
 * Turns the known values of up to four series into bars that rise from the bottom of their own
 * row. A value's size relative to the largest size in its series sets both height and opacity, so
 * heights can't be compared between rows. The bars gather in one group, and the result is the
 * number of known values over the drawn series.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { geometryGroup } from '../../core/geometry';
import { mark } from '../../core/nodes';
import { layout } from '../../core/plot';
import { bar } from '../../core/shapes';
import { knownCount, largestSize, seriesValues, sum } from '../../core/values';

/** A row of bars for each of up to four series, the higher and stronger the larger the value, losses in red. */
export function renderHorizon(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = spec.series.slice(0, 4);
  const plot = layout(height);
  const rowHeight = plot.height / series.length;
  const width = plot.width / Math.max(1, spec.data.length);
  const group = geometryGroup(document, 'horizon');
  const marks = series.map(({ id, field, tone }, row) => {
    const values = seriesValues(spec, field);
    const largest = largestSize(values);
    const bottom = plot.top + rowHeight * (row + 1);
    values.forEach((value, index) => {
      if (value === null) return;
      const size = Math.abs(value) / largest;
      // A zero still shows as a sliver 2 high. In a row of 77 with a largest size of 10, -5 gives
      // half: 38.5 high, at opacity 0.625.
      const barHeight = Math.max(2, rowHeight * size);
      const shape = bar(
        document,
        plot.left + width * index,
        bottom - barHeight,
        Math.max(2, width),
        barHeight,
        0,
        color(row, value < 0 ? 'negative' : tone),
        { 'fill-opacity': 0.3 + 0.65 * size, 'shape-rendering': 'crispEdges' },
      );
      group.append(mark(shape, index, id));
    });
    return knownCount(values);
  });
  svg.append(group);
  return sum(marks);
}
