/*
 * Checks number formats and plural forms; non-breaking spaces become underscores, so that the
 * expected texts show them.
 */
import { kit } from './kit';

test.each([
  [kit.num(-0.004, 2), '0,00'],
  [kit.num(-1234567.891, 1), '−1_234_567,9'],
  [kit.num('many'), ''],
  [kit.short(1_500_000), '1,5_млн'],
  [kit.money(2000, '₸', { short: true }), '2_тыс_₸'],
  [kit.delta(0.4, '%'), '0_%'],
  [kit.delta(3), '+3'],
  [[12, 21, 22].map((n) => kit.word(n, 'one', 'few', 'many')).join(), 'many,one,few'],
])('%s', (written, expected) => {
  expect(written.replaceAll(kit.NB, '_')).toBe(expected);
});
