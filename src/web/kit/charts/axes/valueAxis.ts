import type { Attributes } from '../../core/nodes';
import type { Plot } from '../../core/plot';
import { domain, scale } from '../../core/scale';
import { bar } from '../../core/shapes';

/** Maps a value to its y, from the smallest of `values` at the bottom to the largest at the top. */
export type ValueAxis = (value: number | null) => number;

export function valueAxis(
  { top, bottom }: Pick<Plot, 'top' | 'bottom'>,
  values: readonly (number | null)[],
  includeZero = true,
): ValueAxis {
  const [min, max] = domain(values, includeZero);
  return (value) => scale(value ?? 0, min, max, bottom, top);
}

/** A bar between two y positions in either order, visible even when they are equal. */
export function barBetween(
  document: Document,
  x: number,
  width: number,
  [from, to]: [from: number, to: number],
  rx: number,
  fill: string,
  attributes?: Attributes,
  least = 1,
): SVGRectElement {
  return bar(
    document,
    x,
    Math.min(from, to),
    width,
    Math.max(least, Math.abs(to - from)),
    rx,
    fill,
    attributes,
  );
}
