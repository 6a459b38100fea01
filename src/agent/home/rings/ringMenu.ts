/*
 * Builds the hold-menu entries for one assignment from its status and ownership. An entry that
 * doesn't apply evaluates to false and is filtered out at the end, so what remains keeps the order
 * of the array literal.
 */
import type { Assignment } from '@/api/agent/assignment';
import { t } from '@/i18n/translate';
import { pauseChoiceLabel, pauseChoices } from '../../labels/pause';
import type { HoldMenuAction } from '../sheets/holdMenu';

export function ringMenu({
  status,
  is_owner,
}: Pick<Assignment, 'status' | 'is_owner'>): HoldMenuAction[] {
  const paused = status === 'paused';
  const subactions = pauseChoices().map((id) => ({ id, title: pauseChoiceLabel(id) }));
  // An owner's paused assignment gives resume, rename, settings, delete; somebody else's unpaused
  // one gives settings, pause, leave.
  return [
    paused && { id: 'resume', title: t('agent.asgResume') },
    is_owner && { id: 'rename', title: t('chat.rename') },
    { id: 'settings', title: t('agent.ringMenuSettings') },
    !paused && { id: 'pause', title: t('agent.ringMenuPause'), subactions },
    is_owner
      ? { id: 'delete', title: t('agent.deleteDialog'), destructive: true }
      : { id: 'leave', title: t('agent.sharedLeave'), destructive: true },
  ].filter((action) => action !== false);
}
