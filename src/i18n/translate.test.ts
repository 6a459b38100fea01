/*
 * Checks plural forms, the filling of gaps, the choice of a language and the number formats
 * against a small made-up dictionary, so edits to the real wordings cannot break these tests. The
 * chosen language is shared state that outlives a test, so those that depend on it set it first.
 */
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { setLocale, initLocale, getLocale, hasChosenLocale } from './locale';
import { pickLocale } from './locales';
import { fmtDecimal, fmtMillions, fmtNumber, fmtPercent } from './numbers';
import { t } from './translate';

// Jest hoists this call above the imports, so the factory cannot use variables of the file and
// defines its helper inside.
jest.mock('./dictionary', () => {
  const every = (value: unknown) => ({
    ru: value,
    kk: value,
    ky: value,
    uz: value,
    en: value,
    tr: value,
  });
  return {
    DICT: {
      rows: { ...every(['{n} жол']), ru: ['one', 'few', 'many'], en: ['row', 'rows'] },
      greeting: every('{name}, {name} and {other}'),
    },
  };
});
/**
 * The made-up keys are not in `TextKey`, hence the cast.
 */
const text = t as unknown as (key: string, params?: object) => string;

// Russian goes by the last digits: 21 takes "one", but 11 and 112 take "many". English ignores the
// sign, so -1 is "row".
test.each([
  ['ru', [1, 3, 5, 11, 21, 112], ['one', 'few', 'many', 'many', 'one', 'many']],
  ['en', [1, -1, 0, 2, 21], ['row', 'row', 'rows', 'rows', 'rows']],
  ['ky', [1, 1500], ['1 жол', '1500 жол']],
] as const)('plural forms in %s', (locale, counts, forms) => {
  setLocale(locale);
  expect(counts.map((n) => text('rows', { n }))).toEqual(forms);
});

test('values go in as they are, and a gap without a value stays', () => {
  expect(text('greeting', { name: '$&' })).toBe('$&, $& and {other}');
});

test.each([
  [['de-DE', 'kk-KZ'], 'kk'],
  [['uz_Latn_UZ'], 'uz'],
  [['fr-FR', null], 'en'],
])('a device that prefers %j speaks %s', (tags, locale) => expect(pickLocale(tags)).toBe(locale));

// The tests above leave "ky" selected, so "en" here comes from `initLocale`.
test('a stored choice that is no language is not a choice', async () => {
  await keyValueStore.set('pelmora.locale', 'de');
  await initLocale();
  expect([getLocale(), hasChosenLocale()]).toEqual(['en', false]);
  await keyValueStore.set('pelmora.locale', 'kk');
  await initLocale();
  expect([getLocale(), hasChosenLocale()]).toEqual(['kk', true]);
});

test('numbers', () => {
  setLocale('en');
  expect([fmtNumber(-1234567), fmtNumber(999)]).toEqual(['−1\u00A0234\u00A0567', '999']);
  expect([fmtMillions(12345678), fmtPercent(12.5), fmtPercent(-3)]).toEqual([
    '12,3',
    '+12,5%',
    '−3%',
  ]);
  expect(fmtDecimal(2.46)).toBe('2.5');
  setLocale('ru');
  expect(fmtDecimal(2.46)).toBe('2,5');
});
