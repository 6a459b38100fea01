/*
 * Draws up to six series as plain lines with dots on a common scale that doesn't force zero in.
 * Slope and bump charts differ in the direction of that scale alone.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { layout, pointX } from '../../core/plot';
import { seriesValues, sum } from '../../core/values';
import { appendSeriesLine, linePoints } from './seriesLine';
import { valueAxis } from './valueAxis';

/** A line for each of the first six series; ranks run from the first place, at the top, downwards. */
export function renderSlopeOrBump(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  rank: boolean,
): number {
  const plot = layout(height);
  const values = spec.series.flatMap(({ field }) => seriesValues(spec, field));
  // Swapping top and bottom turns the scale over: of the values 1 and 2 in a plot from 32 to 186,
  // rank 1 lands at 32 and rank 2 at 186.
  const y = valueAxis(rank ? { ...plot, top: plot.bottom, bottom: plot.top } : plot, values, false);
  return sum(
    spec.series.slice(0, 6).map((series, position) =>
      appendSeriesLine(
        document,
        svg,
        series,
        linePoints(spec, series, (index) => pointX(plot, index, spec.data.length), y),
        color(position, series.tone),
        { 'stroke-width': 3 },
      ),
    ),
  );
}
