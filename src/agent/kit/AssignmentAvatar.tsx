/*
 * Draws an assignment's avatar and, as a separate overlay, the badges for an error and for
 * sharing. The icon, colour and state come from the look helpers; the overlay reads the broken
 * reason itself. A caller that lays the overlay on top passes `bare` to the avatar, so that the
 * error is not marked twice.
 */
import { StyleSheet, View } from 'react-native';
import type { Assignment } from '@/api/agent/assignment';
import { AgentAvatar, AvatarErrBadge } from '@/looks/avatars/AgentAvatar';
import { PeopleIcon } from '@/ui/icons/icons';
import { colors } from '@/ui/tokens/colors';
import { assignmentAvatarState, assignmentColor, assignmentIcon } from './assignmentLook';

type Props = {
  assignment: Assignment;
  size?: number;
  /**
   * Given by the caller; the assignment's own `unread` is not read here.
   */
  unread?: boolean;
  /**
   * A paused assignment is then not shown as off, though it can still show as running or new.
   */
  own?: boolean;
  /** Shows no state. */
  plain?: boolean;
  /** Leaves the error mark to `AssignmentBadges`. */
  bare?: boolean;
};

/**
 * `plain` skips the state altogether, while `bare` drops only 'err'. An error outranks the other
 * states, so a broken assignment that is also running shows no state with `bare`, not 'run'.
 */
export function AssignmentAvatar({ assignment, size = 48, unread, own, plain, bare }: Props) {
  const state = plain ? null : assignmentAvatarState(assignment, { unread, own });
  return (
    <AgentAvatar
      icon={assignmentIcon(assignment)}
      color={assignmentColor(assignment)}
      size={size}
      state={bare && state === 'err' ? null : state}
    />
  );
}

type BadgesProps = { assignment: Assignment; size: number; shared: boolean };

/** An overlay for an avatar of the same size. */
export function AssignmentBadges({ assignment, size, shared }: BadgesProps) {
  if (!assignment.broken_reason && !shared) return null;
  return (
    <View style={[styles.overlay, { width: size, height: size }]}>
      {assignment.broken_reason ? <AvatarErrBadge /> : null}
      {shared && (
        <View style={[styles.people, assignment.broken_reason ? styles.aside : styles.corner]}>
          <PeopleIcon size={13} color={colors.textSecondary} />
        </View>
      )}
    </View>
  );
}

/**
 * The negative offsets let the people badge stick out past the avatar's edge.
 */
const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  corner: { right: -4 },
  // The error badge has the right corner.
  aside: { left: -4 },
  people: {
    position: 'absolute',
    bottom: -3,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.card,
    borderWidth: 1,
    borderColor: colors.line,
  },
});
