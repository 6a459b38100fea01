/*
 * Draws a closed, symmetric curve for each datum whose primary series has a value, with a line at
 * its median. A first pass settles five figures per datum, because the axis needs them before a
 * height can be worked out; a second pass draws. Gaps drop out of the list, but the rest keep
 * their index, which sets place, colour and label, so a gap shows as an empty slot.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { geometryGroup, primarySeries } from '../../core/geometry';
import { shortDayLabel } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { insideX, isSmall, layout } from '../../core/plot';
import { line, path } from '../../core/shapes';
import { fitMeasuredTextSized } from '../../core/text';
import { ownValue } from '../../core/values';
import { valueAxis } from '../axes/valueAxis';

/** For each datum a shape from its lowest to its highest value, widest at the median. */
export function renderViolin(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const series = primarySeries(spec);
  const fields = spec.fields ?? {};
  const plot = layout(height);
  const count = spec.data.length;
  const violins = spec.data.flatMap((datum, index) => {
    const value = ownValue(datum, series?.field);
    if (value === null) return [];
    // What the widget doesn't say is guessed from the median, as checks and waits usually spread.
    const median = ownValue(datum, fields.median) ?? value;
    const q1 = ownValue(datum, fields.q1) ?? 0.78 * median;
    const q3 = ownValue(datum, fields.q3) ?? 1.18 * median;
    // The guessed end doesn't stop short of the quartile: a `q1` of 50 at a median of 100 gives
    // 50, not 62.
    const low = ownValue(datum, fields.min) ?? Math.min(q1, 0.62 * median);
    const high = ownValue(datum, fields.max) ?? Math.max(q3, 1.34 * median);
    return [{ index, label: datum.label, heights: [low, q1, median, q3, high] }];
  });
  const y = valueAxis(
    plot,
    violins.flatMap(({ heights }) => heights),
    false,
  );
  const slot = plot.width / Math.max(1, count);
  // About a third of the slot to each side and at least 6, but no more than half the slot, so that
  // neighbours don't overlap: a slot of 10 gives 5.
  const half = Math.min(slot / 2, Math.max(6, 0.32 * slot));
  // Beyond eight data, at most seven labels remain: 20 data give 3, which names the indexes 0, 3
  // and so on up to 18.
  const every = count > 8 ? Math.ceil(count / 7) : 1;

  const group = geometryGroup(document, 'violin');
  for (const { index, label, heights } of violins) {
    const [low = 0, q1 = 0, median = 0, q3 = 0, high = 0] = heights.map(y);
    const x = plot.left + slot * (index + 0.5);
    // Two cubic curves a side. The outline passes through the low end, the median and the high
    // end; the quartiles are control points that pull it outwards. The right side is reversed
    // below, as the outline runs down it.
    const side = (direction: number) =>
      [
        [0.4, q1],
        [1, q1],
        [1, median],
        [1, q3],
        [0.4, q3],
      ].map(([reach = 0, height]) => `${x + direction * reach * half} ${height}`);
    const upwards = [...side(-1), `${x} ${high}`];
    const downwards = [...side(1).reverse(), `${x} ${low}`];
    const shape = path(
      document,
      `M${x} ${low} C${[...upwards, ...downwards].join(' ')} Z`,
      color(index),
      { 'fill-opacity': 0.55, stroke: color(index), 'stroke-width': 2 },
    );
    group.append(
      mark(shape, index, series?.id),
      line(document, x - 0.55 * half, median, x + 0.55 * half, median, 'var(--text,#fff)', {
        'stroke-width': 2,
      }),
    );
    if (isSmall(height) || index % every > 0) continue;
    const { text, width } = fitMeasuredTextSized(shortDayLabel(label), Math.max(32, slot - 6));
    group.append(
      svgText(document, text, insideX(x, width, 0), plot.bottom + 18, TERTIARY_TEXT, {
        'font-weight': 600,
        'text-anchor': 'middle',
        'aria-label': label,
        'data-pelmora-violin-label': '',
      }),
    );
  }
  svg.append(group);
  return violins.length;
}
