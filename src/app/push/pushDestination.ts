/*
 * Reads a notification's untyped data in two ways: `pushDestination` decides what to open and
 * `pushOpenTarget` what to record. Both check each field for a non-empty string first, so
 * malformed data ends in null and not in an exception.
 */
import { agentThreadTarget } from '@/session/intents/agentIntents';
import type { Destination } from '../destinations/destination';

type PushPayload = Record<string, unknown>;

/** Where a notification leads; null for one that opens nothing. */
export function pushDestination(data: PushPayload): Destination | null {
  const { kind } = data;
  const orgId = textOf(data.org_id);
  const notificationId = textOf(data.notification_id);
  if (kind === 'dashboard' && isText(data.dash)) {
    return { opens: 'dashboard', orgId, id: data.dash };
  }
  if (kind === 'dashboard-change' && isText(data.dash)) {
    return { opens: 'dashboardEditor', orgId, id: data.dash };
  }
  if (kind === 'conversation' && isText(data.id)) {
    return { opens: 'conversation', orgId, id: data.id };
  }
  // Comes before the general trigger case below, so a trigger falls back to its notification only
  // when it names no thread.
  const thread = kind === 'trigger' ? agentThreadTarget(data) : null;
  if (thread) return { opens: 'agentThread', orgId, thread };
  // Must precede the `isReport` check, which also matches this kind. Without an organisation or a
  // preview id it opens nothing.
  if (kind === 'report_preview') {
    if (!orgId || !isText(data.preview_id)) return null;
    return { opens: 'reportPreview', orgId, previewId: data.preview_id, notificationId };
  }
  // A report opens even without a notification id, whereas a trigger needs one.
  if (isReport(kind) || (kind === 'trigger' && notificationId)) {
    return { opens: 'notification', orgId, notificationId };
  }
  return null;
}

export type PushOpenTarget = {
  target: 'notification' | 'conversation' | 'dashboard';
  id: string;
};

/** What analytics and the activity log record about an opened notification. */
export function pushOpenTarget(data: PushPayload): PushOpenTarget | null {
  // Triggers get no target here, so they aren't recorded although they may open something.
  const target = isReport(data.kind)
    ? 'notification'
    : data.kind === 'conversation'
      ? 'conversation'
      : data.kind === 'dashboard' || data.kind === 'dashboard-change'
        ? 'dashboard'
        : null;
  const ids = { notification: data.notification_id, conversation: data.id, dashboard: data.dash };
  // For `{ kind: 'dashboard', dash: 'd1' }` this picks `d1`.
  const id = target && ids[target];
  return target && isText(id) ? { target, id } : null;
}

const isReport = (kind: unknown) =>
  kind === 'ai_report' || kind === 'source_health' || kind === 'report_preview';

function isText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}

const textOf = (value: unknown) => (isText(value) ? value : null);
