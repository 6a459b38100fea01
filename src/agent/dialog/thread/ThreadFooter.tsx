/*
 * Shows the present state of an assignment as one block, or nothing. The checks run from the most
 * pressing state down: broken, paused, running, then a check that found nothing new. The first
 * that holds returns, so their order is part of the behaviour. Data comes in through the
 * assignment, and the buttons call out to the sources screen or the resume action.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { capitalized } from '@/i18n/capitalized';
import { fmtTime24 } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { openRoute } from '@/lib/navigation';
import { canManageOperationalData } from '@/lib/roles';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { useMinute } from '@/ui/timing/useMinute';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { resumeAssignment } from '../../actions/assignmentActions';
import { AgentPill } from '../../kit/AgentPill';
import { activePauseUntil, pausedLabel } from '../../labels/pause';
import { WarnCard } from '../WarnCard';

/** What the assignment is doing now, under its last release. */
export function ThreadFooter({ orgId, assignment }: { orgId: string; assignment: Assignment }) {
  const t = useT();
  // The pause check and the pause label share this one time, so they can't disagree about whether
  // the pause is over.
  const now = useMinute();
  const paused = useLocalized(pausedLabel);
  const sentence = useLocalized(capitalized);
  // The role is undefined while there is no current organisation, and the check has to accept
  // that.
  const canOpenSources = canManageOperationalData(useCurrentOrgObject()?.role);
  const { broken_reason, status, running, wake, checked_at, last_release } = assignment;

  // Comes first, so a broken assignment shows its reason even when it is also paused or marked as
  // running. People who can't open the sources get no button; their text has a second paragraph
  // instead, saying to ask a manager.
  if (broken_reason) {
    const note = t('agent.threadCantCheckNote', { reason: sentence(broken_reason) });
    return (
      <WarnCard
        title={t('agent.threadCantCheck')}
        text={canOpenSources ? note : `${note}\n\n${t('mng.src.askManager')}`}
        action={
          canOpenSources && (
            <AgentPill
              kind="primary"
              label={t('agent.openSources')}
              onPress={() => openRoute('org-data', { orgId })}
            />
          )
        }
      />
    );
  }
  // A pause with an active end names that end. Without one the general note is used, and the
  // button to resume is there in both cases. A paused assignment that is still running shows as
  // paused.
  if (status === 'paused') {
    return (
      <View style={styles.paused}>
        <AppText style={[styles.note, styles.centred]}>
          {activePauseUntil(assignment, now)
            ? `${paused(assignment, now)}. ${t('agent.pausedUntilNote')}`
            : t('agent.threadPausedNote')}
        </AppText>
        <AgentPill
          kind="primary"
          label={t('agent.asgResume')}
          onPress={() => resumeAssignment(orgId, assignment.id)}
        />
      </View>
    );
  }
  // The title is the assignment's own text, so this block is wrapped in Private, unlike the other
  // states.
  if (running) {
    return (
      <Private style={styles.building}>
        <Skeleton height={8} borderRadius={0} style={styles.bar} />
        <AppText style={styles.title}>{assignment.title}</AppText>
        <View style={styles.row}>
          <RainbowSpinner size={14} />
          <AppText style={styles.working}>{t('agent.threadBuilding')}</AppText>
        </View>
        <AppText style={styles.note}>{t('agent.threadBuildingNote')}</AppText>
      </Private>
    );
  }
  // Below this point nothing is wrong or in progress. Just assignments that wake on an event, and
  // that have been checked at least once, can report a check.
  if (wake.kind !== 'event' || !checked_at) return null;
  // A check at or before the last release says nothing new. With a release at 10:05, a check at
  // 10:00 shows nothing, while one at 10:10 shows the line. Without any release every check
  // counts.
  if (last_release && Date.parse(checked_at) <= Date.parse(last_release.at)) return null;
  return (
    <View style={[styles.row, styles.checked]}>
      <CheckIcon size={14} color={colors.ok} />
      <AppText style={styles.note}>
        {t('agent.checkedNothing', { time: fmtTime24(checked_at) })}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  note: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: colors.textTertiary },
  centred: { textAlign: 'center' },
  paused: { alignItems: 'center', gap: 12, paddingVertical: 8, paddingHorizontal: 24 },
  checked: { justifyContent: 'center', paddingVertical: 6 },
  building: { ...cardBase, gap: 8, padding: 16, paddingTop: 22, overflow: 'hidden' },
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17 },
  working: { color: colors.brand },
});
