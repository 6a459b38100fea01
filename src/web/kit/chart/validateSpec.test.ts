/*
 * Checks the validator against one small valid spec: each case replaces some of its top-level
 * fields. The first table holds specs that must pass, the second pairs an exact message with a
 * change that breaks its rule.
 */
import { validateSpec } from './validateSpec';

const datum = { key: 'a', label: 'Абая', values: { sum: 1 } };
const series = { id: 'sum', field: 'sum', label: 'Выручка' };
const row = { label: 'Выручка', field: 'sum' };
const valid = { version: 1, kind: 'line', title: 'Неделя', data: [datum], series: [series] };
/**
 * Distinct keys keep the list of 240 from failing as duplicates.
 */
const many = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ ...datum, key: String(index) }));
/**
 * The space makes each name invalid, yet 17 of them fail on their number, as checkDatum counts
 * before it looks at names.
 */
const fields = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`f ${index}`, index]));

// Null stands for a field left out, and the type of a datum's value isn't checked: '12' passes
// though it is a string.
test.each<[string, object]>([
  ['no data', { data: [] }],
  ['240 points', { data: many(240) }],
  ['what a service leaves empty', { tooltip: null, axes: null, orientation: null, matrix: null }],
  ['values that are no numbers', { data: [{ ...datum, values: { sum: '12' } }] }],
])('%s can be drawn', (_, change) => {
  expect(() => validateSpec({ ...valid, ...change })).not.toThrow();
});

// Order matters where two rules are broken: seven rows in a compact tooltip get the general limit
// of 6, not the compact one of 4. The kind constructor is a name that plain objects inherit, so it
// must not count as a key of CHARTS.
test.each<[string, object]>([
  ['поддерживается только ChartSpec version=1', { version: '1' }],
  ['неизвестный chart kind «pie»', { kind: 'pie' }],
  ['неизвестный chart kind «constructor»', { kind: 'constructor' }],
  ['title обязателен и не должен превышать 120 символов', { title: '   ' }],
  ['data должен содержать не больше 240 точек', { data: many(241) }],
  ['требуется от 1 до 8 серий', { series: [] }],
  ['требуется от 1 до 8 серий', { series: Array(9).fill(series) }],
  [
    'tooltip поддерживает не больше 6 строк',
    { size: 'compact', tooltip: { rows: Array(7).fill(row) } },
  ],
  [
    'compact tooltip поддерживает не больше 4 строк',
    { size: 'compact', tooltip: { rows: Array(5).fill(row) } },
  ],
  [
    'spark tooltip поддерживает не больше 2 строк',
    { size: 'spark', tooltip: { rows: Array(3).fill(row) } },
  ],
  ['некорректная ориентация графика', { orientation: 'diagonal' }],
  [
    'каждая точка требует короткие key, label и объект values',
    { data: [{ ...datum, values: null }] },
  ],
  ['повторяющийся datum key «a»', { data: [datum, datum] }],
  ['одна точка содержит не больше 16 полей', { data: [{ ...datum, values: fields(17) }] }],
  ['некорректное имя поля в datum.values', { data: [{ ...datum, values: fields(1) }] }],
  ['некорректная роль точки', { data: [{ ...datum, role: 'sum' }] }],
  ['неизвестная иконка «rocket»', { data: [{ ...datum, icon: 'rocket' }] }],
  ['серия требует безопасный id и короткий label', { series: [{ ...series, id: 'a b' }] }],
  ['повторяющийся series id «sum»', { series: [series, series] }],
  [
    'label строки tooltip не должен превышать 80 символов',
    { tooltip: { rows: [{ ...row, label: 'я'.repeat(81) }] } },
  ],
  ['tooltip использует неизвестную иконку', { tooltip: { rows: [{ ...row, icon: 'rocket' }] } }],
  ['подпись оси не должна превышать 40 символов', { axes: { quadrants: ['я'.repeat(41)] } }],
  ['некорректный контракт матрицы', { matrix: { columns: 25 } }],
  ['некорректное имя поля', { series: [{ ...series, field: '' }] }],
])('%s', (message, change) => {
  // An Error object makes toThrow compare the whole message, where a string would match any part
  // of it.
  expect(() => validateSpec({ ...valid, ...change })).toThrow(new Error(`widget-kit: ${message}`));
});
