import type { ReportPreview } from '@/api/assistant/reportSchedules';
import { t } from '@/i18n/translate';
import { aiLiveActivityDriver, supportsReportLiveActivity } from '@/platform/system/nativeWidgets';
import {
  beginAiLiveActivity,
  liveActivityLink,
  liveActivityTitle,
  type AiLiveActivity,
} from '@/session/liveActivity';

// Survives logout: job ids are unique, and the phone may still show their activities.
const started = new Set<string>();

export const isBuilding = (preview: ReportPreview | null | undefined) =>
  preview?.status === 'pending' || preview?.status === 'running';

/** A retry keeps the preview's id, but gets an activity of its own. */
export function reportBuildJobId({ id, attempt }: ReportPreview): string {
  return attempt ? `${id}-${attempt}` : id;
}

/** Starts the build's live activity and leaves it to the service; null when there is none to start. */
export function beginReportBuildActivity(
  orgId: string,
  preview: ReportPreview,
): AiLiveActivity | null {
  const jobId = reportBuildJobId(preview);
  if (!supportsReportLiveActivity() || started.has(jobId)) return null;
  if (!isBuilding(preview) || !preview.draft.presentation_enabled) return null;
  started.add(jobId);
  const activity = beginAiLiveActivity(aiLiveActivityDriver, {
    jobId,
    orgId,
    kind: 'report-build',
    title: liveActivityTitle(preview.draft.name) || t('schedule.laTitle'),
    detail: t('schedule.laDetail'),
    deepLink: liveActivityLink('report', orgId, preview.id),
  });
  activity.handoffToServer();
  return activity;
}
