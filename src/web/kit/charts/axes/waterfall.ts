/*
 * Draws a chain of floating bars with an axis of three values at their left. The steps come first,
 * because the scale has to cover the levels they reach; the widest axis text then decides where
 * the bands begin. Bars, connectors and the texts that follow all use these bands, and a datum
 * without a value keeps its band but gets no bar.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { mark, svgText } from '../../core/nodes';
import { isSmall, layout } from '../../core/plot';
import { domain, scale } from '../../core/scale';
import { line } from '../../core/shapes';
import { widestText } from '../../core/text';
import { seriesValues } from '../../core/values';
import { barBetween } from './valueAxis';
import { isSum, stepsOf } from './waterfallSteps';
import { appendStepNames, appendStepValues } from './waterfallTexts';

/** Steps that lead from a start, up and down, to a total. */
export function renderWaterfall(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const count = spec.data.length;
  const plot = layout(height);
  const steps = stepsOf(spec.data, seriesValues(spec, series?.field));
  // The levels count here, not the raw values: a start of 100 and a change of 20 need a scale up
  // to 120.
  const [min, max] = domain(steps.flatMap(({ from, to }) => [from, to]));
  const y = (value: number) => scale(value, min, max, plot.bottom, plot.top);

  const ticks = [min, (min + max) / 2, max].map((value) => ({
    value,
    text: formatValue(value, series?.format),
  }));
  const axisWidth = widestText(ticks.map(({ text }) => text)) + 9;
  const left = plot.left + axisWidth;
  const band = Math.max(24, plot.width - axisWidth) / Math.max(1, count);
  // The grid begins where the plot does, or it would strike through the values beside it.
  for (const rule of svg.querySelectorAll('line')) rule.setAttribute('x1', String(left));
  // The connectors drawn later are line elements too, so the loop that moves the grid lines has to
  // run before they exist.
  for (const { value, text } of ticks) {
    svg.append(
      svgText(document, text, Math.max(2, left - 7), y(value) + 4, TERTIARY_TEXT, {
        'text-anchor': 'end',
        'data-pelmora-waterfall-axis-label': '',
      }),
    );
  }

  for (const { datum, index, value, from, to } of steps) {
    // A margin of 0.18 on either side and a bar of 0.64 fill the band.
    const x = left + band * (index + 0.18);
    // A change of 0 takes the positive color.
    const fill = isSum(datum) ? color(0) : color(0, value < 0 ? 'negative' : 'positive');
    const column = barBetween(document, x, 0.64 * band, [y(from), y(to)], 4, fill, {}, 2);
    svg.append(mark(column, index, series?.id));
    if (index === count - 1) continue;
    // It runs at the level this step reached, from the bar's right edge to where the next bar's
    // left edge falls, as x + band is the next datum's x.
    svg.append(
      line(document, x + 0.64 * band, y(to), x + band, y(to), 'var(--line,rgba(143,153,183,.42))', {
        'stroke-dasharray': '4 4',
        'data-pelmora-waterfall-connector': '',
      }),
    );
  }

  if (!isSmall(height)) {
    const bands = { left, width: band, count };
    if (spec.showValues) {
      appendStepValues(document, svg, steps, bands, plot.top, series?.format);
    }
    appendStepNames(document, svg, steps, bands, height);
  }
  return steps.length;
}
