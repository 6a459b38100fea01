/*
 * Turns the shares of each datum into bars that together fill the plot's height, or its width when
 * the spec asks for rows. Both forms use the same parts, where `before` is the sum of the shares
 * already placed in that datum and `share` is the part's own, as fractions of 1.
 */
import { hasShareRows, type ChartSpec } from '../../core/chartSpec';
import { SECONDARY_TEXT } from '../../core/colors';
import { mark, svgText } from '../../core/nodes';
import { layout, type Plot } from '../../core/plot';
import { bar } from '../../core/shapes';
import { fitMeasuredText } from '../../core/text';
import { shareParts, type SharePart } from '../shares/shareParts';

/** What the series make up of each datum: a column of parts, or a row of them under its name. */
export function renderStackedShare(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const plot = layout(height);
  const parts = shareParts(spec);
  if (hasShareRows(spec)) {
    appendRows(document, svg, spec, plot, parts);
  } else {
    const band = plot.width / Math.max(1, spec.data.length);
    const width = Math.max(8, 0.58 * band);
    for (const { index, id, fill, before, share } of parts) {
      const x = plot.left + band * (index + 0.5) - width / 2;
      // Columns grow from the bottom: in a plot from 32 to 186, a share of 0.25 after 0.75 starts
      // at 186 - 154 = 32 and is 38.5 high.
      const y = plot.bottom - (before + share) * plot.height;
      svg.append(mark(bar(document, x, y, width, share * plot.height, 3, fill), index, id));
    }
  }
  return parts.length;
}

function appendRows(
  document: Document,
  svg: SVGElement,
  { data }: ChartSpec,
  plot: Plot,
  parts: readonly SharePart[],
): void {
  // A name takes 17 and the thinnest bar beside it 14, which makes 31, so lower rows go without
  // names.
  const rowHeight = plot.height / data.length;
  // A spark has room for the rows alone.
  const hasNames = rowHeight > 31;
  const offset = hasNames ? 17 : 0;
  // Four rows in a height of 154 get 38.5 each, so their bars are 16.5 thick. Without names a bar
  // takes 0.8 of its row, and the rest separates it from the next.
  const height = hasNames ? Math.max(14, Math.min(26, rowHeight - 22)) : 0.8 * rowHeight;
  data.forEach(({ label }, index) => {
    if (!hasNames) return;
    const name = fitMeasuredText(label, plot.width - 8, 700);
    svg.append(
      svgText(document, name, plot.left, plot.top + rowHeight * index + 12, SECONDARY_TEXT, {
        'font-weight': 700,
        'data-pelmora-stacked-row-label': '',
      }),
    );
  });
  for (const { index, id, fill, before, share } of parts) {
    const x = plot.left + before * plot.width;
    const y = plot.top + rowHeight * index + offset;
    const width = Math.max(1, share * plot.width);
    svg.append(mark(bar(document, x, y, width, height, 4, fill), index, id));
    // Narrow or thin parts have no room for a percentage. Each one is rounded by itself, so three
    // equal parts read 33% and add up to 99.
    if (width >= 38 && height > 11) {
      const text = `${Math.round(share * 100)}%`;
      svg.append(
        svgText(document, text, x + width / 2, y + height / 2 + 4, '#fff', {
          'font-weight': 700,
          'text-anchor': 'middle',
          'data-pelmora-stacked-value': '',
        }),
      );
    }
  }
}
