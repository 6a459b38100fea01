/*
 * Draws a small lock line below a question, but only where the open dialog belongs to a shared
 * assignment.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { LockIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { isSharedAssignment } from '../../labels/sharing';
import { useAssignmentByDialogSlice } from '../../stores/assignments';

/**
 * A given text replaces the default wording, and style is applied after the row's own, so a caller
 * can override its spacing.
 */
type Props = { dialogId: string | null; text?: string; style?: StyleProp<ViewStyle> };

/** In a shared assignment's thread, says that the other recipients don't see a question. */
export function OnlyYouNote({ dialogId, text, style }: Props) {
  const t = useT();
  // The sharing test is passed to the store hook as a selector over the dialog's assignment; a
  // falsy result, as for a null dialog, draws nothing.
  if (!useAssignmentByDialogSlice(dialogId, isSharedAssignment)) return null;
  return (
    <View testID="agent-only-you" style={[styles.row, style]}>
      <LockIcon size={13} color={colors.textTertiary} />
      <AppText style={styles.text}>{text ?? t('agent.sharedQuestionPrivate')}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 5,
    marginTop: 5,
  },
  text: { flexShrink: 1, fontSize: 12.5, lineHeight: 17, color: colors.textTertiary },
});
