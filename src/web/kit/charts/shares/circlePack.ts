import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { mark, svgText } from '../../core/nodes';
import { isNarrow, layout } from '../../core/plot';
import { circle } from '../../core/shapes';
import { fitMeasuredTextSized } from '../../core/text';
import { positiveValues } from '../../core/values';

const SMALLEST = 7;

/** A bubble for each datum, in rows, its area as large as the value. */
export function renderCirclePack(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const values = positiveValues(spec, series?.field);
  const largest = Math.max(1, ...values);
  const plot = layout(height);
  // More rows than fit would lie on each other.
  const mostRows = Math.floor(plot.height / (2 * SMALLEST + 2));
  const columns = Math.max(isNarrow() ? 3 : 4, Math.ceil(values.length / mostRows));
  const slot = plot.width / columns;
  const row = plot.height / Math.max(1, Math.ceil(values.length / columns));

  const group = geometryGroup(document, 'circle-pack');
  spec.data.forEach(({ label }, index) => {
    const share = (values[index] ?? 0) / largest;
    const radius = Math.max(SMALLEST, Math.sqrt(share) * Math.min(slot, row) * 0.4);
    const x = plot.left + slot * ((index % columns) + 0.5);
    const y = plot.top + row * (Math.floor(index / columns) + 0.5);
    const bubble = circle(document, x, y, radius, color(index), {
      'fill-opacity': 0.72,
      stroke: CARD_COLOR,
      'stroke-width': 2,
    });
    group.append(mark(bubble, index, series?.id));
    const { text, width } = fitMeasuredTextSized(label, Math.max(1.55 * radius, slot - 8), 700);
    // Three letters of a name say nothing.
    if (radius < 10 || (text !== label && text.length < 5)) return;
    // A name that is wider than its bubble goes below it, where there is room.
    const isBelow = width > 2 * radius && radius + 17 < 0.6 * row;
    group.append(
      svgText(document, text, x, y + (isBelow ? radius + 14 : 4), 'var(--text,#f7f8ff)', {
        'font-weight': 700,
        'text-anchor': 'middle',
        'data-pelmora-circle-label': '',
      }),
    );
  });
  svg.append(group);
  return values.length;
}
