import { answerNotificationId } from '@/session/feed';
import { requestOpenPulseNotification } from '@/session/intents/notificationIntents';
import { openings } from '../destinations/openings';
import { showHomeTab } from './homeTab';

/** Shows the latest answer of a conversation as a notification, where no chat tab could open the conversation. */
export async function openAnswer(conversationId: string) {
  const isLatest = openings.begin();
  const notificationId = await answerNotificationId(conversationId).catch(() => null);
  if (!isLatest()) return;
  if (notificationId) requestOpenPulseNotification({ orgId: null, notificationId });
  showHomeTab('agent');
}
