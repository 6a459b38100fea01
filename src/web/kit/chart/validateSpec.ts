/*
 * Checks an unknown value rule by rule and throws at the first that fails, so the order decides
 * which message a caller sees. It goes from the chart's own fields and list lengths to each datum
 * and series, then to the tooltip rows, axes and matrix, and ends with the field names of series
 * and rows. Two sets carry the keys and ids seen so far from one item to the next, to find
 * duplicates.
 */
import { CHARTS } from '../charts/registry';
import type { ChartSpec } from '../core/chartSpec';
import { check, isRecord, isText } from '../core/check';
import { isIconName } from '../core/htmlIcon';

/** Throws at the first broken rule; a spec that passes can be drawn without further checks. */
export function validateSpec(spec: unknown): asserts spec is ChartSpec {
  check(isRecord(spec) && spec.version === 1, 'поддерживается только ChartSpec version=1');
  const { kind, title, data, series, tooltip, size, orientation, axes, matrix } = spec;
  // An own-key test, since constructor and other inherited names would pass a plain lookup.
  check(isText(kind) && Object.hasOwn(CHARTS, kind), `неизвестный chart kind «${String(kind)}»`);
  check(
    isText(title, 120) && title.trim() !== '',
    'title обязателен и не должен превышать 120 символов',
  );
  check(isList(data, 0, 240), 'data должен содержать не больше 240 точек');
  check(isList(series, 1, 8), 'требуется от 1 до 8 серий');

  // A missing tooltip counts as no rows; one that is no object, or has no list of rows, gives a
  // value that isList refuses.
  const rows = tooltip == null ? [] : isRecord(tooltip) && tooltip.rows;
  check(isList(rows, 0, 6), 'tooltip поддерживает не больше 6 строк');
  check(size !== 'compact' || rows.length <= 4, 'compact tooltip поддерживает не больше 4 строк');
  check(size !== 'spark' || rows.length <= 2, 'spark tooltip поддерживает не больше 2 строк');
  check(
    orientation == null || orientation === 'vertical' || orientation === 'horizontal',
    'некорректная ориентация графика',
  );

  const keys = new Set<string>();
  for (const datum of data) checkDatum(datum, keys);
  const ids = new Set<string>();
  for (const one of series) checkSeries(one, ids);
  check(
    rows.every((row) => isRecord(row) && isText(row.label, 80)),
    'label строки tooltip не должен превышать 80 символов',
  );
  check(
    rows.every((row) => isRecord(row) && isIcon(row.icon)),
    'tooltip использует неизвестную иконку',
  );
  check(axes == null || isAxes(axes), 'подпись оси не должна превышать 40 символов');
  check(matrix == null || isMatrix(matrix), 'некорректный контракт матрицы');
  // The records were already proved above, but the type checker can't carry that over from the
  // earlier checks.
  check(
    [...series, ...rows].every((one) => isRecord(one) && isFieldName(one.field)),
    'некорректное имя поля',
  );
}

function checkDatum(datum: unknown, keys: Set<string>): void {
  check(
    isRecord(datum) &&
      isText(datum.key, 80) &&
      isText(datum.label, 120) &&
      isOptionalText(datum.shortLabel, 40) &&
      isRecord(datum.values),
    'каждая точка требует короткие key, label и объект values',
  );
  const { key, values, role, icon } = datum;
  check(!keys.has(key), `повторяющийся datum key «${key}»`);
  keys.add(key);
  // Only the names and the number of the fields are checked, not the types of their values, so
  // code that draws may meet a value that is no number.
  const fields = Object.keys(values);
  check(fields.length <= 16, 'одна точка содержит не больше 16 полей');
  check(fields.every(isFieldName), 'некорректное имя поля в datum.values');
  check(
    role == null || role === 'start' || role === 'delta' || role === 'total',
    'некорректная роль точки',
  );
  check(isIcon(icon), `неизвестная иконка «${String(icon)}»`);
}

function checkSeries(series: unknown, ids: Set<string>): void {
  check(
    isRecord(series) && isFieldName(series.id) && isText(series.label, 80),
    'серия требует безопасный id и короткий label',
  );
  const { id, icon } = series;
  check(!ids.has(id), `повторяющийся series id «${id}»`);
  ids.add(id);
  check(isIcon(icon), `неизвестная иконка «${String(icon)}»`);
}

/**
 * Both bounds are inclusive: 240 data pass and 241 don't.
 */
function isList(value: unknown, min: number, max: number): value is unknown[] {
  return Array.isArray(value) && value.length >= min && value.length <= max;
}

/**
 * Takes 1 to 64 ASCII letters, digits, underscores, dots and hyphens: gross.sum-2 passes, while a
 * space or a Cyrillic letter doesn't.
 */
function isFieldName(value: unknown): value is string {
  return isText(value) && /^[\w.-]{1,64}$/.test(value);
}

function isOptionalText(value: unknown, max: number): boolean {
  return value == null || isText(value, max);
}

function isIcon(value: unknown): boolean {
  return value == null || isIconName(value);
}

/**
 * max limits the length of each label, not the number of labels.
 */
function isLabelList(value: unknown, max: number): boolean {
  return value == null || (Array.isArray(value) && value.every((label) => isText(label, max)));
}

function isAxes(axes: unknown): boolean {
  if (!isRecord(axes)) return false;
  const { x, y, quadrants } = axes;
  const isAxis = (axis: unknown) =>
    axis == null || (isRecord(axis) && isOptionalText(axis.label, 40));
  return isAxis(x) && isAxis(y) && isLabelList(quadrants, 40);
}

/**
 * Unlike the labels, columns is required: a whole number from 1 to 24. isInteger refuses strings,
 * so Number() changes no value and only satisfies the types.
 */
function isMatrix(matrix: unknown): boolean {
  if (!isRecord(matrix)) return false;
  const { columns, columnLabels, rowLabels } = matrix;
  return (
    Number.isInteger(columns) &&
    Number(columns) >= 1 &&
    Number(columns) <= 24 &&
    isLabelList(columnLabels, 24) &&
    isLabelList(rowLabels, 24)
  );
}
