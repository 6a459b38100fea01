import { chatAccess } from '../lib/roles';
import { apiEnabled } from '../platform/network/service';
import { useCurrentOrgObject } from '../session/currentOrg';
import { useAgentOpen } from '../session/me';

/** Whether the agents' tab is offered, and whether its scene may be drawn in the current organisation. */
export function useAgentSection() {
  const agentOpen = useAgentOpen();
  const { chatEnabled, chatAllowed } = chatAccess(useCurrentOrgObject());
  const open = apiEnabled && agentOpen;
  return { tabEnabled: open && chatEnabled, sceneAllowed: open && chatAllowed };
}
