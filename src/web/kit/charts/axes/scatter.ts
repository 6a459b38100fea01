/*
 * Plots each datum at two values and can split the plot into four named parts. Two linear scales,
 * built from the data and the thresholds together, place everything: dashed threshold lines first,
 * then axis titles, points and finally quadrant names, so that the names lie over the points.
 * Small charts leave out titles and names but keep lines and points.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { CARD_COLOR, color, TERTIARY_TEXT, TEXT_HALO } from '../../core/colors';
import { mark, svgText } from '../../core/nodes';
import { chartWidth, insideX, isNarrow, isSmall, layout, type Plot } from '../../core/plot';
import { domain, scale } from '../../core/scale';
import { circle, line } from '../../core/shapes';
import { fitMeasuredText, fitMeasuredTextSized } from '../../core/text';
import { clamp, knownCount, number, ownValue, seriesValues } from '../../core/values';

/** A point per datum, with quadrant dividers. */
export function renderScatter(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  const [series] = spec.series;
  const { x: xAxis, y: yAxis, quadrants } = spec.axes ?? {};
  const plot = layout(height);
  // A datum without an x value falls back to its index, so it still gets a place on the axis.
  const xs = spec.data.map((datum, index) => ownValue(datum, spec.fields?.x) ?? index);
  const ys = seriesValues(spec, series?.field);
  const thresholdX = number(xAxis?.threshold);
  const thresholdY = number(yAxis?.threshold);
  // The thresholds take part in the domain, so their lines fall inside the plot even when the data
  // stay to one side.
  const [minX, maxX] = domain([...xs, thresholdX], false);
  const [minY, maxY] = domain([...ys, thresholdY], false);
  const x = (value: number) => scale(value, minX, maxX, plot.left, plot.right);
  // Bottom comes before top because y grows downwards in SVG.
  const y = (value: number) => scale(value, minY, maxY, plot.bottom, plot.top);
  const limitX = thresholdX === null ? null : x(thresholdX);
  const limitY = thresholdY === null ? null : y(thresholdY);

  const limit = (axis: string, x1: number, y1: number, x2: number, y2: number) =>
    svg.append(
      line(document, x1, y1, x2, y2, TERTIARY_TEXT, {
        'stroke-dasharray': '5 5',
        'data-pelmora-threshold': axis,
      }),
    );
  if (limitX !== null) limit('x', limitX, plot.top, limitX, plot.bottom);
  if (limitY !== null) limit('y', plot.left, limitY, plot.right, limitY);
  const hasTexts = !isSmall(height);
  if (hasTexts) appendTitles(document, svg, spec, plot, height);

  ys.forEach((value, index) => {
    if (value === null) return;
    // The colors repeat after three points: indexes 0, 3 and 6 share one.
    const point = circle(document, x(xs[index] ?? 0), y(value), 7, color(index % 3, series?.tone), {
      'fill-opacity': 0.84,
      stroke: CARD_COLOR,
      'stroke-width': 2,
    });
    svg.append(mark(point, index, series?.id));
  });
  // Without both lines there are no four parts to name.
  if (hasTexts && quadrants && limitX !== null && limitY !== null) {
    appendQuadrants(document, svg, quadrants, plot, limitX, limitY);
  }
  return knownCount(ys);
}

function appendTitles(
  document: Document,
  svg: SVGElement,
  { axes }: ChartSpec,
  plot: Plot,
  height: number,
): void {
  const title = (axis: string, text: string, x: number, y: number, attributes: object) =>
    svg.append(
      svgText(document, text, x, y, TERTIARY_TEXT, {
        'data-pelmora-axis-title': axis,
        ...attributes,
      }),
    );
  if (axes?.x?.label) {
    title('x', axes.x.label.slice(0, 24), plot.right, height - 5, { 'text-anchor': 'end' });
  }
  if (axes?.y?.label) {
    title('y', fitMeasuredText(axes.y.label, chartWidth - 24), 12, plot.top - 10, TEXT_HALO);
  }
}

/** Names the four parts: upper left, upper right, lower left, lower right. */
function appendQuadrants(
  document: Document,
  svg: SVGElement,
  names: readonly string[],
  plot: Plot,
  limitX: number,
  limitY: number,
): void {
  const narrow = isNarrow();
  names.slice(0, 4).forEach((name, index) => {
    const isRight = index % 2 === 1;
    const isLower = index > 1;
    const [start, end] = isRight ? [limitX, plot.right] : [plot.left, limitX];
    // Narrow charts put names at the top and bottom edges of the plot; others center them in their
    // part's height.
    const middle = narrow
      ? isLower
        ? plot.bottom - 8
        : plot.top + 18
      : (limitY + (isLower ? plot.bottom : plot.top)) / 2;
    const room = (narrow ? plot.width / 2 : end - start) - 8;
    const { text, width } = fitMeasuredTextSized(name, Math.max(24, room));
    const reach = width / 2 + 4;
    // On a narrow chart the wished center ignores the line. With a plot from 6 to 392 and the line
    // at 314.8, a right-hand name wishes for 295.5; if it is 40 wide, its reach is 24 and the
    // clamp moves it to 338.8. Elsewhere the wish is already the middle of the part, and the clamp
    // changes nothing.
    const wished = narrow ? plot.left + plot.width * (isRight ? 0.75 : 0.25) : (start + end) / 2;
    // A name that has room on its side of the line doesn't cross it.
    const center = end - start > 2 * reach ? clamp(wished, start + reach, end - reach) : wished;
    // A horizontal line near the top would push the upper names out of the plot, so they stay at
    // least 18 below its edge.
    svg.append(
      svgText(
        document,
        text,
        insideX(center, width, 2),
        Math.max(middle, plot.top + 18),
        TERTIARY_TEXT,
        { 'text-anchor': 'middle', 'data-pelmora-quadrant-label': '', ...TEXT_HALO },
      ),
    );
  });
}
