/*
 * Lays out a row with an optional link to the privacy policy and a button that names the current
 * language. The link opens its page from here, whereas the language button only reports the press
 * through onLanguage, and the parent opens the sheet.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useLocale } from '@/i18n/locale';
import { LOCALES } from '@/i18n/locales';
import { useT } from '@/i18n/translate';
import { hasLegalPages, openLegalPage } from '@/profile/legalPages';
import { GlobeIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { AURORA_INK_DIM } from './aurora/AuroraScene';

/** What can be done without signing in: reading the privacy policy and choosing a language. */
export function SignInFooter({ onLanguage }: { onLanguage: () => void }) {
  const t = useT();
  const locale = useLocale();
  // The visible text is just a language's own name, so the aria-label tells a screen reader what
  // the button is for. If no entry matches the current locale, the globe stands alone.
  return (
    <View style={styles.footer}>
      {hasLegalPages() && (
        <Pressable role="link" onPress={() => void openLegalPage('privacy')} style={styles.item}>
          <AppText style={[styles.text, styles.link]}>{t('profile.privacyPolicy')}</AppText>
        </Pressable>
      )}
      <Pressable
        role="button"
        aria-label={t('profile.language')}
        onPress={() => {
          tap();
          onLanguage();
        }}
        style={[styles.item, styles.language]}
      >
        <GlobeIcon size={17} color={AURORA_INK_DIM} />
        <AppText style={styles.text}>{LOCALES.find(({ code }) => code === locale)?.native}</AppText>
      </Pressable>
    </View>
  );
}

/**
 * The automatic margin pushes the language to the right edge even when the legal link is absent.
 * Wrapping lets long labels take a second row.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 12,
  },
  item: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 7 },
  language: { marginLeft: 'auto' },
  text: { fontFamily: fonts.bodyMedium, fontSize: 13.5, color: AURORA_INK_DIM },
  link: { textDecorationLine: 'underline' },
});
