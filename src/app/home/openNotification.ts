import { createLatestRequest } from '@/lib/async/latestRequest';
import { getAgentSection } from '@/session/agentSection';
import { setCurrentOrgById } from '@/session/currentOrg';
import {
  answerNotificationId,
  notificationAgentThread,
  notificationConversationId,
} from '@/session/feed';
import { requestAgentThread } from '@/session/intents/agentIntents';
import { openConversation } from '@/session/intents/chatIntents';
import {
  clearPendingNotifications,
  requestOpenPulseNotification,
  type NotificationIntent,
} from '@/session/intents/notificationIntents';
import {
  clearPendingReportPreview,
  requestOpenPulseReportPreview,
  type ReportPreviewIntent,
} from '@/session/intents/pulseIntents';
import { agentsReplaceChat } from '@/ui/screen/homeTabs';
import { returnHome } from '../navigation/returnHome';
import { showHomeTab } from './homeTab';

const openings = createLatestRequest();

/** Opens a notification's target, switching organisation first. The latest request wins; a failure opens nothing. */
export async function openNotification(intent: NotificationIntent) {
  clearPendingNotifications();
  const isLatest = openings.begin();
  try {
    if (intent.orgId && !(await setCurrentOrgById(intent.orgId))) return;
    if (!isLatest()) return;

    const conversationId = await notificationConversationId(intent.notificationId);
    if (!isLatest()) return;
    const { tabEnabled } = getAgentSection();
    if (conversationId && !agentsReplaceChat({ agentEnabled: tabEnabled })) {
      return returnHome(() => openConversation(conversationId));
    }

    const thread = tabEnabled ? await notificationAgentThread(intent.notificationId) : null;
    if (!isLatest()) return;
    if (thread && requestAgentThread(thread)) return;

    returnHome(() => {
      requestOpenPulseNotification(intent);
      showHomeTab('pulse');
    });
  } catch {}
}

/** Shows the latest answer of a conversation as a notification, where no chat tab could open the conversation. */
export async function openAnswer(conversationId: string) {
  const isLatest = openings.begin();
  const notificationId = await answerNotificationId(conversationId).catch(() => null);
  if (!isLatest()) return;
  if (notificationId) requestOpenPulseNotification({ orgId: null, notificationId });
  showHomeTab('agent');
}

/** Hands a report's preview to the pulse tab, in its own organisation. The latest preview or notification wins. */
export async function openReportPreview(intent: ReportPreviewIntent) {
  clearPendingReportPreview();
  const isLatest = openings.begin();
  const isMember = await setCurrentOrgById(intent.orgId).catch(() => false);
  if (!isMember || !isLatest()) return;
  returnHome(() => {
    requestOpenPulseReportPreview(intent);
    showHomeTab('pulse');
  });
}

/** Call when the home screen unmounts: cancels any opening in flight. */
export const dropNotification = openings.drop;
