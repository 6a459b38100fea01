/*
 * Draws up to five series as filled ridges in rows of equal height and puts hidden dots on the
 * known points. `linePoints` supplies one list of points for both: the area gets it through
 * `edgeToEdge`, which widens a single point to the full plot, while the dots keep the original
 * places. The result counts the dots, not the ridges.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { geometryGroup } from '../../core/geometry';
import { mark } from '../../core/nodes';
import { layout, pointX } from '../../core/plot';
import { areaPath } from '../../core/scale';
import { path } from '../../core/shapes';
import { positiveValues } from '../../core/values';
import { linePoints } from '../axes/seriesLine';
import { edgeToEdge } from './edgeToEdge';
import { hiddenDot } from './hiddenDot';

/** A ridge for each of up to five series, one below the other, each as high as its own largest value. */
export function renderRidgeline(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const drawn = spec.series.slice(0, 5);
  const plot = layout(height);
  const rowHeight = plot.height / drawn.length;

  const group = geometryGroup(document, 'ridgeline');
  let marks = 0;
  drawn.forEach((series, row) => {
    const fill = color(row, series.tone);
    // At least 1, so that a series without positive values doesn't divide by zero; a largest value
    // of 0.5 thus reaches half the full height.
    const largest = Math.max(1, ...positiveValues(spec, series.field));
    // The bottom lies at 0.9 of the row and the highest peak 0.78 of a row above it, so a ridge
    // stays inside its row: for a row of 77 from 32, the bottom is at 101.3 and the peak at about
    // 41.2.
    const bottom = plot.top + rowHeight * (row + 0.9);
    const points = linePoints(
      spec,
      series,
      (index) => pointX(plot, index, spec.data.length),
      (value) => bottom - (Math.max(0, value ?? 0) / largest) * 0.78 * rowHeight,
    );
    const ridge = { 'fill-opacity': 0.34, stroke: fill, 'stroke-width': 2 };
    group.append(path(document, areaPath(edgeToEdge(points, plot), bottom), fill, ridge));
    points.forEach(({ x, y, valid }, index) => {
      if (!valid) return;
      group.append(mark(hiddenDot(document, x, y, fill), index, series.id));
      marks += 1;
    });
  });
  svg.append(group);
  return marks;
}
