/*
 * Draws a customer review: a head line with the overall rating and its source, the quoted text
 * passed as children, and below it the ratings of single aspects. Each rating goes through
 * `RatingMark`, which picks stars or text by its scale. The capitals of the aspect labels follow
 * the current locale.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/i18n/locale';
import type { LocaleCode } from '@/i18n/locales';
import { useT } from '@/i18n/translate';
import { colors } from '../../tokens/colors';
import { fonts } from '../../tokens/fonts';
import { PassageText } from '../PassageText';
import type { Rating, ReviewMeta } from '../reading/attribution';
import { tabular } from './blockLook';

const UNLIT_STAR = '#D9DCE6';
const STARS = 5;

type Props = { review: ReviewMeta; style: ViewStyle; children: ReactNode };

/** What a customer wrote, with who it was and how they rated. */
export function ReviewQuote({ review: { meta, main, aspects }, style, children }: Props) {
  const t = useT();
  const locale = useLocale();
  // An aspect alone counts as a rating. The words for a missing rating join the source line only
  // when there is neither kind, so an unrated review without `meta` still gets that line, while a
  // rated one leaves it out.
  const isRated = main !== null || aspects.length > 0;
  const source = [...meta, ...(isRated ? [] : [t('chat.mdNoRating')])].join(' · ');
  return (
    <View style={[look.quote, style]}>
      <View style={look.head}>
        {main && <RatingMark rating={main} />}
        {source !== '' && <PassageText style={look.source}>{source}</PassageText>}
      </View>
      {children}
      {aspects.length > 0 && (
        <View style={look.aspects}>
          {aspects.map((aspect, index) => (
            <View key={index} style={look.aspect}>
              <PassageText style={look.aspectLabel}>
                {capitalised(aspect.label ?? '', locale)}
              </PassageText>
              <RatingMark rating={aspect} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/** Stars on the usual scale, figures on any other. */
function RatingMark({ rating: { value, valueText, scale } }: { rating: Rating }) {
  const t = useT();
  const spoken = scale === null ? valueText : t('chat.mdRating', { n: valueText, m: scale });
  // A missing scale also ends here, as `null` isn't 5, and shows the bare value.
  if (scale !== STARS) return <PassageText style={look.figure}>{spoken}</PassageText>;
  // 4.5 lights five stars and 4.4 four, while the spoken label keeps the value as text. The bounds
  // matter: a 7 would otherwise make `STARS - lit` negative, and `repeat` throws a RangeError on
  // that.
  const lit = Math.min(STARS, Math.max(0, Math.round(value)));
  return (
    <Text accessibilityLabel={spoken} style={look.stars}>
      {'★'.repeat(lit)}
      <Text style={look.unlit}>{'★'.repeat(STARS - lit)}</Text>
    </Text>
  );
}

/** The Turkish "i" has a capital of its own. */
function capitalised(label: string, locale: LocaleCode): string {
  // `charAt` gives an empty string for an empty label, so nothing needs checking first.
  return label.charAt(0).toLocaleUpperCase(locale) + label.slice(1);
}

const look = StyleSheet.create({
  quote: { borderLeftWidth: 3, borderLeftColor: colors.line, paddingLeft: 12 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginBottom: 3 },
  source: { fontFamily: fonts.body, fontSize: 13, lineHeight: 18, color: colors.textTertiary },
  aspects: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 4, marginTop: 6 },
  aspect: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  aspectLabel: {
    fontFamily: fonts.body,
    fontSize: 13,
    lineHeight: 18,
    color: colors.textSecondary,
  },
  figure: {
    ...tabular,
    fontFamily: fonts.bodySemi,
    fontSize: 13,
    lineHeight: 18,
    color: colors.textSecondary,
  },
  stars: { fontSize: 14, lineHeight: 18, letterSpacing: 1, color: colors.warn },
  unlit: { color: UNLIT_STAR },
});
