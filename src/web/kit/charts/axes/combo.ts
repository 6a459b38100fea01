/*
 * Draws bars and a trend line that share one value scale and one set of band centers, so a dot
 * sits over the middle of its bar. The bars are appended first because later SVG nodes paint over
 * earlier ones. The result counts bars and dots together.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { mark } from '../../core/nodes';
import { layout } from '../../core/plot';
import { knownCount, seriesValues } from '../../core/values';
import { appendSeriesLine, DOT_RIM, linePoints } from './seriesLine';
import { barBetween, valueAxis } from './valueAxis';

/** The first series as bars, the second as a line over them. */
export function renderCombo(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [bars, trend] = spec.series;
  if (!bars || !trend) return 0;
  const plot = layout(height);
  const values = seriesValues(spec, bars.field);
  // Both series go into the scale, or a trend higher than the bars would leave the plot.
  const y = valueAxis(plot, [...values, ...seriesValues(spec, trend.field)]);
  const band = plot.width / Math.max(1, spec.data.length);
  const center = (index: number) => plot.left + band * (index + 0.5);
  // With one datum in a plot 386 wide, the center is 199 and the bar is 208.4 wide, starting at
  // 94.8.
  const width = Math.max(4, 0.54 * band);

  values.forEach((value, index) => {
    if (value === null) return;
    const x = center(index) - width / 2;
    const column = barBetween(document, x, width, [y(0), y(value)], 5, color(0, bars.tone), {
      'fill-opacity': 0.72,
    });
    svg.append(mark(column, index, bars.id));
  });
  return (
    knownCount(values) +
    appendSeriesLine(
      document,
      svg,
      trend,
      linePoints(spec, trend, center, y),
      color(1, trend.tone),
      { 'stroke-width': 4 },
      DOT_RIM,
    )
  );
}
