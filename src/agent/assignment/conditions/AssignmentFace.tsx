/*
 * Shows an assignment's avatar with a caption below it and, where the caller allows editing, an
 * edit badge and an icon sheet. A press sets local state that opens the sheet, and the sheet's
 * close callback resets it. The caption follows ownership rather than `editable`, so an owner who
 * can't edit still sees the owner's text.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { TapTarget } from '@/ui/controls/TapTarget';
import { EditIcon } from '@/ui/icons/icons';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { disc, cardBase } from '@/ui/tokens/shape';
import { AssignmentAvatar } from '../../kit/AssignmentAvatar';
import { assignmentOwnerName, ownsAssignment } from '../../labels/sharing';
import { assignmentStyles as shared } from '../assignmentStyles';

/**
 * Passed as a dynamic import, so the sheet's module isn't pulled in by importing this one.
 */
const AssignmentIconSheet = lazySheet(() => import('../icon/AssignmentIconSheet'));

/**
 * `editable` is the caller's decision: the assignment page passes true only to an owner whose
 * assignment isn't deleted.
 */
type Props = { orgId: string; assignment: Assignment; editable: boolean };

/** The large avatar, which opens the icon sheet for the owner. */
export function AssignmentFace({ orgId, assignment, editable }: Props) {
  const t = useT();
  const [picking, setPicking] = useState(false);
  // While editing is allowed the sheet is mounted even when closed, and `visible` alone shows it.
  // Without `editable` it isn't mounted at all.
  return (
    <View style={styles.column}>
      <TapTarget
        aria-label={t('agent.iconEditA11y')}
        disabled={!editable}
        onPress={() => setPicking(true)}
      >
        <AssignmentAvatar assignment={assignment} size={84} plain />
        {editable && (
          <View style={styles.badge}>
            <EditIcon size={15} color={colors.text} />
          </View>
        )}
      </TapTarget>
      <AppText style={[shared.caption, styles.caption]}>
        {ownsAssignment(assignment)
          ? t('agent.iconCaption')
          : t('agent.sharedOwnerCaption', { name: assignmentOwnerName(assignment) })}
      </AppText>
      {editable && (
        <AssignmentIconSheet
          orgId={orgId}
          assignment={assignment}
          visible={picking}
          onClose={() => setPicking(false)}
        />
      )}
    </View>
  );
}

/**
 * The badge is out of the flow and hangs 4 points past the right edge and 2 below the bottom, so
 * showing it doesn't move the avatar.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 10, paddingVertical: 6 },
  badge: {
    ...cardBase,
    ...disc(30),
    position: 'absolute',
    right: -4,
    bottom: -2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  caption: { textAlign: 'center' },
});
