/*
 * Lays out the home's horizontal strip of rings, filled either with the user's assignments or with
 * templates to start from. Assignments are put in order by ringOrder, and each ring derives its
 * label, pause note and badges from its assignment and the shared time. A tap opens the assignment
 * and a long press opens a menu whose choice goes to the parent. Templates have no menu: a tap
 * hands over their prompt.
 */
import { memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import type { WatchTemplate } from '@/api/agent/starters';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { AgentAvatar } from '@/looks/avatars/AgentAvatar';
import { AppText } from '@/ui/text/AppText';
import { AssignmentAvatar, AssignmentBadges } from '../../kit/AssignmentAvatar';
import { homeStyles } from '../../kit/rowStyles';
import { assignmentShortTitle, ringOrder } from '../../labels/assignmentLabels';
import { activePauseUntil, untilLabel } from '../../labels/pause';
import { isSharedAssignment } from '../../labels/sharing';
import { watchTemplates } from '../../starters/examples';
import { showHoldMenu } from '../sheets/holdMenu';
import { Ring, RING_DISC } from './Ring';
import { ringMenu } from './ringMenu';

/**
 * Every ring gets these same values, and the memo compares them by identity. Handlers or a date
 * created anew on each parent render would redraw the whole strip.
 */
type Common = {
  now: Date;
  onOpen: (assignment: Assignment) => void;
  onAction: (assignment: Assignment, action: string) => void;
};

export function AssignmentRings({
  assignments,
  ...common
}: Common & { assignments: readonly Assignment[] }) {
  return (
    <RingRow testID="assignment-rings">
      {ringOrder(assignments).map((assignment) => (
        <RingItem key={assignment.id} assignment={assignment} {...common} />
      ))}
    </RingRow>
  );
}

// React Compiler caches a list as a whole; this keeps the other rings still when one changes.
const RingItem = memo(function RingItem(props: Common & { assignment: Assignment }) {
  const { assignment, now, onOpen, onAction } = props;
  const { id, title, running, broken_reason, status, unread } = assignment;
  const t = useT();
  const until = useLocalized(untilLabel);
  // Without an active pause this is empty, and so is the note under the label.
  const pauseEnd = activePauseUntil(assignment, now);
  // A broken or paused assignment keeps its own name even while running is set. Only the visible
  // label changes to the building text; the accessible one stays the title.
  const isBuilding = running && !broken_reason && status !== 'paused';
  return (
    <Ring
      testID={`assignment-ring-${id}`}
      label={isBuilding ? t('agent.building') : assignmentShortTitle(assignment)}
      note={pauseEnd && until(pauseEnd, now, true)}
      a11y={title}
      onPress={() => onOpen(assignment)}
      onLongPress={() =>
        showHoldMenu({
          title,
          actions: ringMenu(assignment),
          // The ids come from ringMenu and are matched in runRingAction, so the two have to change
          // together.
          onPick: (action) => onAction(assignment, action),
        })
      }
    >
      <View>
        <AssignmentAvatar bare assignment={assignment} size={RING_DISC} unread={Boolean(unread)} />
        <AssignmentBadges
          assignment={assignment}
          size={RING_DISC}
          shared={isSharedAssignment(assignment)}
        />
      </View>
    </Ring>
  );
});

type ExamplesProps = { watch: readonly WatchTemplate[]; onPick: (prompt: string) => void };

/** Templates in the place of the rings, for somebody without assignments. */
export function AssignmentExamples({ watch, onPick }: ExamplesProps) {
  const t = useT();
  // The prompt is both the key and the value handed over, so two templates must not share one.
  const templates = useLocalized(watchTemplates)(watch);
  return (
    <>
      <AppText style={homeStyles.group}>{t('agent.noTasksHint')}</AppText>
      <RingRow testID="assignment-examples">
        {templates.map(({ title, prompt, icon, color }) => (
          <Ring key={prompt} label={title} a11y={prompt} onPress={() => onPick(prompt)}>
            <AgentAvatar dashed icon={icon} color={color} size={RING_DISC} />
          </Ring>
        ))}
      </RingRow>
    </>
  );
}

/**
 * The strip doesn't grow: a ScrollView would otherwise take up free height in a column. Taps reach
 * the rings even with the keyboard open, where the first tap would otherwise only close it.
 */
function RingRow(props: { testID: string; children: ReactNode }) {
  return (
    <ScrollView
      {...props}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0 },
  row: { gap: 12, paddingTop: 8, paddingHorizontal: 16, paddingBottom: 12 },
});
