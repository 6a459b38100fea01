import { getAgentSection } from '@/session/agentSection';
import { notificationAgentThread, notificationConversationId } from '@/session/feed';
import { agentsReplaceChat } from '@/ui/screen/homeTabs';
import type { Destination, Target } from './destination';

/** What a destination of the current organisation shows. Only the service knows that of a notification or a job. */
export async function findTarget(destination: Destination): Promise<Target> {
  switch (destination.opens) {
    case 'notification':
      return (await announcedBy(destination.notificationId).catch(() => null)) ?? destination;
    case 'agentThread':
      // Nothing would open without the tab, until another organisation has it.
      return getAgentSection().tabEnabled
        ? destination
        : { opens: 'notification', notificationId: null };
    case 'chatJob': {
      const id = await resultOf(destination.opens, destination);
      return id ? { opens: 'conversation', id } : { opens: 'chat' };
    }
    case 'widgetJob': {
      const widgetId = await resultOf(destination.opens, destination);
      return { opens: 'widget', dashboardId: destination.dashboardId, widgetId };
    }
    default:
      return destination;
  }
}

/** What a notification is about, where that has a place of its own. */
async function announcedBy(notificationId: string | null): Promise<Target | null> {
  const id = await notificationConversationId(notificationId);
  const agentEnabled = getAgentSection().tabEnabled;
  if (id && !agentsReplaceChat({ agentEnabled })) return { opens: 'conversation', id };
  const thread = agentEnabled ? await notificationAgentThread(notificationId) : null;
  return thread && { opens: 'agentThread', thread };
}

/** Null while the job runs, after a failure and without a connection. */
async function resultOf(
  opens: 'chatJob' | 'widgetJob',
  { orgId, jobId }: { orgId: string | null; jobId: string },
): Promise<string | null> {
  try {
    // Lazy: it needs the chat's and the editor's endpoints, which no start does.
    const { resultOfJob } = await import('./resultOfJob');
    return orgId && (await resultOfJob(opens, orgId, jobId));
  } catch {
    return null;
  }
}
