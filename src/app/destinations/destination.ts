import type { AgentThreadTarget } from '@/session/intents/agentIntents';

/** What a tab or a pushed screen can show. */
export type Target =
  | { opens: 'dashboard' | 'dashboardEditor' | 'conversation'; id: string }
  | { opens: 'chat' }
  /** Without a widget's id, its dashboard alone. */
  | { opens: 'widget'; dashboardId: string; widgetId: string | null }
  | { opens: 'agentThread'; thread: AgentThreadTarget }
  | { opens: 'notification'; notificationId: string | null }
  | { opens: 'reportPreview'; previewId: string; notificationId: string | null };

/** What a job has made by now, or the place where it is under way. */
export type JobResult =
  | { opens: 'chatJob'; jobId: string }
  | { opens: 'widgetJob'; dashboardId: string; jobId: string };

/** Where a link or a notification leads. Its organisation has to be current for that; null is whichever is. */
export type Destination = { orgId: string | null } & (Target | JobResult);
