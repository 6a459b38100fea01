/*
 * Draws, for each datum that has a value, a track, the filled part over it and a line at its goal.
 * The filled part and the goal share one scale, taken from the series and the `max` field; goals
 * have no part in it, so they can lie past the track. The name column is measured first, because
 * the track starts where it ends.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { mark } from '../../core/nodes';
import { chartWidth, layout } from '../../core/plot';
import { bar, line } from '../../core/shapes';
import { knownCount, positiveValues, seriesValues } from '../../core/values';
import { nameColumn, rowTexts } from './rowTexts';

/** How far each datum has filled its track, and the line that it was to reach. */
export function renderBullet(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const { max, target } = spec.fields ?? {};
  const plot = layout(height);
  const { names, width } = nameColumn(spec, Math.min(142, 0.42 * plot.width));
  const start = plot.left + width + 12;
  const track = Math.max(12, plot.right - start);
  const values = seriesValues(spec, series?.field);
  const targets = seriesValues(spec, target);
  // With a value of 50 and a `max` of 100 the scale is 100 and half the track fills. The floor of
  // 1 keeps the divisor above zero.
  const largest = Math.max(1, ...[series?.field, max].flatMap((one) => positiveValues(spec, one)));

  const rowHeight = plot.height / values.length;
  const thickness = 0.56 * rowHeight;
  const write = rowTexts(document, svg, spec, plot, width, 'data-pelmora-bullet-label', names);
  values.forEach((value, index) => {
    if (value === null) return;
    const y = plot.top + rowHeight * (index + 0.22);
    const pill = (length: number, fill: string) =>
      bar(document, start, y, length, thickness, thickness / 2, fill);
    // Made before the track but appended after it, since later SVG elements cover earlier ones.
    // The least length of 1 keeps a zero visible.
    const filled = pill(Math.max(1, (value / largest) * track), color(0, series?.tone));
    write(index, y + thickness / 2 + 4);
    svg.append(pill(track, 'var(--line,rgba(143,153,183,.22))'), mark(filled, index, series?.id));

    const goal = targets[index] ?? null;
    if (goal === null) return;
    // A goal out of reach still shows, at the edge of the drawing.
    const x = Math.min(start + (Math.max(0, goal) / largest) * track, chartWidth - 2);
    svg.append(
      line(document, x, y - 5, x, y + thickness + 5, 'var(--text,#12182f)', { 'stroke-width': 3 }),
    );
  });
  return knownCount(values);
}
