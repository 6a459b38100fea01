/*
 * Renders the header's subtitle: the short title of the agent that the island follows and what it
 * is doing, or the fallback text. The fallback also appears when the followed agent is no longer
 * in the list or its activity is empty.
 */
import type { Assignment } from '@/api/agent/assignment';
import { useLocale } from '@/i18n/locale';
import { AppText } from '@/ui/text/AppText';
import { agentHeaderStyles } from '../kit/AgentHeader';
import { assignmentShortTitle } from '../labels/assignmentLabels';
import { useIslandLead } from './islandLead';

type Props = { assignments: readonly Assignment[]; fallback: string };

export function IslandLeadSubtitle({ assignments, fallback }: Props) {
  const lead = useIslandLead();
  // The island speaks only Russian.
  const doing = useLocale() === 'ru' && lead?.doing;
  const assignment = assignments.find(({ id }) => id === lead?.id);
  return (
    <AppText numberOfLines={1} style={agentHeaderStyles.subtitle}>
      {assignment && doing ? `${assignmentShortTitle(assignment)}: ${doing}` : fallback}
    </AppText>
  );
}
