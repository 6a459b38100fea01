/*
 * Places dots by value from left to right, and by their place in the data into lanes around the
 * middle of the plot. A gap draws nothing but keeps its index, so the dots after it stay in their
 * lanes, and the result counts the known values.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { mark } from '../../core/nodes';
import { layout } from '../../core/plot';
import { domain, scale } from '../../core/scale';
import { circle } from '../../core/shapes';
import { knownCount, seriesValues } from '../../core/values';

/** A dot for each datum, the further right the larger its value, in lanes so that they don't hide each other. */
export function renderBeeswarm(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const values = seriesValues(spec, series?.field);
  const [min, max] = domain(values, false);
  const plot = layout(height);
  const group = geometryGroup(document, 'beeswarm');
  values.forEach((value, index) => {
    if (value === null) return;
    // Five lanes 11 apart, with every second group of five shifted down by 5: index 0 gives -22,
    // index 3 gives 11, index 5 gives -17. The pattern repeats after ten data, whatever their
    // values are.
    const lane = ((index % 5) - 2) * 11 + (Math.floor(index / 5) % 2) * 5;
    const dot = circle(
      document,
      scale(value, min, max, plot.left, plot.right),
      plot.top + plot.height / 2 + lane,
      7,
      color(index),
      { 'fill-opacity': 0.78, stroke: CARD_COLOR, 'stroke-width': 1.5 },
    );
    group.append(mark(dot, index, series?.id));
  });
  svg.append(group);
  return knownCount(values);
}
