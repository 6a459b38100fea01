import type { ChartSpec } from '../../core/chartSpec';
import { color, SECONDARY_TEXT } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { mark, svgText } from '../../core/nodes';
import { insideX, layout, pointX } from '../../core/plot';
import { circle } from '../../core/shapes';
import { freePlaces, measureSvgText, textBox } from '../../core/text';
import { knownCount, seriesValues } from '../../core/values';
import { valueAxis } from './valueAxis';

/** A dot for each value of the first series. */
export function renderDots(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const plot = layout(height);
  const values = seriesValues(spec, series?.field);
  const y = valueAxis(plot, values);
  const isFree = freePlaces();
  values.forEach((value, index) => {
    if (value === null) return;
    const x = pointX(plot, index, values.length);
    const dot = circle(document, x, y(value), 8, color(0, series?.tone));
    svg.append(mark(dot, index, series?.id));
    if (!spec.showValues) return;
    const text = formatValue(value, series?.format);
    const width = measureSvgText(text, 700);
    const center = insideX(x, width);
    // Where the top of the plot is close, the value has its place under the dot.
    const baseline = y(value) + (y(value) < plot.top + 20 ? 21 : -12);
    if (!isFree(textBox(center, baseline, width))) return;
    svg.append(
      svgText(document, text, center, baseline, SECONDARY_TEXT, {
        'font-weight': 700,
        'text-anchor': 'middle',
        'data-pelmora-value-label': '',
      }),
    );
  });
  return knownCount(values);
}
