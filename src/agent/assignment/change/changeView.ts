import type {
  Assignment,
  AssignmentLogEntry,
  AssignmentVersion,
  PendingAssignmentChange,
} from '@/api/agent/assignment';
import type { ChangeOutcome } from '../../labels/changeOutcome';

/** The two sides of a change review. */
export type ChangeView = {
  assignment: AssignmentVersion & Pick<Assignment, 'wake'>;
  change: AssignmentVersion & Pick<PendingAssignmentChange, 'summary' | 'wake'>;
};

/** What a card shows once its change is settled; `remembered` is what it showed while the change was pending. */
export function settledView(
  assignment: Assignment,
  { outcome, logged, merged }: ChangeOutcome,
  remembered: ChangeView | null,
): ChangeView | null {
  if (logged && (!merged || remembered)) return loggedView(assignment, logged);
  return outcome === 'applied' ? remembered : null;
}

function loggedView(
  { wake }: Assignment,
  { before, after, summary }: AssignmentLogEntry,
): ChangeView {
  // The stored schedule is the same on both sides, and would hide a change of the time.
  const wakeOf = (version?: AssignmentVersion | null) => ({
    ...wake,
    text: version?.card?.when || wake.text,
  });
  return {
    assignment: { ...before, wake: wakeOf(before) },
    change: { ...after, summary, wake: wakeOf(after) },
  };
}

type Field<Label> = { label: Label; old?: string | null; value?: string | null };

export function changedFields<const Label>(fields: Field<Label>[]) {
  return fields.flatMap(({ label, old, value }) =>
    value && value !== old ? [{ label, old: old ?? '', value }] : [],
  );
}
