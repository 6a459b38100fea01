/*
 * Draws signed values as bars that start at a shared zero line, with names in a column on the left
 * and values in one on the right. Both columns are sized first, and the zero line halves what is
 * left between them. One scale serves both sides, so a loss and a gain of the same size are
 * equally long.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { mark } from '../../core/nodes';
import { isNarrow, layout } from '../../core/plot';
import { bar, line } from '../../core/shapes';
import { widestText } from '../../core/text';
import { knownCount, seriesValues } from '../../core/values';
import { rowTexts } from './rowTexts';

/** A bar for each datum, to the left of the zero line for a loss and to the right for a gain. */
export function renderDiverging(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const plot = layout(height);
  const values = seriesValues(spec, series?.field);
  const largest = Math.max(1, ...values.map((value) => Math.abs(value ?? 0)));
  const texts = values.map((value) => formatValue(value, series?.format));
  const [labelWidth, usual] = isNarrow()
    ? [Math.min(94, 0.32 * plot.width), Math.min(74, 0.22 * plot.width)]
    : [Math.min(150, 0.24 * plot.width), Math.min(104, 0.22 * plot.width)];
  const valueWidth = Math.max(usual, widestText(texts, 700));
  // In a wide chart with a plot of 400, names take 96 and short values 88, which leaves 108 for
  // each side.
  const half = (plot.width - labelWidth - valueWidth) / 2;
  const zero = plot.left + labelWidth + half;
  svg.append(
    line(document, zero, plot.top, zero, plot.bottom, 'var(--line,rgba(143,153,183,.32))'),
  );

  const rowHeight = plot.height / values.length;
  const write = rowTexts(document, svg, spec, plot, labelWidth - 8, 'data-pelmora-diverging-label');
  values.forEach((value, index) => {
    if (value === null) return;
    const top = plot.top + rowHeight * (index + 0.2);
    // With a half of 108 and a largest value of 20, a 10 is 50 long and a -20 is 100. A zero still
    // gets 1, in the positive colour.
    const length = Math.max(1, (Math.abs(value) / largest) * (half - 8));
    const fill = color(0, value < 0 ? 'negative' : 'positive');
    const x = value < 0 ? zero - length : zero;
    svg.append(mark(bar(document, x, top, length, 0.6 * rowHeight, 5, fill), index, series?.id));
    write(index, top + 0.3 * rowHeight + 4, texts[index], { fill });
  });
  return knownCount(values);
}
