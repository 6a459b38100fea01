import type { Assignment, AssignmentLogEntry } from '@/api/agent/assignment';
import type { AgentMessage } from '@/api/agent/message';

export type ChangeOutcome = {
  outcome: 'pending' | 'merged' | 'applied' | 'kept' | 'replaced';
  logged: AssignmentLogEntry | null;
  /** The change went into another one. */
  merged: boolean;
};

/** What has become of a change that an answer card proposed. */
export function changeOutcome(assignment: Assignment, changeId: string): ChangeOutcome {
  const { pending_change: pending, change_log: log, applied_change_ids } = assignment;
  if (pending) {
    // A null `card_at` says that no card shows the change; without the field, its own card does.
    const shownId = pending.card_at === undefined ? pending.id : pending.card_at?.change_id;
    if (changeId === shownId) return { outcome: 'pending', logged: null, merged: false };
    if (changeId === pending.id || pending.merged_ids.includes(changeId)) {
      return { outcome: 'merged', logged: null, merged: true };
    }
  }
  const logged =
    log.find(({ id }) => id === changeId) ??
    log.find(({ merged_ids }) => merged_ids.includes(changeId));
  if (logged) {
    const outcome = logged.outcome === 'applied' ? 'applied' : 'kept';
    return { outcome, logged, merged: logged.id !== changeId };
  }
  const outcome = applied_change_ids.includes(changeId) ? 'applied' : 'replaced';
  return { outcome, logged: null, merged: false };
}

/** Where the card of a merged change points; `text` and `action` are text keys. */
export function mergedHome({ pending_change }: Assignment, dialogId: string | null) {
  const place = pending_change?.card_at;
  const target = place?.dialog_id ? { changeId: place.change_id, dialogId: place.dialog_id } : null;
  return target?.dialogId === dialogId
    ? ({ text: 'agent.changeMerged', action: 'agent.changeShow', target } as const)
    : ({ text: 'agent.changeMergedElsewhere', action: 'agent.asgOpen', target } as const);
}

export function carriesChange({ answer }: AgentMessage, changeId: string): boolean {
  const inCard = answer?.assignments?.some(({ change_id }) => change_id === changeId) ?? false;
  return inCard || answer?.review?.change?.id === changeId;
}
