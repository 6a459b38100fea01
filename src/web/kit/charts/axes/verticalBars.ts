/*
 * Divides the plot into one band per datum and each band into one slot per drawn series. The scale
 * includes zero, since bars start there. The result is the number of bars, without those skipped
 * for a null.
 */
import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { mark } from '../../core/nodes';
import { layout } from '../../core/plot';
import { seriesValues } from '../../core/values';
import { barBetween, valueAxis } from './valueAxis';

/** A bar for each datum, or up to three side by side, one for each series. */
export function renderVerticalBars(
  document: Document,
  svg: SVGElement,
  spec: ChartSpec,
  height: number,
  grouped: boolean,
): number {
  const plot = layout(height);
  // Cutting the series before reading their values keeps the undrawn ones out of the scale.
  const drawn = spec.series.slice(0, grouped ? 3 : 1);
  const values = drawn.map(({ field }) => seriesValues(spec, field));
  const y = valueAxis(plot, values.flat());
  const band = plot.width / Math.max(1, spec.data.length);
  const inset = Math.max(3, 0.12 * band);
  // One datum and three series in a width of 386 give an inset of 46.3 and slots of 97.8; bars are
  // 3 narrower than their slot, which leaves the gap between them.
  const slot = Math.max(3, (band - 2 * inset) / drawn.length);

  let marks = 0;
  spec.data.forEach((_, index) => {
    drawn.forEach(({ id, tone }, position) => {
      const value = values[position]?.[index] ?? null;
      // A missing value leaves its slot empty; its neighbours don't move up.
      if (value === null) return;
      const x = plot.left + index * band + inset + position * slot;
      const ends: [number, number] = [y(0), y(value)];
      const fill = color(position, tone);
      svg.append(mark(barBetween(document, x, Math.max(2, slot - 3), ends, 5, fill), index, id));
      marks += 1;
    });
  });
  return marks;
}
