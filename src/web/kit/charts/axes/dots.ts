/*
 * Places one dot for each known value and then, if asked, writes the values beside them. The first
 * pass draws the dots and collects their positions; the second uses that list to find room for the
 * texts. Labels have to wait until all dots are known, since a later dot can be in the way of an
 * earlier label. The returned count is that of the dots, whether or not their labels fit.
 */
import type { ChartSpec, ValueFormat } from '../../core/chartSpec';
import { color, SECONDARY_TEXT } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { mark, svgText } from '../../core/nodes';
import { insideX, layout, pointX } from '../../core/plot';
import { circle } from '../../core/shapes';
import { freePlaces, measureSvgText, textBox } from '../../core/text';
import { seriesValues } from '../../core/values';
import { valueAxis } from './valueAxis';

const RADIUS = 8;

type Dot = { value: number; x: number; y: number };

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
  // A null yields an empty list, which flatMap drops, while index still counts it, so the other
  // dots keep their place in the row.
  const dots = values.flatMap((value, index): Dot[] => {
    if (value === null) return [];
    const dot = { value, x: pointX(plot, index, values.length), y: y(value) };
    const shape = circle(document, dot.x, dot.y, RADIUS, color(0, series?.tone));
    svg.append(mark(shape, index, series?.id));
    return [dot];
  });
  if (spec.showValues) appendValues(document, svg, dots, plot.top, series?.format);
  return dots.length;
}

/** Writes each value above its dot, or below where the top of the plot or another dot is in the way. */
function appendValues(
  document: Document,
  svg: SVGElement,
  dots: readonly Dot[],
  top: number,
  format: ValueFormat | undefined,
): void {
  const isFree = freePlaces(
    dots.map(({ x, y }) => ({
      left: x - RADIUS,
      right: x + RADIUS,
      top: y - RADIUS,
      bottom: y + RADIUS,
    })),
  );
  for (const { value, x, y } of dots) {
    const text = formatValue(value, format);
    const width = measureSvgText(text, 700);
    const center = insideX(x, width);
    // With the plot's top at 32 a baseline must lie below 40: a dot at 109 takes 97, but one at 32
    // can't take 20 and gets 53. If neither place will do, the value is left out.
    const baseline = [y - 12, y + 21].find(
      (line) => line > top + 8 && isFree(textBox(center, line, width)),
    );
    if (baseline === undefined) continue;
    svg.append(
      svgText(document, text, center, baseline, SECONDARY_TEXT, {
        'font-weight': 700,
        'text-anchor': 'middle',
        'data-pelmora-value-label': '',
      }),
    );
  }
}
