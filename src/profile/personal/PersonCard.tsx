/*
 * Draws the signed-in user's photo, name and e-mail address as one pressable card. The texts sit
 * inside Private, and the card adapts to a profile that lacks a name, an address or both.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { useMe } from '@/session/me';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { RowChevron } from '@/ui/lists/RowChevron';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';

/** Who is signed in; a press opens their personal data. */
export function PersonCard({ onPress }: { onPress: () => void }) {
  const t = useT();
  const { name, email, avatarUrl } = useMe();
  // An empty name is an empty string, so || is needed here; ?? would keep it. With a name, the
  // address goes on a second line; without one, the address becomes the title and isn't repeated
  // below. With neither, the generic personal data text is shown.
  const title = name || email;
  return (
    <TapTarget
      aria-label={[t('profile.personalData'), title].filter(Boolean).join(': ')}
      onPress={onPress}
      style={styles.card}
    >
      <ProfileAvatar name={title} avatarUrl={avatarUrl} size={64} />
      <Private style={styles.names}>
        <AppText numberOfLines={2} style={styles.name}>
          {title || t('profile.personalData')}
        </AppText>
        {name !== '' && email !== '' && (
          <AppText variant="caption" numberOfLines={1}>
            {email}
          </AppText>
        )}
      </Private>
      <RowChevron />
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingBottom: 6 },
  names: { flex: 1, gap: 2 },
  name: { fontFamily: fonts.bodyBold, fontSize: 22, lineHeight: 28 },
});
