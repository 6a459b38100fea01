import type { ChartDatum, ChartSpec } from './chartSpec';

/** The value when it is a finite number, else null. */
export function number(value: unknown): number | null {
  return typeof value === 'number' && Number.isFinite(value) ? value : null;
}

export function clamp(value: number, min: number, max: number): number {
  return Math.max(min, Math.min(max, value));
}

/** A datum's value of a field; null is a gap: a missing field, a text, a number that is not finite. */
export function ownValue(datum: ChartDatum, field: string | undefined): number | null {
  return field && Object.hasOwn(datum.values, field) ? number(datum.values[field]) : null;
}

/** The field's value in every datum, in data order. */
export function seriesValues(spec: ChartSpec, field: string | undefined): (number | null)[] {
  return spec.data.map((datum) => ownValue(datum, field));
}

/** The same for charts of shares and sizes, in which a gap and a negative value take no room. */
export function positiveValues(spec: ChartSpec, field: string | undefined): number[] {
  return seriesValues(spec, field).map((value) => Math.max(0, value ?? 0));
}

/** The sum of all series for each datum. */
export function datumTotals(spec: ChartSpec): number[] {
  const values = spec.series.map(({ field }) => positiveValues(spec, field));
  return spec.data.map((_, index) => sum(values.map((column) => column[index] ?? 0)));
}

/** The largest absolute value. */
export function largestSize(values: readonly (number | null)[]): number {
  return Math.max(1, ...values.map((value) => Math.abs(value ?? 0)));
}

/** The number of non-null values. */
export function knownCount(values: readonly (number | null)[]): number {
  return values.filter((value) => value !== null).length;
}

export function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0);
}
