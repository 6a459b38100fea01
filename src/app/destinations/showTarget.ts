/*
 * Turns a target into a pending request that the tab in question picks up. Requests left by
 * earlier openings are cleared first, then the one for this kind of target is posted.
 * Notifications and report previews also switch to the pulse tab here, while the other kinds only
 * post their request.
 */
import { clearPendingAgentThread, requestAgentThread } from '@/session/intents/agentIntents';
import {
  clearPendingChatTab,
  clearPendingConversation,
  openConversation,
  requestChatTab,
} from '@/session/intents/chatIntents';
import {
  clearPendingDashboard,
  clearPendingDashboardEditor,
  clearPendingWidgetResult,
  requestOpenDashboard,
  requestOpenDashboardEditor,
  requestOpenWidgetResult,
} from '@/session/intents/dashboardIntents';
import {
  clearPendingPulseNotification,
  requestOpenPulseNotification,
} from '@/session/intents/notificationIntents';
import {
  clearPendingPulseReportPreview,
  requestOpenPulseReportPreview,
} from '@/session/intents/pulseIntents';
import { showHomeTab } from '../home/homeTab';
import type { Target } from './destination';

/** Hands the target to the tab that shows it. */
export function showTarget(target: Target, orgId: string) {
  // An older one that still waits for its list would open over this one.
  dropOlderRequests();
  switch (target.opens) {
    case 'dashboard':
      return requestOpenDashboard(target.id);
    case 'dashboardEditor':
      return requestOpenDashboardEditor(target.id);
    case 'widget':
      // `widgetId` is null when a widget job has given no result; the dashboard is still requested
      // then.
      return requestOpenWidgetResult(target.dashboardId, target.widgetId ?? '');
    case 'conversation':
      return openConversation(target.id);
    case 'chat':
      return requestChatTab();
    case 'agentThread':
      // The result can be ignored, since `findTarget` has already replaced a thread that has no
      // tab.
      return void requestAgentThread(target.thread);
    case 'notification':
      requestOpenPulseNotification({ ...target, orgId });
      return showHomeTab('pulse');
    case 'reportPreview':
      requestOpenPulseReportPreview({ ...target, orgId });
      return showHomeTab('pulse');
  }
}

/**
 * Clears every kind and not just the target's own, as a waiting conversation could otherwise open
 * over a new dashboard. A new kind of request has to be added here.
 */
function dropOlderRequests() {
  clearPendingDashboard();
  clearPendingDashboardEditor();
  clearPendingWidgetResult();
  clearPendingConversation();
  clearPendingChatTab();
  clearPendingAgentThread();
  clearPendingPulseNotification();
  clearPendingPulseReportPreview();
}
