import type { Assignment } from '@/api/agent/assignment';
import type { AvatarState } from '@/looks/avatars/AgentAvatar';
import { isAssignmentIcon } from '@/looks/catalogue/agentIcons';
import { isIconColor } from '@/looks/color/palette';

const FALLBACK_COLORS = ['blue', 'violet', 'teal', 'coral', 'amber', 'graphite'];

export function assignmentIcon({ icon, wake }: Pick<Assignment, 'icon' | 'wake'>): string {
  if (isAssignmentIcon(icon)) return icon;
  return wake.kind === 'event' ? 'bolt' : 'report';
}

/** Its own colour, or one that its id picks, the same on every device. */
export function assignmentColor({ id, color }: Pick<Assignment, 'id' | 'color'>): string {
  if (isIconColor(color)) return color;
  const hash = id.split('').reduce((sum, unit) => (sum * 31 + unit.charCodeAt(0)) >>> 0, 0);
  return FALLBACK_COLORS[hash % FALLBACK_COLORS.length] ?? 'blue';
}

/** `own` keeps the assignment's own look while it is paused. */
export function assignmentAvatarState(
  { broken_reason, status, running }: Assignment,
  { unread = false, own = false } = {},
): AvatarState {
  if (broken_reason) return 'err';
  if (!own && status === 'paused') return 'off';
  if (running) return 'run';
  return unread ? 'new' : null;
}
