import { useEffect } from 'react';
import { latePiece } from '../../ui/motion/latePiece';

/** What opens from the dashboard screen, and is fetched only after it has come to rest. */

export const DashboardPicker = latePiece(
  () => import('../../dashboards/classicPicker/ClassicDashboardPicker'),
);
export const FeedEmpty = latePiece(() => import('./FeedEmpty'));
export const HeaderActions = latePiece(() => import('./header/HeaderActions'));
export const PeriodSheets = latePiece(() => import('../periods/sheets/PeriodSheets'));
export const WidgetMenuHost = latePiece(() => import('../menu/WidgetMenuHost'));

const REST_MS = 2_000;

/** Gets them ready before anybody asks, once the first widgets are in sight. */
export function useLaterPieces(settled: boolean) {
  useEffect(() => {
    if (!settled) return undefined;
    const timer = setTimeout(() => {
      for (const piece of [PeriodSheets, DashboardPicker, WidgetMenuHost]) piece.fetchAhead();
    }, REST_MS);
    return () => clearTimeout(timer);
  }, [settled]);
}
