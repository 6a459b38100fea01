import { createLatestRequest } from '../../lib/latestRequest';
import { getAgentSection } from '../../profile/agentSection';
import { requestAgentThread } from '../../session/agentIntents';
import { openConversation } from '../../session/chatIntents';
import { setCurrentOrgById } from '../../session/currentOrg';
import { notificationAgentThread, notificationConversationId } from '../../session/feed';
import {
  clearPendingNotifications,
  requestOpenPulseNotification,
  type NotificationIntent,
} from '../../session/notificationIntents';
import { showHomeTab } from './homeTab';

const openings = createLatestRequest();

/** Leads to what a notification is about, in its own organisation. A newer request wins; a failure opens nothing. */
export async function openNotification(intent: NotificationIntent) {
  clearPendingNotifications();
  const isLatest = openings.begin();
  try {
    if (intent.orgId && !(await setCurrentOrgById(intent.orgId))) return;
    if (!isLatest()) return;

    const conversationId = await notificationConversationId(intent.notificationId);
    if (!isLatest()) return;
    if (conversationId) return void openConversation(conversationId);

    const { tabEnabled } = getAgentSection();
    const thread = tabEnabled ? await notificationAgentThread(intent.notificationId) : null;
    if (!isLatest()) return;
    if (thread && requestAgentThread(thread)) return;

    requestOpenPulseNotification(intent);
    showHomeTab('pulse');
  } catch {}
}

/** The home screen is gone: nothing under way may lead anywhere any more. */
export const dropNotification = openings.drop;
