/*
 * Shows, as an entry in a thread, who changed the assignment, when, and what changed. The change
 * itself is drawn from the notice, so it stays the same when the assignment moves on. The store
 * adds just what the notice lacks about the author: the avatar and whether it is the user. Old and
 * new values pass through changedFields, as in the review of a proposed change.
 */
import { StyleSheet, View } from 'react-native';
import type { ChangeNotice } from '@/api/agent/answer';
import { fmtTime24 } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { PeopleIcon } from '@/ui/icons/icons';
import { avatarTint } from '@/ui/people/avatarTint';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { colors, pressedFill } from '@/ui/tokens/colors';
import { assignmentPeople } from '../../labels/sharing';
import { useAssignment } from '../../stores/assignments';
import { assignmentStyles as shared } from '../assignmentStyles';
import { changedFields } from './changeView';
import { FieldRow } from './FieldRow';

/** The record, in a shared thread, of a change that one of the recipients made. */
export function AssignmentChanged({ change, at }: { change: ChangeNotice; at: string }) {
  const t = useT();
  const { by, summary, before, after } = change;
  // Searches the people of the stored assignment, and finds nobody if the author isn't among them
  // or the notice names no one. The entry then still shows the notice's name, without a picture
  // and without the wording for the user's own change.
  const author = assignmentPeople(useAssignment(change.assignment_id)).find(
    ({ user_id }) => user_id === by?.user_id,
  );
  // An absent author gives an empty name, so the avatar and the heading still receive a string.
  const name = by?.name ?? '';
  // Either side of the notice may be absent, hence the optional reads. A field with an old value
  // is drawn as that value struck through, two spaces and the new one; without an old value the
  // new one stands alone. The label is also the React key, so each may occur once.
  const fields = changedFields([
    { label: 'agent.asgWhen', old: before?.when, value: after?.when },
    { label: 'agent.asgPoints', old: before?.points, value: after?.points },
    { label: 'agent.changeRecordName', old: before?.title, value: after?.title },
  ]);

  return (
    <View testID="agent-change-record" style={styles.box}>
      <View style={shared.row}>
        <ProfileAvatar
          size={28}
          name={name}
          avatarUrl={author?.avatar_url}
          tint={avatarTint(by?.user_id ?? '', author?.is_me)}
        />
        <View style={shared.grow}>
          <AppText numberOfLines={1} style={shared.strong}>
            {author?.is_me ? t('agent.changeRecordYou') : name}
          </AppText>
          <AppText style={shared.caption}>{t('agent.changeRecordTitle')}</AppText>
        </View>
        <AppText tabular style={shared.caption}>
          {fmtTime24(at)}
        </AppText>
      </View>
      <Private style={styles.body}>
        {summary ? <AppText style={shared.body}>{summary}</AppText> : null}
        {fields.map(({ label, old, value }) => (
          <FieldRow key={label} label={t(label)}>
            {old ? <AppText style={shared.struck}>{old}</AppText> : null}
            {old ? `  ${value}` : value}
          </FieldRow>
        ))}
      </Private>
      <View style={styles.foot}>
        <PeopleIcon size={14} color={colors.textTertiary} />
        <AppText style={shared.caption}>{t('agent.changeRecordSeen')}</AppText>
      </View>
    </View>
  );
}

/**
 * The box takes the pressed fill as its background, which sets this record apart from the answer
 * cards and their shared style.
 */
const styles = StyleSheet.create({
  box: { gap: 10, padding: 14, borderRadius: 20, backgroundColor: pressedFill },
  body: { gap: 6 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
