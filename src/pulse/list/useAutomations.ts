/*
 * Gives the screen one list, its possible recipients and two actions, whichever source is in use.
 * With the API on, the list is mapped from the schedule store and writes go to the service; with
 * it off, both work on local state that starts from the demo list.
 */
import { useState } from 'react';
import type { ReportScheduleChange } from '@/api/assistant/reportSchedules';
import { useLocalized } from '@/i18n/useLocalized';
import { apiEnabled } from '@/platform/network/service';
import { useOrgMembers } from '@/session/members';
import { PULSE_AUTOMATIONS, withSavedDraft } from '../demo/automations';
import { PULSE_RECIPIENTS } from '../demo/recipients';
import type { Automation, AutomationDraft } from '../schedules/automation';
import { recipientsOf } from '../schedules/recipients';
import {
  createReportSchedule,
  removeReportSchedule,
  updateReportSchedule,
  useReportSchedules,
} from '../schedules/reportSchedules';
import { automationDraftToWrite, scheduleToAutomation } from '../schedules/scheduleDraft';

export type Automations = ReturnType<typeof useAutomations>;

/** The service's schedules, or the offline demo's own list, behind one interface. */
export function useAutomations() {
  const schedules = useReportSchedules();
  const members = useOrgMembers();
  const toRecipients = useLocalized(recipientsOf);
  const [local, setLocal] = useState(PULSE_AUTOMATIONS);

  return {
    list: apiEnabled ? schedules.map(scheduleToAutomation) : local,
    recipients: apiEnabled ? toRecipients(members) : PULSE_RECIPIENTS,

    async save(draft: AutomationDraft, edited?: Automation, change?: ReportScheduleChange) {
      // Returns before `writeOf`, so a demo draft isn't put through the conversion that can reject
      // it.
      if (!apiEnabled) return setLocal((list) => withSavedDraft(list, draft, edited));
      // Throws for an invalid draft before any request is made; as `save` is async, the caller
      // gets a rejected promise.
      const write = writeOf(draft);
      // `change` counts only for an edit. Without one, the update yields the write made from the
      // whole draft.
      await (edited
        ? updateReportSchedule(edited.id, change ?? (() => write))
        : createReportSchedule(write));
    },

    async remove({ id }: Automation) {
      if (apiEnabled) await removeReportSchedule(id);
      else setLocal((list) => list.filter((automation) => automation.id !== id));
    },
  };
}

/**
 * Turns the null of a failed conversion into an error, so callers get a complete write or none.
 */
export function writeOf(draft: AutomationDraft) {
  const write = automationDraftToWrite(draft);
  if (!write) throw new Error('invalid report draft');
  return write;
}
