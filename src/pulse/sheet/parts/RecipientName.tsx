/*
 * Shows a person's name, with the support badge after it when asked to; the caller's style is
 * applied after the built-in one and so wins.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { SupportTeamBadge } from '@/ui/people/SupportTeamBadge';
import { AppText } from '@/ui/text/AppText';

type Props = { name: string; isSupportTeam?: boolean; style?: StyleProp<TextStyle> };

export function RecipientName({ name, isSupportTeam, style }: Props) {
  return (
    <View style={styles.row}>
      <AppText style={[styles.name, style]}>{name}</AppText>
      {isSupportTeam && <SupportTeamBadge inRow />}
    </View>
  );
}

/**
 * flexShrink lets a long name give way to the badge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});
