import { chatTenantKey, chatTenantScope } from '../session/chatTenant';
import { useCurrentOrgId } from '../session/currentOrg';
import { useMe } from '../session/me';
import { SceneActiveProvider, useSceneActive } from '../ui/motion/sceneActivity';
import { useScreenFocused } from '../ui/navigation/screenFocus';
import { ScreenSpinner } from '../ui/lazy/ScreenSpinner';
import { AgentHome } from './home/AgentHome';

/** The agent tab. Another organisation or user gets a new home. */
export default function AgentScreen() {
  const tenant = chatTenantScope(useCurrentOrgId(), useMe().userId);
  const focused = useScreenFocused();
  const active = useSceneActive() && focused;
  if (!tenant) return <ScreenSpinner />;
  return (
    <SceneActiveProvider active={active}>
      <AgentHome key={chatTenantKey(tenant)} tenant={tenant} active={active} />
    </SceneActiveProvider>
  );
}
