import type { ValueFormat } from './chartSpec';
import { clamp, number } from './values';

type PageContext = { currency?: unknown };

declare global {
  interface Window {
    /** The page context that the widget's HTML sets, including its currency. */
    __WIDGET_CONTEXT__?: PageContext;
  }
}

const DURATION_UNITS = new Map<string | undefined, string>([
  ['second', 'с'],
  ['hour', 'ч'],
]);

/** Formats a value in the Russian locale; "—" when there is none. */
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
  return localText(value, { maximumFractionDigits: digits });
}

/** Null for a currency that the browser can't format. */
function moneyText(
  value: number,
  currency: string,
  digits: number,
  compact: boolean | undefined,
): string | null {
  try {
    return (
      localText(value, {
        style: 'currency',
        currency,
        currencyDisplay: 'narrowSymbol',
        minimumFractionDigits: 0,
        maximumFractionDigits: digits,
        notation: compact ? 'compact' : 'standard',
      })
        // The som's sign is too new for the fonts of phones, which show an empty box.
        .replace('\u20c0', 'сом')
    );
  } catch {
    return null;
  }
}

const formatters = new Map<string, Intl.NumberFormat>();

function localText(value: number, options: Intl.NumberFormatOptions): string {
  const key = JSON.stringify(options);
  // Formatters are slow to create, and a chart with its table formats thousands of values.
  let formatter = formatters.get(key);
  if (!formatter) formatters.set(key, (formatter = new Intl.NumberFormat('ru-RU', options)));
  // A loss too small to show is no "-0". Old web views throw on the option that would say so.
  return formatter.format(value).replace(/^-(?=[^1-9]*$)/, '');
}
