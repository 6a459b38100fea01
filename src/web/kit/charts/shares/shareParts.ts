import type { ChartSpec } from '../../core/chartSpec';
import { color } from '../../core/colors';
import { positiveValues, sum } from '../../core/values';

/** What a series makes up of a datum: its share of the whole, and that of the series before it. */
export type SharePart = { index: number; id: string; fill: string; before: number; share: number };

/** The parts of all data. */
export function shareParts(spec: ChartSpec): SharePart[] {
  const values = spec.series.map(({ field }) => positiveValues(spec, field));
  return spec.data.flatMap((_, index) => {
    const own = values.map((column) => column[index] ?? 0);
    const total = sum(own);
    return spec.series.flatMap(({ id, tone }, position) => {
      const value = own[position];
      if (!value) return [];
      const before = sum(own.slice(0, position)) / total;
      return [{ index, id, fill: color(position, tone), before, share: value / total }];
    });
  });
}
