/*
 * Checks how figures and texts are written in the four languages. The language is module state, so
 * each case passes a function, which is called after the language is set.
 */
import { hour, money, moneyThousands, num, pct } from './figures';
import { setShowcaseLang, SHOWCASE_LANGS } from './language';
import { sc } from './sc';

// "_" is a no-break space. Columns: Russian, Kazakh, Uzbek, English.
test.each<[string, () => string, string[]]>([
  ['cents', () => money(11, 2), ['11,00_$', '5_500_₸', '137_500_so‘m', '$11.00']],
  [
    'four digits, the half up',
    () => money(12_787),
    ['12_787_$', '6_394_000_₸', '159_800_000_so‘m', '$12,787'],
  ],
  ['no money', () => money(0), ['0_$', '0_₸', '0_so‘m', '$0']],
  [
    'half a count-up',
    () => moneyThousands(12.8, 0.5),
    ['6,4 тыс. $', '3,2_млн ₸', '80_mln so‘m', '$6.4K'],
  ],
  ['a count', () => num(1164), ['1_164', '1_164', '1_164', '1,164']],
  ['a percentage', () => pct('+11'), ['+11 %', '+11 %', '+11%', '+11%']],
  ['an afternoon hour', () => hour(15), ['15', '15', '15', '3']],
  [
    'an amount in a text',
    () => sc('обычно 920 $'),
    ['обычно 920 $', 'әдетте 460_000_₸', 'odatda 11_500_000_so‘m', 'usually $920'],
  ],
])('%s', (_, write, expected) => {
  // The order of SHOWCASE_LANGS decides which expected column a result is compared with. Replacing
  // no-break spaces makes them visible in the table, where an ordinary space stays a space.
  const written = SHOWCASE_LANGS.map((lang) => {
    setShowcaseLang(lang);
    return write().replaceAll('\u00A0', '_');
  });
  expect(written).toEqual(expected);
});
