/*
 * Puts up a chip that runs the assignment straight away, and renders nothing unless the change
 * counts as applied and not merged.
 */
import { useT } from '@/i18n/translate';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { Chip } from '@/ui/controls/Chip';
import { runAssignmentNow } from '../../actions/assignmentActions';
import { changeOutcome } from '../../labels/changeOutcome';
import { useAssignment } from '../../stores/assignments';

type Props = { orgId: string; assignmentId: string; changeId: string };

/** Once the review's edits are applied, offers today's deck with them. */
export function RebuildToday({ orgId, assignmentId, changeId }: Props) {
  const t = useT();
  const assignment = useAssignment(assignmentId);
  const [busy, whileRebuilding] = useSingleFlight();
  // Stays below the hooks: React needs the same hooks in the same order on each render.
  if (!assignment || assignment.status === 'deleted') return null;
  const { outcome, merged } = changeOutcome(assignment, changeId);
  if (outcome !== 'applied' || merged) return null;

  // A run started elsewhere also disables the chip, through assignment.running, while busy covers
  // the one started here.
  const rebuild = () =>
    whileRebuilding(() => runAssignmentNow(orgId, assignmentId, t('agent.reviewRebuilding')));
  return (
    <Chip
      label={t('agent.reviewRebuildToday')}
      haptic={false}
      disabled={busy || assignment.running}
      onPress={rebuild}
    />
  );
}
