/*
 * Renders a pill that builds a translated message from the organisation's name and the link, and
 * hands it to the share helper. The spoken label holds the URL as well as the visible word, so a
 * screen reader can tell two such buttons apart.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { shareLink } from '@/ui/feedback/shareLink';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** Offers an invitation to other apps; a browser without a share sheet copies it. */
export function SendButton({ org, url }: { org: string; url: string }) {
  const t = useT();
  return (
    <TapTarget
      aria-label={`${t('org.inviteShare')}: ${url}`}
      hitSlop={6}
      onPress={() => shareLink(t('org.shareMessage', { name: org, link: url }))}
      style={styles.pill}
      pressedStyle={styles.pressed}
    >
      <AppText style={styles.label}>{t('org.inviteShare')}</AppText>
    </TapTarget>
  );
}

/**
 * The radius is half the height, 34 / 2 = 17, which makes the ends fully round.
 */
const styles = StyleSheet.create({
  pill: {
    height: 34,
    paddingHorizontal: 16,
    borderRadius: 17,
    justifyContent: 'center',
    backgroundColor: colors.brand,
  },
  pressed: { backgroundColor: colors.brandPressed },
  label: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.card },
});
