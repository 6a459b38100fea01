/*
 * Turns requests posted by other features into a switch of the home tab, an agent thread or a
 * callback to the parent. The effects run again when a request or a flag they depend on changes,
 * so a request that has to wait is taken up later. Chat requests wait for the role to be settled,
 * and are then dropped or routed to the chat or to the agent that replaces it. Apart from the
 * requests, the hook polls the notification feed and leaves a tab that the flags have made
 * unavailable.
 */
import { useEffect } from 'react';
import { openAgentThread } from '@/agent/openAgentThread';
import { canManageOperationalData, pendingChatAction } from '@/lib/roles';
import { currentChatTenantScope, sameChatTenant } from '@/session/chatTenant';
import { getCurrentOrgObject, useCurrentOrgId, useCurrentOrgObject } from '@/session/currentOrg';
import { installNotificationFeedSync, refreshFeed } from '@/session/feed';
import { usePendingAgentThread } from '@/session/intents/agentIntents';
import {
  clearPendingChat,
  clearPendingChatTab,
  clearPendingConversation,
  usePendingChat,
  usePendingChatTab,
  usePendingConversation,
  type ChatQuestionIntent,
} from '@/session/intents/chatIntents';
import {
  usePendingDashboard,
  usePendingDashboardEditor,
  usePendingWidgetAgent,
  usePendingWidgetResult,
} from '@/session/intents/dashboardIntents';
import {
  clearPendingOrglessOnboarding,
  usePendingOrglessOnboarding,
  usePendingSetup,
} from '@/session/intents/onboardingIntents';
import {
  consumeScheduleDraft,
  pulseScheduleDraftStore,
  scheduleDraftStore,
} from '@/session/intents/pulseIntents';
import { getOrganizations } from '@/session/organisations';
import { agentsReplaceChat, fallbackTab, isTabAvailable } from '@/ui/screen/homeTabs';
import { closeSheets } from '@/ui/sheet/openSheets';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import { showHomeTab, useHomeTab } from './homeTab';
import { openAnswer } from './openAnswer';

/** No push announces what comes in a browser, or of the kinds that are turned off. */
const FEED_POLL_MS = 60_000;

type Inputs = {
  chatEnabled: boolean;
  agentEnabled: boolean;
  onSetUp: () => void;
  onLeftLastOrg: () => void;
};

/**
 * Consumes other features' intents. The order matters: of several pending at once, the last one here picks the tab.
 */
export function useHomeRequests({ chatEnabled, agentEnabled, onSetUp, onLeftLastOrg }: Inputs) {
  const orgId = useCurrentOrgId();
  const chatAction = pendingChatAction(useCurrentOrgObject()?.role);

  useEffect(installNotificationFeedSync, []);
  useForegroundPoll(refreshFeed, { enabled: true, intervalMs: FEED_POLL_MS, restartKey: orgId });

  const scheduleDraft = scheduleDraftStore.usePending();
  useEffect(() => {
    // Consumed before the role is checked, so a draft that the role forbids is used up and does
    // not turn up later.
    const draft = scheduleDraft && consumeScheduleDraft(currentChatTenantScope());
    if (!draft || !canManageOperationalData(getCurrentOrgObject()?.role)) return;
    pulseScheduleDraftStore.post(draft);
    showHomeTab('pulse');
  }, [scheduleDraft]);

  const agentsAnswer = agentsReplaceChat({ agentEnabled });
  const question = usePendingChat();
  const chatTab = usePendingChatTab();
  useEffect(() => {
    // 'wait' leaves both requests pending. As chatAction is a dependency, the effect runs again
    // once the role has settled it.
    if (chatAction === 'wait' || (!question && !chatTab)) return;
    if (chatTab) clearPendingChatTab();
    // The question stays pending only when the chat tab is about to be shown. It is cleared when
    // the role refuses it, and also when askAgent takes it, which works on the value this render
    // has captured.
    if (chatAction !== 'open' || agentsAnswer) clearPendingChat();
    if (chatAction !== 'open') return;
    if (question && agentsAnswer) askAgent(question);
    else showHomeTab('chat');
  }, [question, chatTab, chatAction, agentsAnswer]);

  const conversation = usePendingConversation();
  useEffect(() => {
    if (chatAction === 'wait' || !conversation) return;
    // Same rule as for a question: the conversation stays pending for the chat tab, and is cleared
    // if refused or passed to openAnswer.
    if (chatAction !== 'open' || agentsAnswer) clearPendingConversation();
    if (chatAction !== 'open') return;
    if (agentsAnswer) void openAnswer(conversation);
    else showHomeTab('chat');
  }, [conversation, chatAction, agentsAnswer]);

  const thread = usePendingAgentThread();
  useEffect(() => {
    // While the agent is off the thread stays pending, and turning agentEnabled on brings it up.
    // Nothing here clears it.
    if (!thread || !agentEnabled) return;
    // On a phone they would cover the thread.
    closeSheets();
    showHomeTab('agent');
  }, [thread, agentEnabled]);

  const tab = useHomeTab();
  useEffect(() => {
    const flags = { chatEnabled, agentEnabled };
    if (!isTabAvailable(tab, flags)) showHomeTab(fallbackTab(tab, flags));
  }, [tab, chatEnabled, agentEnabled]);

  useShownOnReports(usePendingDashboard());
  useShownOnReports(usePendingWidgetResult());
  useShownOnReports(usePendingWidgetAgent());
  useShownOnReports(usePendingDashboardEditor());

  // The set-up takes the request itself.
  const setup = usePendingSetup();
  // onSetUp is a dependency too, so a parent that passes a new function while the request is
  // pending gets called again.
  useEffect(() => {
    if (setup) onSetUp();
  }, [setup, onSetUp]);

  const leftLastOrg = usePendingOrglessOnboarding();
  useEffect(() => {
    if (!leftLastOrg) return;
    clearPendingOrglessOnboarding();
    // Two returns in a row post it twice: the second one would wait here until there is an organisation again.
    if (getOrganizations().length === 0) onLeftLastOrg();
  }, [leftLastOrg, onLeftLastOrg]);
}

/**
 * Drops a question asked in another tenant than the current one, for instance when the
 * organisation was switched while the question was pending.
 */
function askAgent({ text, tenant }: ChatQuestionIntent) {
  if (!sameChatTenant(tenant, currentChatTenantScope())) return;
  openAgentThread({ orgId: tenant.orgId, question: text });
}

/** The dashboard screen consumes the intent itself once it is visible. */
function useShownOnReports(request: unknown) {
  // Depends on the request alone: a new one switches the tab, its clearing does nothing, and the
  // user can leave the tab while it is still pending.
  useEffect(() => {
    if (request) showHomeTab('reports');
  }, [request]);
}
