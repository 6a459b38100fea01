/*
 * Joins the open request, the list of automations and the service calls into the props of the
 * schedule sheet. Saving and deleting go through `saveWithFeedback` and close the sheet only on
 * success. Previews start from the same request on each build, so they share its `contextId`. The
 * preview callbacks are passed only with the API on and a request present.
 */
import { useState } from 'react';
import type { ReportScheduleChange } from '@/api/assistant/reportSchedules';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { sessionGuard } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';
import { refreshFeed } from '@/session/feed';
import { usePoints } from '@/session/points';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import type { Automation, AutomationDraft } from '../schedules/automation';
import { automationTitle } from '../schedules/labels';
import { beginReportBuildActivity } from '../schedules/reportBuildActivity';
import {
  eligibleReportRecipients,
  getReportPreview,
  previewReportSchedule,
  refreshReportSchedules,
  serviceOrgId,
} from '../schedules/reportSchedules';
import { useScheduleReport } from '../schedules/useScheduleReport';
import type { WizardProps } from '../sheet/sheetProps';
import { writeOf, type Automations } from './useAutomations';
import type { PulseWizardRequest, WizardRequests } from './useWizardRequests';

/** The props of the schedule sheet for the open request. */
export function useScheduleWizard(
  { request, visible, close }: WizardRequests,
  automations: Automations,
): WizardProps {
  const t = useT();
  const points = usePoints();
  const [deleting, setDeleting] = useState(false);
  const automation = request?.automation;
  // Its settings can also be saved from a report that was opened from the sheet. A preview shows its own draft.
  const current = automations.list.find(
    ({ id }) => id === automation?.id && !request?.initialPreview,
  );
  // A request in create mode may carry an automation too, when a preview has no schedule yet.
  // Leaving `edited` undefined then makes `save` create a schedule and hides deletion.
  const edited = request?.mode === 'edit' ? automation : undefined;
  const report = useScheduleReport(automation?.id ?? null, visible);

  // The question keeps the `remove` of the render that asked it, where a plain `visible` would be
  // that render's value. This reads the present one.
  const isOpen = useStableCallback(() => visible);

  async function save(draft: AutomationDraft, change?: ReportScheduleChange) {
    const outcome = await saveWithFeedback(() => automations.save(draft, edited, change), {
      saved: apiEnabled ? t('pulse.saved') : undefined,
    });
    // Passes the failure on to the sheet's own handler and skips the closing below, so the input
    // stays on screen.
    if (!outcome.ok) throw outcome.error;
    // Names the request it belongs to, so a slow save can't close a sheet that has since opened
    // for another one.
    close(request);
    // With the API off, `saveWithFeedback` gets no success text, so the message is shown here.
    if (!apiEnabled) showToast(t('pulse.saved'), 'edge');
  }

  async function remove(target: Automation) {
    // A push may have switched the organisation under the question.
    if (!isOpen()) return;
    // Reaches the sheet as `externalBusy`. It is cleared after a failure as well as a success,
    // since this hook outlives the closed sheet.
    setDeleting(true);
    const { ok } = await saveWithFeedback(() => automations.remove(target), {
      saved: t('pulse.deleted'),
    });
    if (ok) close(request);
    setDeleting(false);
  }

  function askToRemove(target: Automation) {
    confirmSheet({
      title: t('pulse.deleteReportConfirm', { name: automationTitle(t, target) }),
      actions: [
        { label: t('common.remove'), destructive: true, onPress: () => void remove(target) },
      ],
    });
  }

  return {
    visible,
    kind: automation?.kind ?? 'scheduled_report',
    mode: request?.mode ?? 'create',
    initialAutomation: current ?? automation,
    initialPreview: request?.initialPreview,
    initialPrompt: request?.initialPrompt,
    initialName: automation ? automationTitle(t, automation) : request?.initialName,
    points,
    recipients: automations.recipients,
    externalBusy: deleting,
    reportHost: report.host,
    onClose: () => close(request),
    onSave: save,
    onDelete: edited && (() => askToRemove(edited)),
    ...(apiEnabled &&
      request && {
        onResolveEligibleRecipients: eligibleReportRecipients,
        onPreview: (draft: AutomationDraft) => startPreview(request, draft),
        onGetPreview: readPreview,
        onOpenReport: report.openReport,
      }),
  };
}

async function startPreview(
  { mode, contextId, automation }: PulseWizardRequest,
  draft: AutomationDraft,
) {
  // Read before the wait, because the current organisation may have changed by the time the
  // preview is back.
  const orgId = serviceOrgId();
  const isSameSession = sessionGuard();
  // `writeOf` runs while the argument is being built, so an invalid draft throws before the
  // request. In create mode `schedule_id` is null even if the request holds an automation.
  const preview = await previewReportSchedule({
    create_schedule: mode === 'create',
    context_id: contextId,
    schedule_id: mode === 'edit' ? (automation?.id ?? null) : null,
    draft: writeOf(draft),
  });
  // If the session changed during the wait, the refresh and the build activity are skipped, but
  // the caller still gets its preview. A failed refresh is ignored, as the build itself has
  // started.
  if (isSameSession()) {
    refreshReportSchedules().catch(() => {});
    beginReportBuildActivity(orgId, preview);
  }
  return preview;
}

/**
 * The refresh isn't awaited and its failure is swallowed, so neither can delay or fail the reading
 * of the preview.
 */
async function readPreview(previewId: string) {
  const preview = await getReportPreview(previewId);
  // No push announces the report in a browser, or with notifications turned off.
  if (preview.status === 'succeeded') refreshFeed().catch(() => {});
  return preview;
}
