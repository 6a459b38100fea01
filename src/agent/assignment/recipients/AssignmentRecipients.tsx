/*
 * Lists the recipients of an assignment and decides what a press on each person does. actionFor
 * picks between removing, muting and nothing, and PersonRow turns a missing action into a plain
 * row. Both actions first ask in a confirm sheet and then call the sharing actions, without
 * changing the list here; the rows follow the assignment prop. The adding flag is the one piece of
 * local state, and it opens the sheet for adding people, which is rendered for the owner alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Assignment, AssignmentRecipient } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { TapTarget } from '@/ui/controls/TapTarget';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { Private } from '@/ui/feedback/Private';
import { LockIcon, PeopleIcon, MoreIcon, PlusIcon } from '@/ui/icons/icons';
import { avatarTint } from '@/ui/people/avatarTint';
import { ProfileAvatar } from '@/ui/people/ProfileAvatar';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { disc, radii } from '@/ui/tokens/shape';
import { muteAssignment, removeRecipient } from '../../actions/sharingActions';
import { homeStyles } from '../../kit/rowStyles';
import { assignmentOwnerName, ownsAssignment } from '../../labels/sharing';
import { assignmentStyles as shared } from '../assignmentStyles';
import { AddRecipientSheet } from './AddRecipientSheet';
import { personRow, roleText, SharingNote } from './recipientParts';

/** Who receives the assignment. The owner adds and removes people; a recipient can only mute it for themselves. */
export function AssignmentRecipients({
  orgId,
  assignment,
}: {
  orgId: string;
  assignment: Assignment;
}) {
  const t = useT();
  const [adding, setAdding] = useState(false);
  // muted is a single flag on the assignment, not one per person. It's therefore combined with
  // is_me below, so that the note appears on the viewer's own row and not on everyone's.
  const { recipients, muted } = assignment;
  const isOwner = ownsAssignment(assignment);
  const ownerName = assignmentOwnerName(assignment);
  // An assignment without recipients shows nothing, not even the row for adding someone. The
  // return has to stay below the hooks, since React needs them to run in the same order on every
  // render.
  if (recipients.length === 0) return null;

  // The person is captured when the row is pressed, so the confirmation and the removal concern
  // the same one even if the list changes in between. An empty role text becomes undefined, which
  // means no message.
  function offerRemoval(person: AssignmentRecipient) {
    confirmSheet({
      title: person.name,
      message: roleText(person.role) || undefined,
      actions: [
        {
          label: t('agent.sharedRemove'),
          destructive: true,
          onPress: () => void removeRecipient(orgId, assignment, person),
        },
      ],
    });
  }

  // The label and the action read the same muted value: a muted assignment offers to unmute and
  // sends false, an unmuted one offers to mute and sends true. A change that arrives while the
  // sheet is open doesn't turn the action around.
  function offerMute() {
    confirmSheet({
      title: assignment.title,
      message: t('agent.sharedSelfHint', { name: ownerName }),
      actions: [
        {
          label: t(muted ? 'agent.sharedUnmute' : 'agent.sharedMute'),
          onPress: () => void muteAssignment(orgId, assignment, !muted),
        },
      ],
    });
  }

  // For the owner, every row but the one marked as owner leads to removal. For anyone else, just
  // their own row can be pressed, and it leads to muting. The undefined result matters, because
  // PersonRow takes it as the sign to be neither pressable nor marked with the "more" icon.
  function actionFor(person: AssignmentRecipient) {
    if (isOwner) return person.is_owner ? undefined : () => offerRemoval(person);
    return person.is_me ? offerMute : undefined;
  }

  return (
    <>
      <View style={shared.list}>
        <AppText role="heading" style={[shared.title, styles.title]}>
          {t('agent.sharedRecipients')}
        </AppText>
        {recipients.map((person, index) => (
          <PersonRow
            key={person.user_id}
            person={person}
            muted={muted && person.is_me}
            first={index === 0}
            onPress={actionFor(person)}
          />
        ))}
        {isOwner && (
          <TapTarget
            onPress={() => setAdding(true)}
            style={[personRow, homeStyles.divided]}
            pressedStyle={shared.pressed}
          >
            <View style={styles.plus}>
              <PlusIcon size={18} />
            </View>
            <AppText style={shared.link}>{t('agent.sharedAdd')}</AppText>
          </TapTarget>
        )}
      </View>
      <SharingNote icon={LockIcon} text={t('agent.sharedNote')} />
      {isOwner ? (
        <AddRecipientSheet
          orgId={orgId}
          assignment={assignment}
          visible={adding}
          onClose={() => setAdding(false)}
        />
      ) : (
        <SharingNote icon={PeopleIcon} text={t('agent.sharedOwnerNote', { name: ownerName })} />
      )}
    </>
  );
}

type RowProps = {
  person: AssignmentRecipient;
  muted: boolean;
  first: boolean;
  onPress?: () => void;
};

/**
 * The right end shows the owner badge first and the "more" icon only for others with an action, so
 * the two don't appear together.
 */
function PersonRow({ person, muted, first, onPress }: RowProps) {
  const t = useT();
  const { user_id, name, avatar_url, is_me, is_owner } = person;
  const role = useLocalized(roleText)(person.role);
  // Drops an empty role and a false mute note before joining, so the dot stands only between two
  // texts. With neither, line is empty and the caption is left out.
  const line = [role, muted && t('agent.sharedMutedNote')].filter(Boolean).join(' · ');
  const style = [personRow, !first && homeStyles.divided];
  const content = (
    <>
      <ProfileAvatar
        size={40}
        name={name}
        avatarUrl={avatar_url}
        tint={avatarTint(user_id, is_me)}
      />
      <Private style={shared.grow}>
        <View style={styles.nameLine}>
          <AppText numberOfLines={1} style={[shared.strong, styles.name]}>
            {name}
          </AppText>
          {is_me && <AppText style={styles.you}>· {t('agent.sharedYou')}</AppText>}
        </View>
        {line ? <AppText style={shared.caption}>{line}</AppText> : null}
      </Private>
      {is_owner ? (
        <View style={styles.owner}>
          <AppText style={[shared.caption, shared.link]}>{t('agent.sharedOwner')}</AppText>
        </View>
      ) : (
        onPress && <MoreIcon size={20} color={colors.textTertiary} />
      )}
    </>
  );
  // Without an action the row is a plain view, so it gives no pressed feedback and isn't offered
  // as something to tap.
  if (!onPress) return <View style={style}>{content}</View>;
  return (
    <TapTarget onPress={onPress} style={style} pressedStyle={shared.pressed}>
      {content}
    </TapTarget>
  );
}

/**
 * The name may shrink and the "you" mark may not, so a long name is cut off before it can push the
 * mark out of the row.
 */
const styles = StyleSheet.create({
  title: { paddingTop: 16, paddingHorizontal: 16, paddingBottom: 2 },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1 },
  you: { flexShrink: 0, color: colors.textTertiary },
  plus: {
    ...disc(32),
    marginHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSoft,
  },
  owner: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: radii.pill,
    backgroundColor: colors.brandSoft,
  },
});
