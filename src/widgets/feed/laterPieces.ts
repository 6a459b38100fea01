import { useEffect } from 'react';
import { latePiece } from '../../ui/late/latePiece';
import { lateScreen } from '../../ui/late/lateScreen';
import { useIdleMount } from '../../ui/motion/idleMount';

/** What opens from the dashboard screen, and is fetched only after it has come to rest. */

export const DashboardPicker = latePiece(
  () => import('../../dashboards/classicPicker/ClassicDashboardPicker'),
);
export const FeedEmpty = lateScreen(() => import('./FeedEmpty'));
export const HeaderActions = lateScreen(() => import('./header/HeaderActions'));
export const PeriodSheets = latePiece(() => import('../periods/sheets/PeriodSheets'));
export const WidgetMenuHost = latePiece(() => import('../menu/WidgetMenuHost'));

/** Gets them ready before anybody asks, in a quiet moment after the first widgets have come into sight. */
export function useLaterPieces(settled: boolean) {
  const [quiet] = useIdleMount(settled);
  useEffect(() => {
    if (!quiet) return;
    for (const piece of [PeriodSheets, DashboardPicker, WidgetMenuHost]) piece.fetchAhead();
  }, [quiet]);
}
