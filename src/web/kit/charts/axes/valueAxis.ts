import type { Attributes } from '../../core/nodes';
import type { Plot } from '../../core/plot';
import { domain, scale } from '../../core/scale';
import { bar } from '../../core/shapes';

/** Where a value stands between the bottom of the plot, the smallest of `values`, and its top. */
export type ValueAxis = (value: number | null) => number;

export function valueAxis(
  { top, bottom }: Pick<Plot, 'top' | 'bottom'>,
  values: readonly (number | null)[],
  includeZero = true,
): ValueAxis {
  const [min, max] = domain(values, includeZero);
  return (value) => scale(value ?? 0, min, max, bottom, top);
}

/** A bar between two heights, whichever is the upper one, that can be seen even when they are the same. */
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
