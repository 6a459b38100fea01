/*
 * Lays the primary series out as cells, seven to a row, in the order of the data. The place
 * follows from the index alone, not from a date, so the first datum lies in the first column
 * whatever its weekday, and a gap leaves its place empty.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { mark } from '../../core/nodes';
import { layout } from '../../core/plot';
import { bar } from '../../core/shapes';
import { knownCount, largestSize, seriesValues } from '../../core/values';

/** A cell for each day, seven in a row, the stronger the larger its value. */
export function renderCalendar(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const values = seriesValues(spec, series?.field);
  const largest = largestSize(values);
  const plot = layout(height);
  // The 4 make up for the gap after the seventh column, without which the cells would end 4 short
  // of the right edge.
  const column = (plot.width + 4) / 7;
  const rows = Math.max(1, Math.ceil(values.length / 7));
  // Where days crowd, the gaps between them shrink before the days do.
  const gap = Math.min(4, plot.height / rows / 3);
  // Few rows stop at 28 and leave room below; 5 rows in 154 get (154 - 16) / 5 = 27.6 and end at
  // the bottom.
  const cellHeight = Math.min(28, (plot.height - gap * (rows - 1)) / rows);

  const group = geometryGroup(document, 'calendar');
  values.forEach((value, index) => {
    if (value === null) return;
    const cell = bar(
      document,
      plot.left + column * (index % 7),
      plot.top + (cellHeight + gap) * Math.floor(index / 7),
      column - 4,
      cellHeight,
      Math.min(5, cellHeight / 2),
      color(0, value < 0 ? 'negative' : series?.tone),
      { 'fill-opacity': 0.16 + (0.78 * Math.abs(value)) / largest },
    );
    group.append(mark(cell, index, series?.id));
  });
  svg.append(group);
  return knownCount(values);
}
