/*
 * Gives up to six series an upright axis each and leads a line per datum across them. The axes
 * come first: that pass draws them and keeps their x and scale, with which the second pass places
 * the points and lays the lines on top. With fewer than two series there is nothing to cross, so
 * `renderDots` takes over and its count is the result.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { geometryGroup } from '../../core/geometry';
import { mark, svgText } from '../../core/nodes';
import { insideX, isNarrow, layout } from '../../core/plot';
import { linePath } from '../../core/scale';
import { line, path } from '../../core/shapes';
import { fitMeasuredTextSized } from '../../core/text';
import { ownValue, seriesValues } from '../../core/values';
import { renderDots } from '../axes/dots';
import { valueAxis } from '../axes/valueAxis';

/** An axis for each of up to six series, and a line across them for each of the first eight data. */
export function renderParallel(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = spec.series.slice(0, 6);
  if (series.length < 2) return renderDots(document, svg, spec, height);
  const drawn = spec.data.slice(0, 8);
  // Leave before anything is drawn, so that no bare axes remain.
  if (drawn.length === 0) return 0;

  const plot = layout(height);
  const group = geometryGroup(document, 'parallel');
  const axes = series.map(({ field, label }, place) => {
    const values = seriesValues(spec, field);
    // At least two series get here, so the divisor isn't zero; three lie at 6, 199 and 392 in a
    // plot of 386.
    const x = plot.left + (plot.width * place) / (series.length - 1);
    group.append(line(document, x, plot.top, x, plot.bottom, 'var(--line,rgba(143,153,183,.35))'));
    if (!isNarrow()) {
      const { text, width } = fitMeasuredTextSized(
        label,
        Math.max(42, plot.width / series.length - 6),
      );
      group.append(
        svgText(document, text, insideX(x, width), plot.top - 8, TERTIARY_TEXT, {
          'font-weight': 600,
          'text-anchor': 'middle',
          'data-pelmora-parallel-axis-label': '',
        }),
      );
    }
    // The scale spans the whole series, so a ninth datum that isn't drawn can still stretch it.
    return { field, x, y: valueAxis(plot, values, false) };
  });
  drawn.forEach((datum, index) => {
    const points = axes.map(({ field, x, y }) => {
      const value = ownValue(datum, field);
      // A gap counts as valid, which keeps the line unbroken; it shares the bottom with the
      // smallest value of its axis.
      return { x, y: value === null ? plot.bottom : y(value), valid: true };
    });
    const across = path(document, linePath(points), 'none', {
      stroke: color(index),
      'stroke-width': 2.5,
      'stroke-opacity': 0.7,
    });
    // The line stands for a whole datum, yet bears the id of the first series.
    group.append(mark(across, index, series[0]?.id));
  });
  svg.append(group);
  return drawn.length;
}
