import type { ChartSeries, ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR } from '../../core/colors';
import { mark, type Attributes } from '../../core/nodes';
import { linePath, type LinePoint } from '../../core/scale';
import { circle, path } from '../../core/shapes';
import { seriesValues } from '../../core/values';
import type { ValueAxis } from './valueAxis';

/** An outline that separates dots from the line and from each other. */
export const DOT_RIM: Attributes = { stroke: CARD_COLOR, 'stroke-width': 2 };

export function linePoints(
  spec: ChartSpec,
  { field }: ChartSeries,
  x: (index: number) => number,
  y: ValueAxis,
): LinePoint[] {
  return seriesValues(spec, field).map((value, index) => ({
    x: x(index),
    y: y(value),
    valid: value !== null,
  }));
}

/** Draws a series as a line with a dot at each value, and returns how many dots it has. */
export function appendSeriesLine(
  document: Document,
  svg: SVGElement,
  { id }: ChartSeries,
  points: readonly LinePoint[],
  stroke: string,
  lineLook: Attributes,
  dotLook?: Attributes,
): number {
  svg.append(
    path(document, linePath(points), 'none', {
      stroke,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
      ...lineLook,
    }),
  );
  points.forEach(({ x, y, valid }, index) => {
    if (valid) svg.append(mark(circle(document, x, y, 5, stroke, dotLook), index, id));
  });
  return points.filter(({ valid }) => valid).length;
}
