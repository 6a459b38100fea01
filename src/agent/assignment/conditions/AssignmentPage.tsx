/*
 * Lays out the screen of one assignment, from its face and schedule down to its condition and
 * journal. The actions hook supplies the button handlers and `busy`, the action under way, which
 * picks the button that shows progress and locks the rest. A deleted assignment can still be read,
 * but loses its title field, action buttons, recipients and last link. The journal gets a version
 * string built from the run data, so that it can tell when runs have changed.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Assignment } from '@/api/agent/assignment';
import type { AssignmentRun } from '@/api/agent/run';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { TapTarget } from '@/ui/controls/TapTarget';
import { DISMISS_ON_DRAG } from '@/ui/keyboard/dismissOnDrag';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AgentPill } from '../../kit/AgentPill';
import { ownsAssignment } from '../../labels/sharing';
import { openAgentThread } from '../../openAgentThread';
import { assignmentStyles as shared } from '../assignmentStyles';
import { AssignmentJournal } from '../journal/AssignmentJournal';
import { AssignmentRecipients } from '../recipients/AssignmentRecipients';
import { AssignmentSchedule } from '../schedule/AssignmentSchedule';
import { AssignmentFace } from './AssignmentFace';
import { FullCondition, HowItWorks, PauseNote } from './conditionCards';
import { ShortTitleField } from './ShortTitleField';
import { useAssignmentActions } from './useAssignmentActions';

/**
 * `onWorking` is passed on to the schedule section as it is; the page doesn't use the value
 * itself.
 */
type Props = { orgId: string; assignment: Assignment; onWorking: (working: boolean) => void };

export function AssignmentPage({ orgId, assignment, onWorking }: Props) {
  const t = useT();
  // Replaces the 16 points of `content` at the bottom: an inset of 34 gives 74, which keeps the
  // last link clear of the screen's lower edge.
  const paddingBottom = useSafeAreaInsets().bottom + 40;
  const { busy, manualRuns, togglePause, edit, runNow, deleteOrLeave } = useAssignmentActions(
    orgId,
    assignment,
  );
  const { id, status, running, dialog_id, last_run_at } = assignment;
  const isPaused = status === 'paused';
  const isDeleted = status === 'deleted';
  const isOwner = ownsAssignment(assignment);
  // Any action under way disables both pills, the run button and the last link, even though at
  // most the matching button shows progress for it.
  const locked = busy !== null;

  function openRelease({ message_id }: AssignmentRun) {
    // A run without a message has no place in the thread to open, so the press does nothing.
    if (!message_id) return;
    openAgentThread(
      { orgId, dialogId: dialog_id, assignmentId: id, messageId: message_id },
      { stacked: true },
    );
  }

  // Ownership decides the face's editing, the title field and the wording of the last link, while
  // pause, edit and run are offered to others as well. Editing and opening a release both lead to
  // the thread, so they need a `dialog_id`. The run button also shows loading while the assignment
  // itself is `running`, not just during a request sent from here. The journal's `version` joins
  // three values: no last run, not running and two manual runs give `|0|2`, and a change in any of
  // them gives a new string.
  return (
    <ScrollView
      keyboardDismissMode={DISMISS_ON_DRAG}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      <AssignmentFace orgId={orgId} assignment={assignment} editable={isOwner && !isDeleted} />
      {isOwner && !isDeleted && <ShortTitleField orgId={orgId} assignment={assignment} />}
      <PauseNote assignment={assignment} />
      <HowItWorks assignment={assignment} />
      <AssignmentSchedule assignment={assignment} onWorking={onWorking} />
      {isDeleted ? (
        <AppText style={[shared.muted, styles.centred]}>{t('agent.asgDeleted')}</AppText>
      ) : (
        <>
          <View style={styles.pills}>
            <AgentPill
              fill
              size="lg"
              label={t(isPaused ? 'agent.asgResume' : 'agent.asgPause')}
              busy={busy === 'status'}
              disabled={locked}
              onPress={togglePause}
            />
            <AgentPill
              fill
              size="lg"
              kind="primary"
              label={t('agent.asgEdit')}
              busy={busy === 'edit'}
              disabled={locked || !dialog_id}
              onPress={edit}
            />
          </View>
          <Button
            variant="ghost"
            haptic={false}
            label={t('agent.asgRunNow')}
            loading={busy === 'run' || running}
            disabled={isPaused || locked}
            onPress={runNow}
          />
          <AssignmentRecipients orgId={orgId} assignment={assignment} />
        </>
      )}
      <FullCondition assignment={assignment} />
      <AssignmentJournal
        orgId={orgId}
        assignmentId={id}
        version={[last_run_at ?? '', Number(running), manualRuns].join('|')}
        onOpenRelease={dialog_id ? openRelease : undefined}
      />
      {!isDeleted && (
        <TapTarget disabled={locked} onPress={deleteOrLeave} style={styles.remove}>
          <AppText style={styles.removeText}>
            {t(isOwner ? 'agent.asgDelete' : 'agent.sharedLeave')}
          </AppText>
        </TapTarget>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  centred: { textAlign: 'center' },
  pills: { flexDirection: 'row', gap: 10 },
  remove: { alignSelf: 'center', padding: 14 },
  removeText: { fontFamily: fonts.bodySemi, fontSize: 16, color: colors.bad },
});
