/*
 * Draws each datum's range as a thick line with a dot at both ends, a ring for the median and a
 * dashed stroke for the target. The columns of four fields are read first and share one scale, so
 * that medians and targets outside a range still have a place on it. They are then turned into
 * rows, whose texts decide how much width is left for names and ranges.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color, TEXT_HALO } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { mark } from '../../core/nodes';
import { isNarrow, layout } from '../../core/plot';
import { domain, scale } from '../../core/scale';
import { circle, line } from '../../core/shapes';
import { widestText } from '../../core/text';
import { seriesValues } from '../../core/values';
import { nameColumn, rowTexts } from './rowTexts';

/** The range of each datum from its low to its high value, with its median and its target in it. */
export function renderInterval(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const { data, showValues } = spec;
  const fields = spec.fields ?? {};
  const columns = [fields.low, fields.high, fields.median, fields.target].map((field) =>
    seriesValues(spec, field),
  );
  const [min, max] = domain(columns.flat(), false);
  // Turns four columns into one record for each datum; a missing entry becomes null, so the checks
  // below need to test for null only.
  const rows = data.map((_, index) => {
    const [low = null, high = null, median = null, target = null] = columns.map(
      (one) => one[index],
    );
    const [middle, top] = [median, high].map((value) => formatValue(value, series?.format));
    const text = showValues && median !== null ? `${middle} · p90 ${top}` : '';
    return { low, high, median, target, text };
  });

  const plot = layout(height);
  const usual = isNarrow() ? 104 : 128;
  // Long values take their room from the names, not from the ranges.
  const texts = rows.map(({ text }) => text);
  // A text 140 wide in a wide chart needs 152 with its gap, 24 more than the usual 128. Those 24
  // are taken from the names here and added to the space at the right below.
  const extra = Math.max(0, widestText(texts, 700) + 12 - usual);
  const { names, width } = nameColumn(spec, Math.min(150, 0.46 * plot.width) - extra);
  const start = plot.left + width + 12;
  const end = Math.max(start + 20, plot.right - (showValues ? usual + extra : 0));
  const x = (value: number) => scale(value, min, max, start, end);

  const rowHeight = plot.height / data.length;
  const write = rowTexts(document, svg, spec, plot, width, 'data-pelmora-interval-label', names);
  let marks = 0;
  rows.forEach(({ low, high, median, target, text }, index) => {
    // Without both ends there is no range: the row stays empty, without even its name, and isn't
    // counted.
    if (low === null || high === null) return;
    const y = plot.top + rowHeight * (index + 0.5);
    const ink = color(index);
    // Low and high may come swapped, so the ends are sorted before they are placed.
    const [from, to] = [x(Math.min(low, high)), x(Math.max(low, high))];
    const range = { 'stroke-width': 9, 'stroke-linecap': 'round' };
    svg.append(
      mark(line(document, from, y, to, y, ink, range), index, series?.id),
      circle(document, from, y, 6, ink),
      circle(document, to, y, 6, ink),
    );
    marks += 1;
    if (median !== null) {
      svg.append(
        circle(document, x(median), y, 6, CARD_COLOR, {
          stroke: ink,
          'stroke-width': 3,
          'data-pelmora-interval-median': '',
        }),
      );
    }
    if (target !== null) {
      const reach = Math.min(15, 0.35 * rowHeight);
      svg.append(
        line(document, x(target), y - reach, x(target), y + reach, 'var(--warn,#d18416)', {
          'stroke-width': 2,
          'stroke-dasharray': '3 3',
          'data-pelmora-interval-target': '',
        }),
      );
    }
    // Written last, so that the text lies over the row's shapes. It is empty without a median, and
    // then only the name appears.
    write(index, y + 4, text, { ...TEXT_HALO, 'data-pelmora-interval-value': '' });
  });
  return marks;
}
