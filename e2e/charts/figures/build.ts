/*
 * Shorthand for writing chart specs as columns of figures: data() makes the rows, series() the
 * columns to draw, and chart() adds the version.
 */
import type {
  ChartDatum,
  ChartSeries,
  ChartSpec,
  ValueFormat,
} from '../../../src/web/kit/core/chartSpec.ts';

export const MONEY: ValueFormat = { kind: 'currency', currency: 'KZT', compact: true };
export const PERCENT: ValueFormat = { kind: 'percent' };

export const DAYS = [
  'Понедельник',
  'Вторник',
  'Среда',
  'Четверг',
  'Пятница',
  'Суббота',
  'Воскресенье',
];
export const POINTS = [
  'Кофейня на Абая',
  'Кофейня на Достыке',
  'Кофейня в Мега',
  'Кофейня на Толе би',
  'Кофейня в Есентае',
  'Кофейня у вокзала',
];

/** One datum for each label: `values` lists each field's figures in the same order. */
export function data(labels: string[], values: Record<string, (number | null)[]>): ChartDatum[] {
  // Figures pair with labels by position: three labels with [5, 6] give 5, 6 and null, and surplus
  // figures are dropped.
  return labels.map((label, index) => ({
    key: `d${index}`,
    label,
    values: Object.fromEntries(
      Object.entries(values).map(([field, figures]) => [field, figures[index] ?? null]),
    ),
  }));
}

export function series(field: string, label: string, format?: ValueFormat): ChartSeries {
  // Spreading undefined adds nothing, so without a format the key is absent.
  return { id: field, field, label, ...(format && { format }) };
}

export function chart(spec: Omit<ChartSpec, 'version'>): ChartSpec {
  return { version: 1, ...spec };
}
