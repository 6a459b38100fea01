/*
 * Opens a system live activity for a dashboard change job, with a title made from the prompt and a
 * link back to the dashboard and job.
 */
import { t } from '@/i18n/translate';
import { aiLiveActivityDriver } from '@/platform/system/nativeWidgets';
import { beginAiLiveActivity, liveActivityLink, liveActivityTitle } from '@/session/liveActivity';

type NewJob = { orgId: string; dashboardId: string; jobId: string; prompt: string };

/** Starts the job's live activity; from then on the service updates it. */
export function beginDashboardChangeActivity({ orgId, dashboardId, jobId, prompt }: NewJob) {
  const activity = beginAiLiveActivity(aiLiveActivityDriver, {
    jobId,
    orgId,
    kind: 'dashboard-change',
    title: liveActivityTitle(prompt),
    detail: t('editor.laDashboardPlanDetail'),
    deepLink: liveActivityLink('dashboard', orgId, dashboardId, jobId),
  });
  // Comes after the start because it needs the activity's handle, which the caller also gets.
  activity.handoffToServer();
  return activity;
}
