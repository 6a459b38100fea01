/*
 * Stacks up to five series into bands whose joint thickness at a datum is that datum's total,
 * centred on the middle of the plot. `lower` carries the state: it starts at minus half of the
 * totals, and a series lays its values on it and leaves its upper edge to the next one, so the
 * series lie from bottom to top in their order. Hidden dots wait in `dots` until the bands are
 * drawn.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color } from '../../core/colors';
import { geometryGroup } from '../../core/geometry';
import { mark } from '../../core/nodes';
import { layout, pointX } from '../../core/plot';
import { outline, scale } from '../../core/scale';
import { path } from '../../core/shapes';
import { datumTotals, positiveValues } from '../../core/values';
import { edgeToEdge } from './edgeToEdge';
import { hiddenDot } from './hiddenDot';

/** Bands as high as the values of up to five series, stacked around a middle line. */
export function renderStream(
  document: Document,
  svg: SVGElement,
  whole: ChartSpec,
  height: number,
): number {
  // Cut the series before `datumTotals` counts them: a sixth series in the totals would shift the
  // stack off the middle.
  const spec = { ...whole, series: whole.series.slice(0, 5) };
  const plot = layout(height);
  const totals = datumTotals(spec);
  const largest = Math.max(1, ...totals);
  const y = (value: number) => scale(value, -largest / 2, largest / 2, plot.bottom, plot.top);
  const x = (index: number) => pointX(plot, index, totals.length);
  const edge = (values: readonly number[]) =>
    edgeToEdge(
      values.map((value, index) => ({ x: x(index), y: y(value) })),
      plot,
    );

  const group = geometryGroup(document, 'stream');
  const dots: SVGElement[] = [];
  let lower = totals.map((total) => -total / 2);
  spec.series.forEach(({ id, field, tone }, position) => {
    const fill = color(position, tone);
    const values = positiveValues(spec, field);
    const upper = lower.map((value, index) => value + (values[index] ?? 0));
    group.append(
      path(document, outline([...edge(upper), ...[...edge(lower)].reverse()]), fill, {
        'fill-opacity': 0.72,
        stroke: CARD_COLOR,
        'stroke-opacity': 0.28,
      }),
    );
    upper.forEach((value, index) => {
      const middle = value - (values[index] ?? 0) / 2;
      dots.push(mark(hiddenDot(document, x(index), y(middle), fill), index, id));
    });
    lower = upper;
  });
  // Appended after the bands, as a later band could otherwise cover part of an earlier one's dots.
  group.append(...dots);
  svg.append(group);
  return dots.length;
}
