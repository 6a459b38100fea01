/*
 * Draws each step as a shape whose upper edge stands for its own value and whose lower edge for
 * the next one, all centred and on one scale. The largest value spans the plot, wherever it is in
 * the data. Labels are written over the steps and thinned out when rows get too low.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { mark, svgText } from '../../core/nodes';
import { chartWidth, isNarrow, layout } from '../../core/plot';
import { outline } from '../../core/scale';
import { path } from '../../core/shapes';
import { fitMeasuredText } from '../../core/text';
import { positiveValues } from '../../core/values';
import { isNamed } from '../rows/rowTexts';

/** Steps that narrow to what is left of each for the next one. */
export function renderFunnel(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const plot = layout(height);
  const values = positiveValues(spec, series?.field);
  const largest = Math.max(1, ...values);
  const rowHeight = plot.height / Math.max(1, values.length);
  const center = chartWidth / 2;

  spec.data.forEach(({ label }, index) => {
    const value = values[index] ?? 0;
    // A zero step leaves its row empty, and the rows below keep their places.
    if (value === 0) return;
    const top = plot.top + rowHeight * index + 2;
    const bottom = top + rowHeight - 4;
    const half = (width: number) => ((width / largest) * plot.width) / 2;
    // For 100 and 60 the first step narrows from the full width to 60%. The last has no next value
    // and narrows to 84% of itself, here 50.4%. A next value of zero brings the step to a point.
    const [above, below] = [half(value), half(values[index + 1] ?? 0.84 * value)];
    const corners = outline([
      { x: center - above, y: top },
      { x: center + above, y: top },
      { x: center + below, y: bottom },
      { x: center - below, y: bottom },
    ]);
    const step = path(document, corners, color(index), { 'fill-opacity': 0.9 });
    const name = fitMeasuredText(label, isNarrow() ? 150 : 240, 700);
    svg.append(mark(step, index, series?.id));
    // Rows 8 high are less than the 11 a text needs, so only every second step gets a label.
    if (!isNamed(index, rowHeight)) return;
    svg.append(
      svgText(
        document,
        `${name} · ${formatValue(value, series?.format)}`,
        center,
        top + rowHeight / 2 + 2,
        // The lower steps are narrower than their labels, which then overlap the card's background.
        'var(--text,#fff)',
        { 'font-weight': 700, 'text-anchor': 'middle', 'data-pelmora-funnel-label': '' },
      ),
    );
  });
  return values.filter(Boolean).length;
}
