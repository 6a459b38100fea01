/*
 * Sets the title in two lines of equal font size, the first as ordinary text and the second as SVG
 * text, which can take a gradient fill. The size is worked out from the window's width and the
 * measured width of the locale's longer line. The wrapper carries one label for both, so a screen
 * reader announces a single heading.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Stop, Text as SvgText } from 'react-native-svg';
import { useLocale } from '@/i18n/locale';
import type { LocaleCode } from '@/i18n/locales';
import { useT } from '@/i18n/translate';
import { lacksLetters } from '@/ui/text/displayFont';
import { fonts } from '@/ui/tokens/fonts';
import { SceneText } from '../scene/SceneText';

/** The width of the longer line, in font sizes. Measure again when the texts change: SVG text can't shrink to fit. */
const TITLE_EMS: Record<LocaleCode, number> = {
  ru: 10.9,
  kk: 7.1,
  ky: 10,
  uz: 7.9,
  en: 12.2,
  tr: 12.2,
};

/**
 * Shared by both lines, which would otherwise differ in tightness.
 */
const LETTER_SPACING = -0.9;

/** The two-line title, its second line filled with a gradient. */
export function OrbitTitle({ windowWidth }: { windowWidth: number }) {
  const t = useT();
  const locale = useLocale();
  // An id of its own keeps the fill from pointing at another title's gradient.
  const gradient = useId();
  const [top, accent] = [t('trn.orbit.titleTop'), t('trn.orbit.titleAccent')];
  const width = Math.min(windowWidth - 44, 386);
  // English at 360 wide has 316 to fill, and 316 / 12.2 rounds down to 25, below the cap of 27.
  // Kazakh would fit 44, so the cap applies.
  const fontSize = Math.min(windowWidth < 390 ? 27 : 31, Math.floor(width / TITLE_EMS[locale]));

  return (
    <View accessible role="heading" aria-label={`${top} ${accent}`} style={styles.title}>
      <SceneText style={[styles.top, { fontSize, lineHeight: 1.14 * fontSize }]}>{top}</SceneText>
      <Svg width={width} height={1.28 * fontSize}>
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="0">
            <Stop offset={0} stopColor="#2959F6" />
            <Stop offset={0.48} stopColor="#7351EE" />
            <Stop offset={1} stopColor="#E34A9C" />
          </LinearGradient>
        </Defs>
        <SvgText
          x={width / 2}
          y={fontSize}
          textAnchor="middle"
          fill={`url(#${gradient})`}
          fontFamily={lacksLetters(accent, locale) ? fonts.bodyBold : fonts.brandMedium}
          fontSize={fontSize}
          letterSpacing={LETTER_SPACING}
        >
          {accent}
        </SvgText>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  top: {
    fontFamily: fonts.brandMedium,
    color: '#11152B',
    letterSpacing: LETTER_SPACING,
    textAlign: 'center',
  },
});
