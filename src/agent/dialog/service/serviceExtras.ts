import type { AgentAnswer } from '@/api/agent/answer';
import { openWhatsNew, WHATS_NEW_RELEASE } from '@/release/whatsNew/whatsNew';
import { AGENT_ONLY_BUILD } from '@/ui/screen/homeTabs';

const WHATS_NEW_AGENTS = {
  release: 'agents-2026-11',
  label: 'release.broadcast.button',
  run: openWhatsNew,
} as const;

/**
 * The cover and action of a service message that this client knows. Both tell that the chat and pulse tabs were merged,
 * so neither is for a build that keeps them. An old message can't open a newer tour.
 */
export function serviceExtras(extras: AgentAnswer['service'] | undefined) {
  if (!AGENT_ONLY_BUILD) return { cover: null, action: null };
  const isCurrent = WHATS_NEW_AGENTS.release === WHATS_NEW_RELEASE;
  return {
    cover: extras?.cover === 'tabs_merge' ? extras.cover : null,
    action: extras?.action === 'whats_new_agents' && isCurrent ? WHATS_NEW_AGENTS : null,
  };
}
