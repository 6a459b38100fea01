/*
 * Resolves a value source, either a path into the widget's data or a literal, and turns the result
 * into text for display.
 */
import { formatValue } from '../core/formatValue';
import { number } from '../core/values';
import { valueAt } from './dataPath';
import type { ValueSource } from './widgetSpec';

export function rawValue(data: unknown, { path, value }: ValueSource): unknown {
  return path === undefined ? value : valueAt(data, path);
}

/** The formatted value. */
export function displayText(data: unknown, source: ValueSource): string {
  const value = rawValue(data, source);
  // Only null and undefined take the fallback: 0 is formatted, false reads «Нет» and an empty
  // string stays empty.
  if (value == null) return source.fallback ?? '—';
  if (typeof value === 'number') return formatValue(number(value), source.format);
  if (typeof value === 'boolean') return value ? 'Да' : 'Нет';
  return String(value);
}

/** The raw value, for other scripts of the page. */
export function semanticText(value: unknown): string {
  // `JSON.stringify` returns undefined for undefined, hence the empty string. Null becomes the
  // text `null`.
  return typeof value === 'string' ? value : (JSON.stringify(value) ?? '');
}
