/*
 * Checks the font a heading ends up with, and how `role` and `aria-live` become a native live
 * region.
 */
import { render, screen } from '@testing-library/react-native';
import { setLocale } from '@/i18n/locale';
import type { LocaleCode } from '@/i18n/locales';
import { fonts } from '../tokens/fonts';
import { AppText } from './AppText';

// Either the letters or the locale can rule the display font out: "Бүгүн" loses it in `ru`, and
// "Выручка" keeps it there but loses it in `kk`.
test.each<[string, LocaleCode, string]>([
  ['Выручка', 'ru', fonts.display],
  ['Revenue', 'en', fonts.display],
  ['Бүгүн', 'ru', fonts.bodyBold],
  ['Выручка', 'kk', fonts.bodyBold],
])('the heading "%s" in %s has all its letters in one face', async (text, locale, fontFamily) => {
  setLocale(locale);
  await render(<AppText variant="display">{text}</AppText>);
  expect(screen.getByText(text)).toHaveStyle({ fontFamily });
});

// An explicit `aria-live` is passed on, and without either prop no region is set.
test.each([
  [{ role: 'alert' }, 'polite'],
  [{ 'aria-live': 'assertive' }, 'assertive'],
  [{}, undefined],
] as const)('a text with %j has the live region %s', async (props, region) => {
  await render(<AppText {...props}>Wrong code</AppText>);
  expect(screen.getByText('Wrong code').props.accessibilityLiveRegion).toBe(region);
});
