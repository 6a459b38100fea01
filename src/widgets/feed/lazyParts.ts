import { useEffect } from 'react';
import { lazySheet } from '../../ui/lazy/lazySheet';
import { firstScreen } from '../../ui/lazy/lazyScreen';
import { useIdleMount } from '../../ui/motion/idleMount';

/** What opens from the dashboard screen, and is fetched only after it has come to rest. */

export const DashboardPicker = lazySheet(
  () => import('../../dashboards/classicPicker/ClassicDashboardPicker'),
);
export const FeedEmpty = firstScreen(() => import('./FeedEmpty'));
export const HeaderActions = firstScreen(() => import('./header/HeaderActions'));
export const PeriodSheets = lazySheet(() => import('../periods/sheets/PeriodSheets'));
export const WidgetMenuHost = lazySheet(() => import('../menu/WidgetMenuHost'));

/** Gets them ready before anybody asks, in a quiet moment after the first widgets have come into sight. */
export function usePreloadedParts(settled: boolean) {
  const [quiet] = useIdleMount(settled);
  useEffect(() => {
    if (!quiet) return;
    for (const piece of [PeriodSheets, DashboardPicker, WidgetMenuHost]) piece.preload();
  }, [quiet]);
}
