/*
 * Draws the small line above a message: picture, author and local time. The name decides whose
 * line it is: with one, the member's avatar and name are shown; without one, the logo mark and the
 * translated name of the assistant.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { PelmoraLogoMark } from '@/ui/icons/PelmoraLogoMark';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { timeOf } from './timeOf';

type Props = {
  /** A member's name; without it the author is the AI editor. */
  name?: string;
  avatarUrl?: string | null;
  /**
   * Formatted by timeOf, which gives an empty string for a date it can't read, so the line then
   * shows no time.
   */
  createdAt: string;
};

export function MessageAuthor({ name, avatarUrl, createdAt }: Props) {
  const t = useT();
  const time = useLocalized(timeOf);
  return (
    <View style={styles.row}>
      {name ? (
        <ProfileAvatar size={20} name={name} avatarUrl={avatarUrl} />
      ) : (
        <PelmoraLogoMark size={20} />
      )}
      <AppText numberOfLines={1} style={styles.name}>
        {name ?? t('editor.chatAssistant')}
      </AppText>
      <AppText variant="caption" tabular>
        {time(createdAt)}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 7 },
  name: { flexShrink: 1, fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textSecondary },
});
