/*
 * Draws positive values as slices of a ring and, when values are to be shown, a list of names and
 * percentages to its right. The total is needed first, since both slices and percentages are parts
 * of it. A running angle carries the end of one slice to the start of the next, so the slices must
 * be drawn in data order. Colours go by the datum's index in ring and list alike, which ties the
 * two together.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color, SECONDARY_TEXT } from '../../core/colors';
import { formatValue } from '../../core/formatValue';
import { namesWithin } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { chartWidth, layout, type Plot } from '../../core/plot';
import { circle, path } from '../../core/shapes';
import { fitMeasuredText, measureSvgText } from '../../core/text';
import { positiveValues, sum } from '../../core/values';
import { donutPath } from './ring';

/** A ring of shares, clockwise from the top, and beside it what they are. */
export function renderDonut(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const values = positiveValues(spec, series?.field);
  const total = sum(values);
  // Nothing is drawn without a total, which also keeps the divisions below from dividing by zero.
  if (total === 0) return 0;

  const plot = layout(height);
  const hasList = spec.showValues === true;
  const right = hasList ? plot.left + 0.43 * plot.width : plot.right;
  const x = hasList ? (plot.left + right) / 2 : chartWidth / 2;
  const y = plot.top + plot.height / 2;
  const outer = Math.min(108, 0.42 * plot.height, 0.42 * (right - plot.left));
  let angle = -Math.PI / 2;
  values.forEach((value, index) => {
    if (value === 0) return;
    // For values 1 and 3 the first slice turns a quarter, from the top to the right, and the
    // second the other three quarters.
    const end = angle + (value / total) * 2 * Math.PI;
    const slice = path(document, donutPath(x, y, outer, 0.62 * outer, angle, end), color(index), {
      stroke: CARD_COLOR,
      // A full ring needs no separator.
      'stroke-width': value < total ? 3 : 0,
    });
    svg.append(mark(slice, index, series?.id));
    angle = end;
  });
  if (hasList) appendList(document, svg, spec, plot, right + 18, values, total);
  return values.filter(Boolean).length;
}

/**
 * Lists the first positive shares in data order, centred beside the ring. Percentages stay parts
 * of the full total, so a list that was cut short adds up to less than 100.
 */
function appendList(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  plot: Plot,
  left: number,
  values: readonly number[],
  total: number,
): void {
  const most = Math.min(spec.size === 'detail' ? 12 : 8, Math.floor(plot.height / 10));
  // The index is kept before filtering, because colours and names are looked up by it.
  const entries = spec.data
    .map(({ label }, index) => ({ label, index, value: values[index] ?? 0 }))
    .filter(({ value }) => value > 0)
    .slice(0, most);
  const pitch = Math.min(20, plot.height / entries.length);
  // With a height of 200 and four entries the pitch is 20, so the first baseline is 60 + 10 + 4 =
  // 74 below the top.
  const first = plot.top + (plot.height - pitch * entries.length) / 2 + pitch / 2 + 4;
  const roomBeside = (share: string) =>
    Math.max(24, plot.right - left - 32 - measureSvgText(share, 700));
  // All names are shortened together for a share of usual width, then each is fitted beside its
  // own share.
  const names = namesWithin(spec.data, roomBeside('99,9%'));
  entries.forEach(({ label, index, value }, place) => {
    const y = first + pitch * place;
    const share = formatValue((value / total) * 100, { kind: 'percent' });
    const name = fitMeasuredText(names[index] ?? label, roomBeside(share));
    svg.append(
      circle(document, left + 4, y - 4, 4, color(index)),
      svgText(document, name, left + 14, y, SECONDARY_TEXT, {
        'aria-label': label,
        'data-pelmora-donut-label': '',
      }),
      svgText(document, share, plot.right, y, 'var(--text,#12182f)', {
        'font-weight': 700,
        'text-anchor': 'end',
        'data-pelmora-donut-share': '',
      }),
    );
  });
}
