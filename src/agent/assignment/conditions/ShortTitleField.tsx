/*
 * Shows a card with a text input for the assignment's short title. The saved-text hook gets the
 * current title and a save callback, and returns the props that are spread on the input, so no
 * text state is kept here.
 */
import { StyleSheet, TextInput } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { useSavedText } from '@/ui/forms/useSavedText';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { saveShortTitle } from '../../actions/assignmentActions';
import { assignmentShortTitle, SHORT_TITLE_MAX } from '../../labels/assignmentLabels';
import { assignmentStyles as shared } from '../assignmentStyles';

/**
 * The page mounts this only for the owner of an assignment that isn't deleted; that condition
 * lives there, not here.
 */
export function ShortTitleField({ orgId, assignment }: { orgId: string; assignment: Assignment }) {
  const t = useT();
  const input = useSavedText(assignmentShortTitle(assignment), (typed) =>
    saveShortTitle(orgId, assignment.id, typed),
  );

  // The hook's props are spread first, so those written after them, such as the length limit, win
  // if both set the same one.
  return (
    <Private style={shared.card}>
      <AppText style={shared.title}>{t('agent.shortTitleLabel')}</AppText>
      <AppText style={shared.caption}>{t('agent.shortTitleHint')}</AppText>
      <TextInput
        {...input}
        aria-label={t('agent.shortTitleLabel')}
        autoCorrect={false}
        returnKeyType="done"
        maxLength={SHORT_TITLE_MAX}
        style={styles.field}
      />
    </Private>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 44,
    marginTop: 4,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: colors.bg,
    fontFamily: fonts.bodyMedium,
    fontSize: 16,
    color: colors.text,
  },
});
