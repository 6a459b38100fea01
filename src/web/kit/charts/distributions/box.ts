/*
 * Draws a box plot on one value axis shared by the boxes and the target line. The axis is built
 * first, from the targets and the five figures of the data, and then turns these into heights. The
 * target line goes in before the boxes, so they lie over it, and a label follows its box where it
 * has room. The result counts the boxes, not the labels.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { shortDayLabel } from '../../core/labels';
import { mark, svgText } from '../../core/nodes';
import { insideX, layout } from '../../core/plot';
import { line } from '../../core/shapes';
import { fitMeasuredTextSized, freePlaces, textBox } from '../../core/text';
import { ownValue, seriesValues } from '../../core/values';
import { barBetween, valueAxis } from '../axes/valueAxis';

/** For each datum a box from the first quartile to the third, its median, and whiskers to the extremes. */
export function renderBox(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const { data } = spec;
  const fields = spec.fields ?? {};
  const plot = layout(height);
  const names = [fields.min, fields.q1, fields.median, fields.q3, fields.max];
  const targets = seriesValues(spec, fields.target);
  const y = valueAxis(
    plot,
    [...targets, ...names.flatMap((name) => seriesValues(spec, name))],
    false,
  );
  // The first known target in data order gives the line for the whole plot; later ones still
  // stretch the axis.
  const target = targets.find((value) => value !== null);
  if (target !== undefined) {
    svg.append(
      line(document, plot.left, y(target), plot.right, y(target), 'var(--warning,#ffb24c)', {
        'stroke-width': 2,
        'stroke-dasharray': '6 5',
        'data-pelmora-box-target': '',
      }),
    );
  }

  const band = plot.width / Math.max(1, data.length);
  const ink = color(0);
  const thick = { 'stroke-width': 3 };
  const isFree = freePlaces();
  let marks = 0;
  data.forEach((datum, index) => {
    const values = names.map((name) => ownValue(datum, name));
    // One missing figure drops the box and its label, yet the datum's other figures have already
    // gone into the axis, and its band stays empty.
    if (values.includes(null)) return;
    // `names` has five entries, so the defaults are not used at run time. From here on the names
    // hold heights in the drawing, where a larger value has a smaller y.
    const [min = 0, q1 = 0, median = 0, q3 = 0, max = 0] = values.map(y);
    const x = plot.left + band * (index + 0.5);
    const left = x - 0.22 * band;
    const look = { 'fill-opacity': 0.28, stroke: ink, ...thick };
    const box = barBetween(document, left, 0.44 * band, [q1, q3], 4, ink, look, 2);
    svg.append(
      line(document, x, min, x, max, ink, thick),
      mark(box, index, spec.series[0]?.id),
      line(document, left, median, left + 0.44 * band, median, ink, thick),
    );
    marks += 1;
    if (spec.size === 'spark') return;
    const { text, width } = fitMeasuredTextSized(
      shortDayLabel(datum.label),
      Math.max(34, band - 6),
    );
    const center = insideX(x, width);
    if (!isFree(textBox(center, 0, width))) return;
    svg.append(
      svgText(document, text, center, height - 10, TERTIARY_TEXT, {
        'text-anchor': 'middle',
        'aria-label': datum.label,
        'data-pelmora-box-label': '',
      }),
    );
  });
  return marks;
}
