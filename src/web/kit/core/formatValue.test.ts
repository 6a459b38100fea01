/*
 * Pins down the text that `formatValue` makes of numbers, units and currencies in the Russian
 * locale. Special spaces are replaced by plain ones before comparing, so the expected texts can be
 * typed normally.
 */
import type { ValueFormat } from './chartSpec';
import { formatValue } from './formatValue';

/** The locale's spaces, which can't be told apart in a source. */
const plain = (text: string) => text.replace(/[\u00a0\u202f]/g, ' ');

// The page context is a global, so a currency left in it would leak into the next test.
afterEach(() => delete window.__WIDGET_CONTEXT__);

// Each row holds the test's name, the value, its format and the expected text. Nine requested
// digits are held to three, and -0.04 rounds to a zero that must lose its minus.
test.each<[string, number | null, ValueFormat | undefined, string]>([
  ['nothing', null, { kind: 'currency' }, '—'],
  ['no format', 1234.56, undefined, '1 234,6'],
  ['signed percent', 12.34, { kind: 'percent', signed: true }, '+12,3%'],
  ['signed loss', -3.8, { kind: 'percent', signed: true }, '-3,8%'],
  ['signed zero', 0, { signed: true }, '0'],
  ['a loss too small to show', -0.04, undefined, '0'],
  ['more digits than there may be', 1.23456, { maximumFractionDigits: 9 }, '1,235'],
  ['hours', 1.25, { kind: 'duration', unit: 'hour' }, '1,3 ч'],
  ['minutes', 90, { kind: 'duration' }, '90 мин'],
  ['as it came', 1234.5, { kind: 'raw' }, '1234.5'],
  ['money without its fraction', 1234.56, { kind: 'currency', currency: 'KZT' }, '1 235 ₸'],
  ['compact money', 1_250_000, { kind: 'currency', currency: 'RUB', compact: true }, '1,3 млн ₽'],
  ['money unheard of', 1234, { kind: 'currency', currency: 'баллы' }, '1 234 баллы'],
])('%s', (_, value, format, text) => {
  expect(plain(formatValue(value, format))).toBe(text);
});

test('money without a currency is in that of the page', () => {
  expect(plain(formatValue(5, { kind: 'currency' }))).toBe('5 ₸');
  // The code is given in lower case on purpose: it is raised before formatting.
  window.__WIDGET_CONTEXT__ = { currency: 'kgs' };
  expect(plain(formatValue(5, { kind: 'currency', currency: 'context' }))).toBe('5 сом');
});
