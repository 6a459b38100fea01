/*
 * Translates what the service reports about a widget job into texts, times and live activity calls
 * for the chat. The functions keep no state. During a job the edit plan supplies the notice, and
 * at its end the result's plan or a changed scope does. The live activity is begun with the job's
 * own id and later finished through the object that was returned.
 */
import type { WidgetSurface } from '@/api/dashboards/period';
import type { WidgetAgentJob, WidgetEditPlan } from '@/api/dashboards/widgetJobs';
import type { TextKey } from '@/i18n/dictionary';
import { t } from '@/i18n/translate';
import { aiLiveActivityDriver } from '@/platform/system/nativeWidgets';
import { beginAiLiveActivity, liveActivityLink, type AiLiveActivity } from '@/session/liveActivity';
import type { PendingWidgetJob } from './pendingWidgetJob';

/**
 * Codes with a text of their own; `widgetJobFailure` gives others, and a missing code, the general
 * message.
 */
const FAILURES: Record<string, TextKey> = {
  WIDGET_VISUAL_REVIEW_REJECTED: 'editor.visualReviewRejected',
  WIDGET_AGENT_JOB_TIMEOUT: 'editor.jobTimeout',
  WIDGET_EDIT_SCOPE_CONFLICT: 'editor.surfaceScopeConflict',
};

/**
 * Any other status, known or not, counts as still running and keeps the polling going.
 */
export const hasEnded = ({ status }: WidgetAgentJob) =>
  status === 'succeeded' || status === 'failed';

export const widgetJobFailure = (code = '') => t(FAILURES[code] ?? 'common.unexpectedError');

/** Names the surfaces; anything but exactly one counts as both. */
export function surfacesLabel(surfaces: readonly WidgetSurface[]): string {
  if (surfaces.length !== 1) return t('editor.surfaceScopeBoth');
  return t(surfaces[0] === 'desktop' ? 'editor.surfaceScopeDesktop' : 'editor.surfaceScopeMobile');
}

export function editPlanLabel({
  presentation_targets: targets,
  data_change,
}: WidgetEditPlan): string {
  // Without targets the layout is reported as kept, whatever `data_change` says. With desktop as
  // the one target and `data_change` set, the label joins the shared data text and the desktop
  // plan.
  if (targets.length === 0) return t('editor.sharedDataPreservedLayout');
  const presentation = t('editor.presentationPlanLabel', { surfaces: surfacesLabel(targets) });
  return data_change ? `${t('editor.sharedDataLabel')} · ${presentation}` : presentation;
}

/** What a finished job changed; empty when that is just what was asked. */
export function scopeNotice({ result, requested_scope, resolved_scope }: WidgetAgentJob): string {
  // The plan of the result comes before the scope comparison, as it says in more detail what
  // changed.
  if (result?.edit_plan) return editPlanLabel(result.edit_plan);
  // Both scopes must be present; a request for "mobile" resolved to "both" gives the notice.
  const expanded = requested_scope && resolved_scope && requested_scope !== resolved_scope;
  return expanded ? t('editor.surfaceScopeExpanded') : '';
}

/**
 * Times from the job win over the local ones, `askedAt` and `now`.
 */
export function jobTimes(job: WidgetAgentJob, askedAt: string | null, now: Date) {
  const requestedAt = job.created_at ?? askedAt;
  const respondedAt = job.completed_at ?? now.toISOString();
  const elapsed = Date.parse(respondedAt) - Date.parse(requestedAt ?? '');
  // Without a readable request time the difference is NaN and becomes null. Times from different
  // clocks can give a negative one: -2000 becomes 0. A `duration_ms` of 0 from the job is kept.
  const durationMs = job.duration_ms ?? (Number.isNaN(elapsed) ? null : Math.max(0, elapsed));
  return { requestedAt, respondedAt, durationMs };
}

export function beginWidgetActivity(
  { id, orgId, dashboardId, operation }: PendingWidgetJob,
  title: string,
) {
  const isNew = operation === 'create';
  // The record's id is used both as job id and in the link, so the activity and the chat refer to
  // the same job. An edit without a title shows the general editing text.
  return beginAiLiveActivity(aiLiveActivityDriver, {
    jobId: id,
    orgId,
    kind: isNew ? 'widget-create' : 'widget-edit',
    title: isNew ? t('editor.laNewWidgetTitle') : title || t('editor.editingTitle'),
    detail: t(isNew ? 'editor.creatingWidgetTitle' : 'editor.editingTitle'),
    deepLink: liveActivityLink('widget', orgId, dashboardId, id),
  });
}

export function finishWidgetActivity(
  activity: AiLiveActivity,
  { operation }: PendingWidgetJob,
  title: string,
) {
  const isNew = operation === 'create';
  // Not awaited, so the chat does not wait for the system to update the activity.
  void activity.succeed(
    t(isNew ? 'editor.liveActivityWidgetReady' : 'editor.liveActivityChangesReady'),
    t(isNew ? 'editor.liveActivityWidgetSaved' : 'editor.liveActivityWidgetUpdated', { title }),
    t('editor.liveActivityOpen'),
  );
}
