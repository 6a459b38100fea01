/*
 * Draws every series on one shared value scale, which also takes in the bounds of the expected
 * band. Painting order matters: the band goes in first, then, series by series, an optional fill
 * and the line with its dots on top. The total returned is the number of dots, so neither band nor
 * fill adds to it.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { svgNode } from '../../core/nodes';
import { layout, pointX, type Plot } from '../../core/plot';
import { areaPath, outline, type LinePoint } from '../../core/scale';
import { path } from '../../core/shapes';
import { seriesValues, sum } from '../../core/values';
import { appendSeriesLine, DOT_RIM, linePoints } from './seriesLine';
import { valueAxis, type ValueAxis } from './valueAxis';

/** A line for each series, over the band in which values are expected; an area chart fills the first one. */
export function renderLines(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  uid: string,
  area: boolean,
): number {
  const plot = layout(height);
  const { low, high } = spec.fields ?? {};
  const fields = [...spec.series.map(({ field }) => field), low, high];
  // Zero isn't forced into the scale: values from 10 to 30 use the full height, with 10 at the
  // bottom.
  const y = valueAxis(
    plot,
    fields.flatMap((field) => seriesValues(spec, field)),
    false,
  );
  appendBand(document, svg, spec, plot, y);

  return sum(
    spec.series.map((series, position) => {
      const isFirst = position === 0;
      const stroke = color(position, series.tone);
      const points = linePoints(spec, series, (i) => pointX(plot, i, spec.data.length), y);
      // A series without a single value would otherwise leave an empty path behind.
      if (!points.some(({ valid }) => valid)) return 0;
      // SVG ids are shared by the whole page, so uid keeps this gradient apart from those of other
      // charts.
      if (area && isFirst) appendFill(document, svg, points, plot.bottom, stroke, `${uid}-area-0`);
      return appendSeriesLine(
        document,
        svg,
        series,
        points,
        stroke,
        isFirst ? { 'stroke-width': 4 } : { 'stroke-width': 3, 'stroke-dasharray': '7 6' },
        DOT_RIM,
      );
    }),
  );
}

function appendBand(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  plot: Plot,
  y: ValueAxis,
): void {
  const highs = seriesValues(spec, spec.fields?.high);
  // A datum counts as an edge if it has both bounds; others are bridged by a straight side.
  const edges = seriesValues(spec, spec.fields?.low).flatMap((low, index) => {
    const high = highs[index] ?? null;
    const x = pointX(plot, index, spec.data.length);
    return low === null || high === null ? [] : [{ x, low: y(low), high: y(high) }];
  });
  // A single edge encloses no area.
  if (edges.length < 2) return;
  // The highs must be spread before the lows, because reverse() turns edges around in place.
  // Walking back along the lows closes the shape without crossing itself.
  const band = outline([
    ...edges.map(({ x, high }) => ({ x, y: high })),
    ...edges.reverse().map(({ x, low }) => ({ x, y: low })),
  ]);
  svg.append(
    path(document, band, 'var(--brand,#5b6eff)', {
      'fill-opacity': 0.16,
      'data-pelmora-confidence-band': '',
    }),
  );
}

/** Fades from the line down to the bottom of the plot. */
function appendFill(
  document: Document,
  svg: SVGElement,
  points: readonly LinePoint[],
  bottom: number,
  fill: string,
  id: string,
): void {
  const gradient = svgNode(document, 'linearGradient', { id, x1: 0, y1: 0, x2: 0, y2: 1 });
  for (const [offset, opacity] of [
    ['0%', 0.36],
    ['100%', 0],
  ] as const) {
    gradient.append(
      svgNode(document, 'stop', { offset, 'stop-color': fill, 'stop-opacity': opacity }),
    );
  }
  // An existing defs is reused, and prepend moves it to the front rather than copying it.
  const defs = svg.querySelector('defs') ?? svgNode(document, 'defs');
  defs.append(gradient);
  svg.prepend(defs);

  svg.append(path(document, areaPath(points, bottom), `url(#${id})`));
}
