/*
 * Fills a thread that has no messages yet. An assignment that is counting down gets the countdown
 * with a way to run it at once; any other gets a short note and the footer with its present state.
 * The two conditions exclude each other, so both never show together.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { emptyCenterGrow } from '@/ui/tokens/textStyles';
import { runAssignmentNow } from '../../actions/assignmentActions';
import { ThreadCountdown } from '../../assignment/countdown/ThreadCountdown';
import { isCountingDown } from '../../assignment/countdown/threadCountdownModel';
import { ThreadFooter } from './ThreadFooter';

export function EmptyThread({
  orgId,
  assignment,
}: {
  orgId: string;
  /**
   * With null the scroll view stays empty.
   */
  assignment: Assignment | null;
}) {
  const t = useT();
  // Handled taps work while the keyboard is open: a press on a button inside counts at once
  // instead of just closing the keyboard.
  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      {assignment && isCountingDown(assignment) && (
        <ThreadCountdown
          assignment={assignment}
          onRun={() => runAssignmentNow(orgId, assignment.id)}
        />
      )}
      {assignment && !isCountingDown(assignment) && (
        <>
          <AppText style={styles.note}>{t('agent.asgThreadEmpty')}</AppText>
          <ThreadFooter orgId={orgId} assignment={assignment} />
        </>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { ...emptyCenterGrow, gap: 16, padding: 14 },
  note: { textAlign: 'center', color: colors.textSecondary },
});
