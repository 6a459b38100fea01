/*
 * Fills a grid from left to right and top to bottom with cells for the known values of the first
 * series. Sizes are settled first: the column count gives the rows, and the labels take their
 * strips from the left and the top before the rest is divided into cells. Names, legend and cells
 * go straight into the chart, and the result counts the cells alone.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { mark, svgText } from '../../core/nodes';
import { isNarrow, isSmall, layout } from '../../core/plot';
import { bar } from '../../core/shapes';
import { fitMeasuredText, widestText } from '../../core/text';
import { clamp, knownCount, positiveValues, seriesValues } from '../../core/values';
import { isNamed } from '../rows/rowTexts';

/** A grid of cells, row by row, the stronger the larger their value. */
export function renderHeatmap(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const values = seriesValues(spec, series?.field);
  const max = Math.max(1, ...positiveValues(spec, series?.field));
  const { columns, columnLabels, rowLabels, legendLabel } = spec.matrix ?? {};
  const count = values.length;
  // Without `columns`, the grid aims at about 1.7 times as many columns as rows. The limits keep
  // an empty chart at one column, which the division below needs, and cut `columns` to the number
  // of data.
  const across = clamp(columns ?? Math.ceil(Math.sqrt(1.7 * count)), 1, Math.max(1, count));
  const down = Math.max(1, Math.ceil(count / across));

  const plot = layout(height);
  const narrow = isNarrow();
  const labelWidth = rowLabels?.length
    ? clamp(widestText(rowLabels) + 10, narrow ? 28 : 36, narrow ? 78 : 96)
    : 0;
  const left = plot.left + labelWidth;
  const top = plot.top + (columnLabels?.length ? 20 : 0);
  const width = Math.max(1, plot.right - left) / across;
  const rowHeight = Math.max(1, plot.bottom - top) / down;

  const label = (text: string, x: number, y: number, anchor: string, name: string) =>
    svg.append(
      svgText(document, text, x, y, TERTIARY_TEXT, {
        'text-anchor': anchor,
        [`data-pelmora-matrix-${name}`]: '',
      }),
    );
  // A name may take 20 even where its column is narrower, so names are fitted first, and the
  // widest one then helps decide which columns go without: 24 hours in a plot of 386 have at most
  // 16 each.
  const room = Math.max(20, width - 6);
  const columnNames = (columnLabels ?? [])
    .slice(0, across)
    .map((text) => fitMeasuredText(text, room));
  const needed = widestText(columnNames) + 4;
  columnNames.forEach((text, column) => {
    if (!isNamed(column, width, needed)) return;
    label(text, left + width * (column + 0.5), plot.top + 12, 'middle', 'column');
  });
  rowLabels?.slice(0, down).forEach((text, row) => {
    if (!isNamed(row, rowHeight)) return;
    const fitted = fitMeasuredText(text, Math.max(24, labelWidth - 4));
    const y = top + rowHeight * (row + 0.5) + 4;
    if (narrow) label(fitted, plot.left, y, 'start', 'row');
    else label(fitted, left - 7, y, 'end', 'row');
  });
  if (legendLabel && !isSmall(height)) {
    label(String(legendLabel).slice(0, 20), plot.left, height - 5, 'start', 'legend');
  }

  values.forEach((value, index) => {
    if (value === null) return;
    // Inset by 2 on each side, so neighbours lie 4 apart; the size of at least 2 keeps crowded
    // cells visible at the cost of that gap. Losses count as 0 and get the weakest opacity.
    const cell = bar(
      document,
      left + width * (index % across) + 2,
      top + rowHeight * Math.floor(index / across) + 2,
      Math.max(2, width - 4),
      Math.max(2, rowHeight - 4),
      5,
      color(0, series?.tone),
      { 'fill-opacity': 0.14 + (Math.max(0, value) / max) * 0.86 },
    );
    svg.append(mark(cell, index, series?.id));
  });
  return knownCount(values);
}
