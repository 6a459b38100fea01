import { formatValue } from '../core/formatValue';
import { number } from '../core/values';
import { valueAt } from './dataPath';
import type { ValueSource } from './widgetSpec';

export function rawValue(data: unknown, { path, value }: ValueSource): unknown {
  return path === undefined ? value : valueAt(data, path);
}

/** The value as people read it. */
export function displayText(data: unknown, source: ValueSource): string {
  const value = rawValue(data, source);
  if (value == null) return source.fallback ?? '—';
  if (typeof value === 'number') return formatValue(number(value), source.format);
  if (typeof value === 'boolean') return value ? 'Да' : 'Нет';
  return String(value);
}

/** The value as other scripts of the page read it. */
export function semanticText(value: unknown): string {
  return typeof value === 'string' ? value : (JSON.stringify(value) ?? '');
}
