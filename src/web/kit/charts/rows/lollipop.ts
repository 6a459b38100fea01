/*
 * Draws a ranking as rows of dots on stems, or hands the whole chart to the dot renderer when
 * stems are off. Values are gathered and formatted first, because the widest text decides how much
 * room names and stems get. After that one scale from zero places the dots of both series. An axis
 * below the rows is added only when the spec labels it and the chart isn't small. The result
 * counts dots, not rows.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { namesWithin } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { isNarrow, isSmall, layout } from '../../core/plot';
import { scale } from '../../core/scale';
import { circle, line } from '../../core/shapes';
import { measureSvgText, widestText } from '../../core/text';
import { clamp, ownValue, positiveValues } from '../../core/values';
import { renderDots } from '../axes/dots';
import { rowTexts } from './rowTexts';

/** A ranking: a row for each datum, with a stem to the dots of up to two series. Without stems: dots over a grid. */
export function renderLollipop(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  stems: boolean,
): number {
  if (!stems) return renderDots(document, svg, spec, height);
  const { data, showValues } = spec;
  const plot = layout(height);
  const series = spec.series.slice(0, 2);
  // A null value leaves no entry, so a row can hold two dots, one or none; a row with none is
  // skipped below, name included.
  const rows = data.map((datum) =>
    series.flatMap((one) => {
      const value = ownValue(datum, one.field);
      return value === null ? [] : [{ ...one, value }];
    }),
  );
  const texts = rows.map((dots) =>
    dots.map(({ value, format }) => formatValue(value, format)).join(' / '),
  );

  const reserve = showValues ? widestText(texts, 700) + 20 : 10;
  // This is the most that names may take. In a narrow chart with a plot of 300 it is 147; if the
  // values reserve 130, names get 300 - 130 - 48 = 122, which keeps 48 for the stems. Names don't
  // go below 64, even if the stems then get less.
  const usual = isNarrow() ? Math.min(154, 0.49 * plot.width) : Math.min(230, 0.4 * plot.width);
  // Long values take their room from the names, not from the stems.
  const labelWidth = clamp(plot.width - reserve - 48, 64, usual);
  const start = plot.left + labelWidth;
  const end = Math.max(start + 8, plot.right - reserve);
  const max = Math.max(1, ...series.flatMap(({ field }) => positiveValues(spec, field)));
  // Negative values are placed at zero, while their text keeps the real number.
  const x = (value: number) => scale(Math.max(0, value), 0, max, start, end);

  const room = labelWidth - 8;
  const names = namesWithin(data, room).map((name, index) => {
    // A short label wins over the shortened name only if it fits whole.
    const short = data[index]?.shortLabel;
    return short && measureSvgText(short) <= room ? short : name;
  });
  const write = rowTexts(document, svg, spec, plot, room, 'data-pelmora-ranking-label', names);
  const rowHeight = plot.height / data.length;
  rows.forEach((dots, index) => {
    if (dots.length === 0) return;
    const y = plot.top + rowHeight * (index + 0.5);
    // One stem serves the row and reaches its furthest dot. It is appended before the dots, so
    // they cover it.
    const furthest = Math.max(...dots.map(({ value }) => x(value)));
    const stem = { 'stroke-width': 3, 'stroke-opacity': 0.62 };
    svg.append(line(document, start, y, furthest, y, color(0, series[0]?.tone), stem));
    dots.forEach(({ id, tone, value }, place) => {
      // Two dots move to 3.5 above and 3.5 below the row's middle, so that equal values both stay
      // visible; a single dot stays on it.
      const offset = (place - (dots.length - 1) / 2) * 7;
      const dot = circle(
        document,
        x(value),
        y + offset,
        dots.length > 1 ? 5 : 7,
        color(place, tone),
      );
      svg.append(mark(dot, index, id));
    });
    write(index, y + 4, showValues ? texts[index] : '');
  });

  if (spec.axes?.x?.label && !isSmall(height)) {
    appendAxis(document, svg, start, end, height, formatValue(max, series[0]?.format));
  }
  return rows.flat().length;
}

/** From 0 to the largest value, below the rows. */
function appendAxis(
  document: Document,
  svg: SVGElement,
  start: number,
  end: number,
  height: number,
  max: string,
): void {
  const tick = (text: string, x: number, anchor: string) =>
    svgText(document, text, x, height - 4, TERTIARY_TEXT, {
      'text-anchor': anchor,
      'data-pelmora-value-axis-label': '',
    });
  svg.append(
    line(document, start, height - 18, end, height - 18, 'var(--line,rgba(143,153,183,.42))', {
      'data-pelmora-value-axis': '',
    }),
    tick(max, end, 'end'),
  );
  // The zero is left out when the two texts would come closer than 18 to each other.
  if (end - start > measureSvgText(max) + 18) svg.append(tick('0', start, 'start'));
}
