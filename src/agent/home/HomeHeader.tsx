/*
 * Builds the home's title bar from the state of the lists. The subtitle reports loading, failure,
 * being offline or the current work. The right side holds either the island or a tasks button,
 * which is joined by a stack of avatars that appears once the rings have scrolled away.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import type { Assignment } from '@/api/agent/assignment';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { openRoute } from '@/lib/navigation';
import { inertProps } from '@/platform/accessibility/inertProps';
import { useTeamPreview } from '@/session/me';
import { TapTarget } from '@/ui/controls/TapTarget';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { colors } from '@/ui/tokens/colors';
import { IslandLeadSubtitle } from '../island/IslandLeadSubtitle';
import { AgentCircleButton } from '../kit/AgentCircleButton';
import { AgentHeader } from '../kit/AgentHeader';
import { AGENT_ICONS } from '../kit/AgentIcon';
import { AssignmentAvatar } from '../kit/AssignmentAvatar';
import { workingLabel } from '../labels/assignmentLabels';
import type { HomeLists } from './HomeList';

type Props = {
  orgId: string;
  active: boolean;
  /** Null until both have loaded. */
  lists: HomeLists | null;
  loadFailed: boolean;
  offline: boolean;
  collapsed: boolean;
  onToTop: () => void;
};

/**
 * The dynamic import keeps the island's code out of this module's static imports.
 */
const AgentIslandWindow = lazyScreen(() => import('../island/AgentIslandWindow'), null, {
  inline: true,
});

export function HomeHeader({
  orgId,
  active,
  lists,
  loadFailed,
  offline,
  collapsed,
  onToTop,
}: Props) {
  const t = useT();
  const working = useLocalized(workingLabel);
  // Lists that haven't loaded read as no assignments, so neither the island nor the avatars show
  // during loading.
  const assignments = lists?.assignments ?? [];
  const showsIsland = useTeamPreview() && assignments.length > 0;

  // The first match wins. A failure comes first because it can occur with lists on screen: one may
  // have loaded while the other is missing. Being offline is told only once there are lists to
  // show.
  function subtitle() {
    if (loadFailed) return t('agent.loadFailedSubtitle');
    if (!lists) return <Skeleton width={130} height={13} style={styles.placeholder} />;
    if (offline) return t('agent.offlineSubtitle');
    // No assignments and no dialogs gives the general subtitle; no assignments but three dialogs
    // gives the one about tasks.
    if (assignments.length === 0)
      return t(lists.dialogs.length === 0 ? 'agent.homeSubtitle' : 'agent.noTasksSubtitle');
    if (!showsIsland) return working(assignments);
    return <IslandLeadSubtitle assignments={assignments} fallback={working(assignments)} />;
  }

  return (
    <AgentHeader
      title={t('agent.headerTitle')}
      subtitle={subtitle()}
      flat={!collapsed}
      right={
        showsIsland ? (
          <AgentIslandWindow orgId={orgId} assignments={assignments} active={active} />
        ) : (
          <>
            {assignments.length > 0 && (
              <AvatarStack assignments={assignments} shown={collapsed} onPress={onToTop} />
            )}
            <AgentCircleButton
              label={t('agent.allTasks')}
              path={AGENT_ICONS.tasks}
              onPress={() => openRoute('agent-tasks', { orgId })}
            />
          </>
        )
      }
    />
  );
}

type StackProps = { assignments: readonly Assignment[]; shown: boolean; onPress: () => void };

/** Stands for the rings once they have scrolled away. */
function AvatarStack({ assignments, shown, onPress }: StackProps) {
  const t = useT();
  const progress = useDerivedValue(() => withTiming(shown ? 1 : 0, { duration: 250 }));
  // One progress value drives both: halfway, at 0.5, the stack is half transparent and scaled to
  // 0.9.
  const style = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: 0.8 + 0.2 * progress.get() }],
  }));
  // The stack stays mounted while hidden so that it can fade both ways. It is therefore made inert
  // and its button disabled, or an invisible control could still be pressed.
  return (
    <Animated.View {...(!shown && inertProps)} style={style}>
      <TapTarget
        aria-label={t('agent.toTop')}
        disabled={!shown}
        onPress={onPress}
        style={styles.stack}
      >
        {assignments.slice(0, 3).map((assignment) => (
          <View key={assignment.id} style={styles.stacked}>
            <AssignmentAvatar plain assignment={assignment} size={28} />
          </View>
        ))}
      </TapTarget>
    </Animated.View>
  );
}

/**
 * A 28 wide avatar with a 2 wide border on both sides measures 32, so a radius of 16 makes it
 * round. Each one moves 10 to the left over its neighbour, and the stack's `paddingLeft` makes up
 * for the first one's shift.
 */
const styles = StyleSheet.create({
  placeholder: { marginTop: 3, marginBottom: 2 },
  stack: { height: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 10 },
  stacked: { marginLeft: -10, borderRadius: 16, borderWidth: 2, borderColor: colors.bg },
});
