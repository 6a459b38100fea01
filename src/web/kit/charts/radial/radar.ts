/*
 * Draws a grid of four nested polygons, then the outline and dots of each series over it, all in
 * one group. The function `at` turns an axis number and a distance into a point, and the grid, the
 * outlines and the axis names share it, so they stay aligned. Names are drawn only when the chart
 * isn't small, which also decides how much room is kept below the rim.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color, TERTIARY_TEXT } from '../../core/colors';
import { geometryGroup } from '../../core/geometry';
import { afterDot, beforeDot, distinct } from '../../core/labels';
import { mark } from '../../core/nodes';
import { chartTopInset, chartWidth, isNarrow, isSmall } from '../../core/plot';
import { outline } from '../../core/scale';
import { circle, path } from '../../core/shapes';
import { freePlaces } from '../../core/text';
import { positiveValues, sum } from '../../core/values';
import { polar, type Point } from '../shares/ring';
import { appendNameAround } from './nameAround';

/** The point of an axis at this distance from the middle. */
type AxisPoint = (axis: number, distance: number) => Point;

/** An axis for each datum around a middle, and on them the outlines of up to two series. */
export function renderRadar(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
): number {
  // Stays 0 when there is no top inset; otherwise the chart keeps 14 more than the inset.
  const above = chartTopInset && chartTopInset + 14;
  const y = above + (height - above) / 2 + 6;
  const named = !isSmall(height);
  // The second limit keeps the rim clear of the bottom edge, by 20 when names go there and by 6
  // when they don't.
  const radius = Math.min(
    0.34 * Math.min(chartWidth, height - above),
    height - y - (named ? 20 : 6),
  );
  // Two corners would enclose no area, so the grid has at least three even when there are fewer
  // data.
  const axes = Math.max(3, spec.data.length);
  // Axis 0 points straight up and the others follow clockwise: with four axes, axis 1 gets the
  // angle 0 and points right.
  const at: AxisPoint = (axis, distance) =>
    polar(chartWidth / 2, y, distance, ((2 * axis) / axes - 0.5) * Math.PI);

  const group = geometryGroup(document, 'radar');
  for (const level of [1, 2, 3, 4]) {
    const corners = Array.from({ length: axes }, (_, axis) => at(axis, (radius * level) / 4));
    group.append(
      path(document, outline(corners), 'none', { stroke: 'var(--line,rgba(143,153,183,.25))' }),
    );
  }
  if (named) appendAxisLabels(document, group, spec, radius, at);
  // Dots that touch hide their outline: on it they show only while their datum is active.
  const dots = { opacity: named && radius > 2 * axes ? 1 : 0 };
  const marks = spec.series.slice(0, 2).map(({ id, field, tone }, position) => {
    const fill = color(position, tone);
    const values = positiveValues(spec, field);
    // Series may be of different kinds: each reaches the rim with its own largest value.
    const largest = Math.max(1, ...values);
    // A value of 5 beside a largest one of 10 lies halfway to the rim, and 0 lies in the middle.
    const corners = values.map((value, axis) => at(axis, (radius * value) / largest));
    group.append(
      path(document, outline(corners), fill, {
        'fill-opacity': 0.18,
        stroke: fill,
        'stroke-width': 3,
      }),
      ...corners.map(({ x, y: cy }, axis) =>
        mark(circle(document, x, cy, 5, fill, dots), axis, id),
      ),
    );
    return values.length;
  });
  svg.append(group);
  return sum(marks);
}

function appendAxisLabels(
  document: Document,
  group: SVGElement,
  { data }: ChartSpec,
  radius: number,
  at: AxisPoint,
): void {
  const narrow = isNarrow();
  // On a narrow chart seven data give a step of 2, so axes 0, 2, 4 and 6 are named.
  const every = narrow ? Math.max(1, Math.ceil(data.length / 4)) : 1;
  const labels = data.filter((_, axis) => axis % every === 0).map(({ label }) => label);
  const ends = labels.map(afterDot);
  // The part after the dot is used only if it tells all the names apart; a single repeat switches
  // every name to the part before it.
  const names = distinct(ends) === labels.length ? ends : labels.map(beforeDot);
  // One checker serves the whole loop, since it is the only link between a name and those placed
  // before it.
  const isFree = freePlaces();
  names.forEach((name, place) => {
    const distance = radius + (narrow ? 13 : 18);
    // The place in the shortened list is turned back into an axis number, or the names would stand
    // at the wrong axes.
    const point = at(place * every, distance);
    // Dividing the horizontal offset by the distance gives the cosine that appendNameAround
    // expects.
    const slant = (point.x - chartWidth / 2) / distance;
    appendNameAround(
      document,
      group,
      name,
      point,
      slant,
      narrow ? 68 : 105,
      isFree,
      TERTIARY_TEXT,
      { 'data-pelmora-radar-axis-label': '' },
    );
  });
}
