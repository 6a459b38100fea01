/*
 * Picks the screen for a dialog route: the service screen when the given dialog is a service one,
 * else the chat, and nothing while there is no tenant scope.
 */
import type { ScreenProps } from '@/lib/routes';
import { chatTenantKey, chatTenantScope } from '@/session/chatTenant';
import { useMe } from '@/session/me';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { useIsServiceDialog } from '../stores/serviceDialogs';
import { ChatDialogScreen } from './ChatDialogScreen';
import { ServiceDialogScreen } from './service/ServiceDialogScreen';

export default function AgentDialogScreen(props: ScreenProps<'agent-dialog'>) {
  const { orgId, dialogId } = props.params;
  useRouteOrg(orgId, props.navigation);
  const tenant = chatTenantScope(orgId, useMe().userId);
  const isService = useIsServiceDialog(dialogId);
  if (!tenant) return null;
  if (isService && dialogId) return <ServiceDialogScreen {...props} dialogId={dialogId} />;
  // The key remounts the chat when the tenant changes, so its React state isn't carried over.
  return <ChatDialogScreen key={chatTenantKey(tenant)} {...props} tenant={tenant} />;
}
