/*
 * Reads an untyped notification payload twice: once to decide what opens, once to name what is
 * recorded about the opening. The two answers can differ, as a trigger may open a thread or a
 * notification while `pushOpenTarget` gives null for it. The ids read here must be non-empty
 * strings, so a malformed payload ends in null or in an intent with null fields, not in an
 * exception from these checks.
 */
import { agentThreadTarget } from '@/session/intents/agentIntents';
import type { AgentThreadTarget } from '@/session/intents/agentIntents';
import type { NotificationIntent } from '@/session/intents/notificationIntents';
import type { ReportPreviewIntent } from '@/session/intents/pulseIntents';

/** A notification's target. The first two need their organisation to be current. */
export type PushTarget =
  | { opens: 'dashboard' | 'dashboardEditor' | 'conversation'; id: string }
  | { opens: 'agentThread'; thread: AgentThreadTarget }
  | { opens: 'reportPreview'; intent: ReportPreviewIntent }
  | { opens: 'notification'; intent: NotificationIntent };

type PushPayload = Record<string, unknown>;

export function pushTarget(data: PushPayload): PushTarget | null {
  const { kind } = data;
  if (kind === 'dashboard' && isText(data.dash)) return { opens: 'dashboard', id: data.dash };
  if (kind === 'dashboard-change' && isText(data.dash)) {
    return { opens: 'dashboardEditor', id: data.dash };
  }
  if (kind === 'conversation' && isText(data.id)) return { opens: 'conversation', id: data.id };
  // A trigger prefers its agent thread. Without one it falls through to the notification branch
  // below, so this has to stay ahead of it.
  const thread = kind === 'trigger' ? agentThreadTarget(data) : null;
  if (thread) return { opens: 'agentThread', thread };
  if (kind === 'report_preview') {
    // Returns at once although `isReport` also accepts this kind: a preview without its ids opens
    // nothing, even if it has a notification id.
    if (!isText(data.org_id) || !isText(data.preview_id)) return null;
    const intent = {
      orgId: data.org_id,
      notificationId: textOf(data.notification_id),
      previewId: data.preview_id,
    };
    return { opens: 'reportPreview', intent };
  }
  // Reports open even without a notification id and then carry null; a trigger needs one.
  if (isReport(kind) || (kind === 'trigger' && isText(data.notification_id))) {
    const intent = { orgId: textOf(data.org_id), notificationId: textOf(data.notification_id) };
    return { opens: 'notification', intent };
  }
  return null;
}

/** The organisation that must be current before the target opens; null where that is settled later or not at all. */
export function organisationOf(data: PushPayload, target: PushTarget): string | null {
  // Targets with an `intent` carry their organisation inside it where they have one. For the
  // others a missing or empty `org_id` becomes null.
  return 'intent' in target ? null : textOf(data.org_id);
}

export type PushOpenTarget = {
  target: 'notification' | 'conversation' | 'dashboard';
  id: string;
};

/** What analytics and the activity log record about an opened notification. */
export function pushOpenTarget(data: PushPayload): PushOpenTarget | null {
  const target = isReport(data.kind)
    ? 'notification'
    : data.kind === 'conversation'
      ? 'conversation'
      : data.kind === 'dashboard' || data.kind === 'dashboard-change'
        ? 'dashboard'
        : null;
  // A report preview is recorded under its notification id, not its preview id.
  const ids = { notification: data.notification_id, conversation: data.id, dashboard: data.dash };
  const id = target && ids[target];
  return target && isText(id) ? { target, id } : null;
}

const isReport = (kind: unknown) =>
  kind === 'ai_report' || kind === 'source_health' || kind === 'report_preview';

function isText(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}

const textOf = (value: unknown) => (isText(value) ? value : null);
