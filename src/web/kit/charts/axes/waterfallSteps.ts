import type { ChartDatum } from '../../core/chartSpec';

export type Step = { datum: ChartDatum; index: number; value: number; from: number; to: number };

/** Whether the datum is a total rather than a change. */
export function isSum({ role }: ChartDatum): boolean {
  return role === 'start' || role === 'total';
}

/** The data that have a value, each from where the one before it ended; a sum starts from 0. */
export function stepsOf(data: readonly ChartDatum[], values: readonly (number | null)[]): Step[] {
  let reached = 0;
  return data.flatMap((datum, index) => {
    const value = values[index] ?? null;
    if (value === null) return [];
    const from = isSum(datum) ? 0 : reached;
    reached = from + value;
    return [{ datum, index, value, from, to: reached }];
  });
}
