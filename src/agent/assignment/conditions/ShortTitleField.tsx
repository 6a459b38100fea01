import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { sessionGuard } from '@/lib/state/sessionReset';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { saveShortTitle } from '../../actions/assignmentActions';
import { assignmentShortTitle, SHORT_TITLE_MAX } from '../../labels/assignmentLabels';
import { assignmentStyles as shared } from '../assignmentStyles';

/** Saves when it loses focus. */
export function ShortTitleField({ orgId, assignment }: { orgId: string; assignment: Assignment }) {
  const t = useT();
  const [edit, setEdit] = useState<string | null>(null);
  const sent = useRef<string | null>(null);

  async function save() {
    if (edit === null || edit === sent.current) return;
    sent.current = edit;
    await saveShortTitle(orgId, assignment, edit);
    sent.current = null;
    setEdit((current) => (current === edit ? null : current));
  }

  // Going back with the keyboard up removes the field without a blur event.
  const saveOnLeave = useEffectEvent(() => void save());
  useEffect(() => {
    const isSameSession = sessionGuard();
    return () => {
      if (isSameSession()) saveOnLeave();
    };
  }, []);

  return (
    <Private style={shared.card}>
      <AppText style={shared.title}>{t('agent.shortTitleLabel')}</AppText>
      <AppText style={shared.caption}>{t('agent.shortTitleHint')}</AppText>
      <TextInput
        aria-label={t('agent.shortTitleLabel')}
        value={edit ?? assignmentShortTitle(assignment)}
        onChangeText={setEdit}
        onBlur={() => void save()}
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
