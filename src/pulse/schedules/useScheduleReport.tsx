/*
 * Looks up a schedule's report and opens it in an overlay, which appears through the `host` that
 * the caller renders. One lookup runs at a time, and it ends in the overlay, in a failure notice,
 * or silently if it was cancelled.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { t } from '@/i18n/translate';
import type { ReportPresentationParams } from '@/reports/ReportPresentationScreen';
import { notifyFailed } from '@/ui/feedback/saveFeedback';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { useModalOverlayRoute } from '@/ui/sheet/paging/modalOverlayRoute';
import { loadScheduleReport } from './scheduleReport';

const ReportPresentationScreen = lazySheet(() => import('@/reports/ReportPresentationScreen'));

export type OpenReport = (
  initialEditing: boolean,
  notificationId?: string | null,
  sourceIdentifier?: string,
) => Promise<void>;

/** Shows a schedule's report over its sheet, so that closing the report returns to the form with its edits. */
export function useScheduleReport(scheduleId: string | null, enabled: boolean) {
  const overlay = useModalOverlayRoute<ReportPresentationParams>('schedule-report-overlay');
  // Holds a fresh object for the lookup under way and null when idle; a lookup that no longer
  // finds its own object here is outdated.
  const running = useRef<object | null>(null);

  const closeOverlay = useEffectEvent(() => overlay.close());
  // The cleanup runs when the schedule or `enabled` changes and on unmount, so a report of the
  // previous schedule neither stays open nor opens late.
  useEffect(
    () => () => {
      running.current = null;
      closeOverlay();
    },
    [scheduleId, enabled],
  );

  const openReport: OpenReport = async (initialEditing, notificationId, sourceIdentifier = '') => {
    if (!enabled || running.current) return;
    const lookup = {};
    running.current = lookup;
    // A rejection becomes null, which leads to the general error message below.
    const found = await loadScheduleReport(scheduleId ?? '', notificationId).catch(() => null);
    // Must come before the reset, or an outdated lookup would clear the token of a newer one.
    if (running.current !== lookup) return;
    running.current = null;
    if (found?.item) overlay.open({ item: found.item, initialEditing, sourceIdentifier });
    else notifyFailed(t(found?.missingKey ?? 'common.unexpectedError'), 'bar');
  };

  const host = overlay.host((params, navigation) => (
    <ReportPresentationScreen
      wanted
      onMissing={navigation.goBack}
      params={params}
      navigation={navigation}
    />
  ));
  return { openReport, host };
}
