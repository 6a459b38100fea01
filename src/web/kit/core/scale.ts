import { number } from './values';

export type Domain = [min: number, max: number];

/** The smallest and the largest value, never the same number twice, so that a scale always has a length. */
export function domain(values: readonly unknown[], includeZero = true): Domain {
  const known = values.map(number).filter((value) => value !== null);
  if (known.length === 0) return [0, 1];
  if (includeZero) known.push(0);
  const min = Math.min(...known);
  const max = Math.max(...known);
  if (min < max) return [min, max];
  const room = Math.abs(min) / 10 || 1;
  return [min - room, max + room];
}

/** Maps `value` from min…max onto start…end. */
export function scale(value: number, min: number, max: number, start: number, end: number): number {
  return start + ((value - min) / (max - min || 1)) * (end - start);
}

export type LinePoint = { x: number; y: number; valid: boolean };

/** A line through the valid points, broken at every other one; empty when there is nothing to draw. */
export function linePath(points: readonly LinePoint[]): string {
  return points
    .map(({ x, y, valid }, index) =>
      valid ? `${points[index - 1]?.valid ? 'L' : 'M'}${x.toFixed(2)} ${y.toFixed(2)}` : '',
    )
    .filter(Boolean)
    .join(' ');
}

/** A closed shape with these corners. */
export function outline(points: readonly Omit<LinePoint, 'valid'>[]): string {
  const corners = points.map((point) => ({ ...point, valid: true }));
  return corners.length > 0 ? `${linePath(corners)} Z` : '';
}

/** The area between a line and the bottom, to which it returns at every gap; empty when there is no line. */
export function areaPath(points: readonly LinePoint[], bottom: number): string {
  const known = points.filter(({ valid }) => valid);
  if (known.length === 0) return '';
  const line = linePath(points)
    // Across a gap the area's edge runs along the bottom, not from value to value.
    .replace(/([\d.]+) ([\d.]+) M(?=([\d.]+))/g, `$1 $2 L$1 ${bottom} L$3 ${bottom} L`);
  return `${line} L${known.at(-1)?.x.toFixed(2)} ${bottom} L${known[0]?.x.toFixed(2)} ${bottom} Z`;
}
