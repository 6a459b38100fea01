import type { ValueFormat } from './chartSpec';
import { clamp, number } from './values';

type PageContext = { currency?: unknown };

declare global {
  interface Window {
    /** What the widget's own HTML says about the page, its currency among it. */
    __WIDGET_CONTEXT__?: PageContext;
  }
}

const DURATION_UNITS = new Map<string | undefined, string>([
  ['second', 'с'],
  ['hour', 'ч'],
]);

/** A value as people read it, by the rules of the Russian locale; "—" when there is none. */
export function formatValue(value: number | null, format?: ValueFormat | null): string {
  if (value === null) return '—';
  const { kind, unit, compact, signed, currency, maximumFractionDigits } = format ?? {};
  if (kind === 'raw') return String(value);
  if (kind === 'duration') {
    return `${numberText(value, 1)} ${DURATION_UNITS.get(unit) ?? 'мин'}`;
  }
  const sign = signed === true && value > 0 ? '+' : '';
  if (kind === 'currency') {
    const code = currencyCode(currency);
    const fraction = compact ? 1 : 0;
    const money = moneyText(value, code, fraction, compact);
    return sign + (money ?? `${numberText(value, fraction)} ${code}`);
  }
  const digits = clamp(number(maximumFractionDigits) ?? 1, 0, 3);
  return sign + numberText(value, digits) + (kind === 'percent' ? '%' : '');
}

function currencyCode(named: string | undefined): string {
  if (named && named !== 'context') return named;
  return String(window.__WIDGET_CONTEXT__?.currency || 'KZT').toUpperCase();
}

function numberText(value: number, digits: number): string {
  return formatter({ maximumFractionDigits: digits }).format(value);
}

/** Null when the currency is none that the browser knows how to write. */
function moneyText(
  value: number,
  currency: string,
  digits: number,
  compact: boolean | undefined,
): string | null {
  try {
    return (
      formatter({
        style: 'currency',
        currency,
        currencyDisplay: 'narrowSymbol',
        minimumFractionDigits: 0,
        maximumFractionDigits: digits,
        notation: compact ? 'compact' : 'standard',
      })
        .format(value)
        // The som's sign is too new for the fonts of phones, which show an empty box.
        .replace('\u20c0', 'сом')
    );
  } catch {
    return null;
  }
}

const formatters = new Map<string, Intl.NumberFormat>();

/** Formatters are slow to make, and a chart with its table formats thousands of values. */
function formatter(options: Intl.NumberFormatOptions): Intl.NumberFormat {
  const key = JSON.stringify(options);
  let known = formatters.get(key);
  if (!known)
    formatters.set(
      key,
      (known = new Intl.NumberFormat('ru-RU', { ...options, signDisplay: 'negative' })),
    );
  return known;
}
