/*
 * Refreshes the schedules, points and members for a visible panel, finds one schedule by its id
 * and shows it in the edit sheet. Saving sends the change and closes the panel once it has
 * succeeded. The sheet fills itself from the stores' hooks, and the load only tells it whether to
 * wait, show an error or go ahead.
 */
import type { ReportScheduleChange } from '@/api/assistant/reportSchedules';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import type { ReportSettingsPanelProps } from '@/reports/deckEditor/reportSettingsSlot';
import { useCurrentOrgId } from '@/session/currentOrg';
import { useOrgMembers } from '@/session/members';
import { usePoints } from '@/session/points';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import type { AutomationDraft } from './schedules/automation';
import { recipientsOf } from './schedules/recipients';
import {
  eligibleReportRecipients,
  refreshReportSchedules,
  updateReportSchedule,
  useReportSchedules,
} from './schedules/reportSchedules';
import { refreshPointsAndMembers } from './schedules/scheduleData';
import { scheduleToAutomation } from './schedules/scheduleDraft';
import { useScheduleReport } from './schedules/useScheduleReport';
import { ReportScheduleSheet } from './sheet/ReportScheduleSheet';

/** The schedule sheet as the deck editor opens it: it knows only the schedule's id. */
export default function ReportSettingsPanel({
  visible,
  scheduleId,
  onClose,
}: ReportSettingsPanelProps) {
  const t = useT();
  const orgId = useCurrentOrgId();
  // The key is null while the panel is hidden. Both refreshes must succeed, since one rejection
  // fails the whole load.
  const load = useLoad(visible ? orgId : null, () =>
    Promise.all([refreshReportSchedules(), refreshPointsAndMembers()]),
  );
  const schedule = useReportSchedules().find(({ id }) => id === scheduleId);
  const points = usePoints();
  const members = useOrgMembers();
  const toRecipients = useLocalized(recipientsOf);
  const report = useScheduleReport(scheduleId, visible);

  // The draft is ignored, because the update takes only the change. Without a schedule or a change
  // nothing is sent and the panel stays open.
  async function save(_: AutomationDraft, change?: ReportScheduleChange) {
    if (!schedule || !change) return;
    const outcome = await saveWithFeedback(() => updateReportSchedule(schedule.id, change), {
      saved: t('pulse.saved'),
    });
    // Throwing rejects the promise that the sheet got from onSave, and keeps onClose from running
    // after a failed save.
    if (!outcome.ok) throw outcome.error;
    onClose();
  }

  // A load can succeed without this schedule among the results. That is passed on as an error,
  // since the sheet would otherwise be ready with no automation to edit.
  return (
    <ReportScheduleSheet
      visible={visible}
      scaleApp={false}
      mode="edit"
      loadStatus={load.status === 'ready' && !schedule ? 'error' : load.status}
      scheduleId={scheduleId}
      onRetryLoad={load.retry}
      initialAutomation={schedule && scheduleToAutomation(schedule)}
      points={points}
      recipients={toRecipients(members)}
      onResolveEligibleRecipients={eligibleReportRecipients}
      onOpenReport={report.openReport}
      reportHost={report.host}
      onSave={save}
      onClose={onClose}
    />
  );
}
