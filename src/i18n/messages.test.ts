/*
 * Compares, for every key and language, the generated wording with the dictionary's.
 */
import { DICT, type TextKey } from './dictionary';
import { LOCALES } from './locales';
import { wordingOf } from './messages';

test('a release finds every text in the generated parts', () => {
  const keys = Object.keys(DICT) as TextKey[];
  const dev = jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', false);
  // `String` lets plural forms, which are arrays, compare by content.
  const wrong = LOCALES.flatMap(({ code }) =>
    keys.filter((key) => String(wordingOf(key, code)) !== String(DICT[key][code])),
  );
  dev.restore();
  expect(wrong).toEqual([]);
});
