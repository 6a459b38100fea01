/*
 * Joins the current organisation and user into one tenant and mounts the agent home for it,
 * passing on whether the scene is active.
 */
import { chatTenantKey, chatTenantScope } from '@/session/chatTenant';
import { useCurrentOrgId } from '@/session/currentOrg';
import { useMe } from '@/session/me';
import { ScreenSpinner } from '@/ui/lazy/ScreenSpinner';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { AgentHome } from './home/AgentHome';

/** The agent tab. Another organisation or user gets a new home. */
export default function AgentScreen() {
  const tenant = chatTenantScope(useCurrentOrgId(), useMe().userId);
  const active = useSceneActive();
  // Without a tenant there is nothing to key the home by, so it waits.
  if (!tenant) return <ScreenSpinner />;
  return <AgentHome key={chatTenantKey(tenant)} tenant={tenant} active={active} />;
}
