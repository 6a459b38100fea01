import { useEffect } from 'react';
import { lazySheet } from '../../ui/lazy/lazySheet';
import { firstScreen } from '../../ui/lazy/lazyScreen';
import { useIdleMount } from '../../ui/motion/idleMount';

/** Lazy parts of the dashboard screen, loaded after it has settled. */

export const DashboardPicker = lazySheet(
  () => import('../../dashboards/classicPicker/ClassicDashboardPicker'),
);
export const FeedEmpty = firstScreen(() => import('./FeedEmpty'));
export const HeaderActions = firstScreen(() => import('./header/HeaderActions'), null, {
  inline: true,
});
export const PeriodSheets = lazySheet(() => import('../periods/sheets/PeriodSheets'));
export const WidgetDetailHost = lazySheet(() => import('../detail/WidgetDetailHost'));
export const WidgetMenuHost = lazySheet(() => import('../menu/WidgetMenuHost'));

/** Preloads them when idle, after the first widgets are revealed. */
export function usePreloadedParts(settled: boolean) {
  const [quiet] = useIdleMount(settled);
  useEffect(() => {
    if (!quiet) return;
    for (const piece of [WidgetDetailHost, PeriodSheets, DashboardPicker, WidgetMenuHost])
      piece.preload();
  }, [quiet]);
}
