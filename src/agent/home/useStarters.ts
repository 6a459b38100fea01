import type { ChatTenant } from '@/session/chatTenant';
import { useCurrentOrgObject } from '@/session/currentOrg';
import {
  useAgentFocus,
  useAgentSuggestions,
  useAgentSuggestionsState,
  useAgentWatch,
} from '../stores/suggestions';

export type Starters = ReturnType<typeof useStarters>;

/** Everything that the service suggests asking, and the industry that picks our own examples. */
export function useStarters(tenant: ChatTenant, active: boolean) {
  const suggestions = useAgentSuggestions(tenant, active);
  const watch = useAgentWatch(tenant);
  const focus = useAgentFocus(tenant);
  const state = useAgentSuggestionsState(tenant);
  const industry = useCurrentOrgObject()?.industry;
  return { suggestions, watch, focus, state, industry };
}
