/*
 * Holds what the recipient list and the sheet for adding people share: the role text, the note
 * with an icon and the row's spacing.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/translate';
import type { LockIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { assignmentStyles as shared } from '../assignmentStyles';

const ROLES = ['admin', 'master_user', 'regular', 'user', 'reader'] as const;

/** Empty for no role, or one that this build doesn't know. */
export function roleText(role: string): string {
  // Looking the role up narrows a free string to one of the listed ones, so translation keys are
  // built from those alone: "reader" gives "org.role.reader", an unlisted "guest" gives an empty
  // text.
  const known = ROLES.find((one) => one === role);
  return known ? t(`org.role.${known}`) : '';
}

export function SharingNote({ icon: Icon, text }: { icon: typeof LockIcon; text: string }) {
  return (
    <View style={styles.note}>
      <Icon size={15} color={colors.textTertiary} />
      <AppText style={[shared.caption, shared.grow]}>{text}</AppText>
    </View>
  );
}

export const personRow = { ...shared.row, paddingVertical: 10, paddingHorizontal: 16 } as const;

const styles = StyleSheet.create({ note: { flexDirection: 'row', gap: 8, paddingHorizontal: 6 } });
