import type { ChartDatum } from '../core/chartSpec';
import { number } from '../core/values';
import { member, valueAt } from './dataPath';
import type { ChartBlock, ChartDataBinding, RankedListBlock, RankedListItem } from './widgetSpec';

/** The chart spec with its data filled in; the chart validates it. */
export function materializeChart(
  { dataBinding, ...chart }: ChartBlock['chart'],
  data: unknown,
): unknown {
  return dataBinding ? { ...chart, data: chartData(dataBinding, data) } : chart;
}

function chartData(binding: ChartDataBinding, data: unknown): ChartDatum[] {
  const { keyField, labelField, shortLabelField, valueFields, roleField } = binding;
  return rowsAt(data, binding.path, binding.limit ?? 48).map((row, index) => {
    const key = text(row, keyField);
    const shortLabel = text(row, shortLabelField);
    const role = text(row, roleField);
    return {
      key: key ?? String(index),
      label: text(row, labelField) ?? key ?? String(index + 1),
      values: Object.fromEntries(
        Object.entries(valueFields).map(([field, name]) => [field, number(member(row, name))]),
      ),
      ...(shortLabel && { shortLabel }),
      ...((role === 'start' || role === 'delta' || role === 'total') && { role }),
    };
  });
}

export function materializeList(
  { items, itemsBinding: binding }: RankedListBlock,
  data: unknown,
): RankedListItem[] {
  if (!binding) return items ?? [];
  const { labelField, secondaryField, valueField, valueFormat, progressField } = binding;
  return rowsAt(data, binding.path, binding.limit ?? 12).map((row) => ({
    label: text(row, labelField) ?? '—',
    secondary: text(row, secondaryField),
    ...(valueField && { value: { value: member(row, valueField), format: valueFormat } }),
    ...(progressField && { progress: { value: number(member(row, progressField)) } }),
  }));
}

function rowsAt(data: unknown, path: string, limit: number): unknown[] {
  const rows = valueAt(data, path);
  return Array.isArray(rows) ? rows.slice(0, limit) : [];
}

function text(row: unknown, field: string | undefined): string | undefined {
  const value = field ? member(row, field) : null;
  return value == null ? undefined : String(value);
}
