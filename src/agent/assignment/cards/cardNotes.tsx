/*
 * Holds the notes that the cards add around an assignment: who else a change affects, that a draft
 * stays personal, and that notifications are off. Two of them decide for themselves whether to
 * appear, by reading the store or the push permission, so a card can place them without a check of
 * its own. The note on a shared change leaves that decision to its caller.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import { openAppSettings, pushPermissionGranted } from '@/platform/system/pushPermission';
import { Private } from '@/ui/feedback/Private';
import { LockIcon, PeopleIcon, WarnIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { assignmentShortTitle } from '../../labels/assignmentLabels';
import { isSharedAssignment, personName } from '../../labels/sharing';
import { useAssignmentByDialog } from '../../stores/assignments';
import { assignmentStyles as shared } from '../assignmentStyles';
import { CardPill } from './CardPill';

/**
 * Draws for whatever recipients it is given, even a single one or none; ChangeBody places it just
 * for a pending change to a shared assignment. The count and the names come from the same list, so
 * they agree.
 */
export function SharedChangeNote({ assignment: { recipients } }: { assignment: Assignment }) {
  const t = useT();
  const nameOf = useLocalized(personName);
  return (
    <View testID="assignment-change-shared" style={[styles.note, styles.brand]}>
      <PeopleIcon size={18} color={colors.brandPressed} />
      <Private style={shared.grow}>
        <AppText style={[shared.muted, styles.bold, styles.brandInk]}>
          {t('agent.sharedApplyNote', { n: recipients.length })}
        </AppText>
        <AppText style={[shared.muted, styles.brandInk]}>
          {recipients.map((person) => nameOf(person)).join(', ')}
        </AppText>
      </Private>
    </View>
  );
}

/** Says that a draft proposed inside a shared thread is not shared. */
export function PersonalNote({ dialogId }: { dialogId: string | null }) {
  const t = useT();
  // Looks up the assignment whose thread the card stands in, which is a different one from the
  // draft that the card proposes.
  const thread = useAssignmentByDialog(dialogId);
  // Outside an assignment's thread, or in one that isn't shared, nobody could take the draft for a
  // shared one, so there is nothing to explain.
  if (!thread || !isSharedAssignment(thread)) return null;
  return (
    <View testID="assignment-personal-note" style={styles.note}>
      <LockIcon size={16} color={colors.textSecondary} />
      <AppText style={[shared.muted, shared.grow]}>
        <AppText style={[shared.muted, styles.bold]}>{t('agent.sharedOnlyYou')}</AppText>{' '}
        {t('agent.sharedOnlyYouHint', { title: assignmentShortTitle(thread) })}
      </AppText>
    </View>
  );
}

/**
 * AssignmentCard mounts this when the status is active, so the permission isn't asked for on
 * behalf of a draft.
 */
export function PushOffNotice() {
  const t = useT();
  const granted = useLoad('push-permission', pushPermissionGranted).data;
  // Compared with false on purpose: while the permission is still being read, or if reading it
  // fails, there is no such answer and no warning flashes up.
  if (granted !== false) return null;
  return (
    <View testID="assignment-push-off" style={[styles.note, styles.warn]}>
      <WarnIcon size={18} color={colors.warn} />
      <View style={[shared.grow, styles.texts]}>
        <AppText style={shared.strong}>{t('agent.pushOffTitle')}</AppText>
        <AppText style={shared.muted}>{t('agent.pushOffText')}</AppText>
        <CardPill kind="primary" label={t('agent.pushOffAction')} onPress={openAppSettings} />
      </View>
    </View>
  );
}

/**
 * The brand and warn styles change just the background, so they must follow note in a style array
 * to take effect.
 */
const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: 10,
    padding: 12,
    borderRadius: 16,
    backgroundColor: colors.bg,
  },
  brand: { backgroundColor: colors.brandSoft },
  brandInk: { color: colors.brandPressed },
  warn: { backgroundColor: colors.warnSoft },
  bold: { fontFamily: fonts.bodySemi },
  texts: { gap: 6 },
});
