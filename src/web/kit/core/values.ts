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
