import { chatAccess } from '@/lib/roles';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgObject, useCurrentOrgObject } from './currentOrg';
import { getMe, useAgentOpen } from './me';

/** Whether the agent tab is offered, and whether it may render in the current organisation. */
export function useAgentSection() {
  return agentSection(useAgentOpen(), useCurrentOrgObject());
}

/** The same outside a render, for code that has just switched the organisation. */
export function getAgentSection() {
  return agentSection(getMe().agentOpen === true, getCurrentOrgObject());
}

function agentSection(agentOpen: boolean, org: Parameters<typeof chatAccess>[0]) {
  const { chatEnabled, chatAllowed } = chatAccess(org);
  const open = apiEnabled && agentOpen;
  return { tabEnabled: open && chatEnabled, sceneAllowed: open && chatAllowed };
}
