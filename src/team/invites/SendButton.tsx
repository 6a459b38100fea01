import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { shareText } from '@/platform/system/share';
import { TapTarget } from '@/ui/controls/TapTarget';
import { notifySaved, notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/** Offers an invitation to other apps; a browser without a share sheet copies it. */
export function SendButton({ org, url }: { org: string; url: string }) {
  const t = useT();

  function share() {
    shareText(t('org.shareMessage', { name: org, link: url })).then(
      (outcome) => outcome === 'copied' && notifySaved(t('web.sheet.linkCopied')),
      notifySaveFailed,
    );
  }

  return (
    <TapTarget
      aria-label={`${t('org.inviteShare')}: ${url}`}
      hitSlop={6}
      onPress={share}
      style={styles.pill}
      pressedStyle={styles.pressed}
    >
      <AppText style={styles.label}>{t('org.inviteShare')}</AppText>
    </TapTarget>
  );
}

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
