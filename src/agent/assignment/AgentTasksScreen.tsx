/*
 * Lists an org's assignments in two groups, those woken by an event and all the others. A poll
 * refreshes the store, and its list feeds the summary and the groups. The order is worked out once
 * for the whole list, and each group filters it, so both keep it. It is also drawn inside the
 * island screen, which passes extra room for its floating switch.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import type { ScreenProps } from '@/lib/routes';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { AppText } from '@/ui/text/AppText';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { useMinute } from '@/ui/timing/useMinute';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { AgentHeader } from '../kit/AgentHeader';
import { AgentIcon, AGENT_ICONS } from '../kit/AgentIcon';
import { AssignmentAvatar } from '../kit/AssignmentAvatar';
import { homeStyles } from '../kit/rowStyles';
import { assignmentCaption, assignmentsSummary, ringOrder } from '../labels/assignmentLabels';
import { dialogTimeLabel } from '../labels/timeLabels';
import { openAssignmentThread } from '../openAgentThread';
import { refreshAssignments, useAssignmentList } from '../stores/assignments';
import { assignmentStyles as shared } from './assignmentStyles';
import { BackButton } from './BackButton';

const POLL_MS = 10_000;

type Props = ScreenProps<'agent-tasks'> & {
  /** Room for something that floats over the end of the list. */
  bottomSpace?: number;
};

export default function AgentTasksScreen({
  params: { orgId },
  navigation,
  bottomSpace = 0,
}: Props) {
  const t = useT();
  useRouteOrg(orgId, navigation);
  // Until there is a list an empty one stands in, so the summary, the order and the groups need no
  // null checks.
  const list = useAssignmentList(orgId) ?? [];
  const summary = useLocalized(assignmentsSummary)(list);
  // The larger of the two is taken and not their sum, because the island screen has already
  // counted the inset into the room it asks for. A bottomSpace of 72 with an inset of 34 gives
  // 112; without bottomSpace the same inset gives 74.
  const paddingBottom = 40 + Math.max(bottomSpace, useSafeAreaInsets().bottom);
  const ordered = ringOrder(list);
  // Enabled for as long as the screen is mounted. Inside the island screen that is only while the
  // list tab is chosen, when the island's own poll is off, so the two do not run together.
  useForegroundPoll(() => refreshAssignments(orgId), {
    enabled: true,
    intervalMs: POLL_MS,
    restartKey: orgId,
  });

  return (
    <View style={shared.screen}>
      <AgentHeader
        left={<BackButton onPress={navigation.goBack} />}
        title={t('agent.tasksTitle')}
        subtitle={summary}
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        {list.length === 0 && <AppText style={styles.empty}>{t('agent.tasksEmpty')}</AppText>}
        <Group
          orgId={orgId}
          title={t('agent.tasksEvent')}
          assignments={ordered.filter(({ wake }) => wake.kind === 'event')}
        />
        <Group
          orgId={orgId}
          title={t('agent.tasksSchedule')}
          assignments={ordered.filter(({ wake }) => wake.kind !== 'event')}
        />
      </ScrollView>
    </View>
  );
}

/**
 * One titled card of rows, or nothing when it has no assignments, so that a heading does not stand
 * over an empty card.
 */
function Group({
  orgId,
  title,
  assignments,
}: {
  orgId: string;
  title: string;
  assignments: Assignment[];
}) {
  // The same moment goes to the caption and the time of each row, so the texts of a group agree
  // with one another.
  const now = useMinute();
  const captionOf = useLocalized(assignmentCaption);
  const timeLabel = useLocalized(dialogTimeLabel);
  // Comes after the hooks, which have to run in the same order whether the group is empty or not.
  if (assignments.length === 0) return null;
  // The divided style starts with the second row, so three rows get it twice and the first has
  // none at the card's edge.
  return (
    <>
      <AppText role="heading" style={styles.groupTitle}>
        {title}
      </AppText>
      <Private style={shared.list}>
        {assignments.map((assignment, index) => (
          <TapTarget
            key={assignment.id}
            onPress={() => openAssignmentThread(orgId, assignment)}
            style={[shared.row, styles.row, index > 0 && homeStyles.divided]}
            pressedStyle={shared.pressed}
          >
            <AssignmentAvatar
              assignment={assignment}
              size={40}
              unread={Boolean(assignment.unread)}
            />
            <View style={shared.grow}>
              <AppText numberOfLines={1} style={shared.strong}>
                {assignment.title}
              </AppText>
              <AppText numberOfLines={1} style={shared.muted}>
                {captionOf(assignment, now)}
              </AppText>
            </View>
            <AppText style={shared.caption}>{timeLabel(shownTime(assignment), now)}</AppText>
            <AgentIcon path={AGENT_ICONS.chev} size={16} color={chevronColor} />
          </TapTarget>
        ))}
      </Private>
    </>
  );
}

/**
 * The time at the end of a row: the last release for an event, the next run for the rest. It is
 * null for an event that has had no release and for a paused schedule, even if next_run_at still
 * holds a time, because that run is not to be promised.
 */
function shownTime({ wake, status, last_release, next_run_at }: Assignment): string | null {
  if (wake.kind === 'event') return last_release?.at ?? null;
  return status === 'paused' ? null : next_run_at;
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 10 },
  empty: { marginTop: 48, textAlign: 'center', lineHeight: 21, color: colors.textSecondary },
  groupTitle: { marginTop: 16, marginBottom: 8, fontFamily: fonts.bodySemi },
  row: { paddingVertical: 11, paddingHorizontal: 14 },
});
