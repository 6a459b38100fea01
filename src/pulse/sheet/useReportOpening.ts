/*
 * Passes the chosen row to onOpenReport with a source string that also contains this hook
 * instance's id, and keeps the row pending until the call settles.
 */
import { useId, useState } from 'react';
import type { OpenReport } from '../schedules/useScheduleReport';

export type ReportRow = 'latest' | 'editor';
export type ReportOpening = ReturnType<typeof useReportOpening>;

/** Opens the schedule's report, one opening at a time. */
export function useReportOpening(
  onOpenReport: OpenReport | undefined,
  notificationId?: string | null,
) {
  const sheetId = useId();
  const [pending, setPending] = useState<ReportRow | null>(null);
  const sourceOf = (row: ReportRow) => `schedule-report:${sheetId}:${row}`;

  async function open(row: ReportRow) {
    if (pending || !onOpenReport) return;
    setPending(row);
    // Swallowing the rejection lets pending be cleared after a failed opening too.
    await onOpenReport(row === 'editor', notificationId, sourceOf(row)).catch(() => {});
    setPending(null);
  }

  return { pending, sourceOf, open };
}
