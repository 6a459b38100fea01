/*
 * Takes a parsed live activity link to the place it concerns. Chat and widget links first ask the
 * service for the job, and a failed request counts as no result, so a tap made offline still leads
 * somewhere. Chat, widget and dashboard targets then pass through `returnHome`, which may ask
 * about unsent input before it opens them; agent threads and report previews are requested
 * directly.
 */
import { chat } from '@/api/assistant/chat';
import { widgets } from '@/api/dashboards/widgets';
import { requestAgentThread } from '@/session/intents/agentIntents';
import { openConversation, requestChatTab } from '@/session/intents/chatIntents';
import {
  requestOpenDashboardEditor,
  requestOpenWidgetResult,
} from '@/session/intents/dashboardIntents';
import { requestOpenReportPreview } from '@/session/intents/pulseIntents';
import { returnHome } from '../navigation/returnHome';
import type { LiveActivityLink } from './liveActivityLink';

/** Opens what the job has made by now, or the place where it is under way. */
export async function openLiveActivity(link: LiveActivityLink): Promise<void> {
  switch (link.kind) {
    case 'chat': {
      const job = await chat.job(link.orgId, link.jobId).catch(() => null);
      // A job that is still running, has failed or couldn't be fetched gives no conversation, and
      // the chat tab opens instead.
      const conversation = job?.status === 'succeeded' && job.result?.conversation_id;
      return returnHome(() => (conversation ? openConversation(conversation) : requestChatTab()));
    }
    case 'widget': {
      const job = await widgets.agentJob(link.orgId, link.jobId).catch(() => null);
      const widget = job?.status === 'succeeded' && job.result?.widget_id;
      return returnHome(() => requestOpenWidgetResult(link.dashboardId, widget || ''));
    }
    case 'dashboard':
      return returnHome(() => requestOpenDashboardEditor(link.dashboardId));
    case 'agent':
      return void requestAgentThread({
        dialogId: link.dialogId,
        assignmentId: null,
        messageId: null,
      });
    case 'report':
      return requestOpenReportPreview({
        orgId: link.orgId,
        notificationId: null,
        previewId: link.previewId,
      });
  }
}
