/*
 * Declares the parts of the dashboard screen whose code is split off behind dynamic imports, and a
 * hook that preloads some of them. The hook waits until the caller reports the screen as settled
 * and useIdleMount then signals a quiet moment.
 */
import { useEffect } from 'react';
import { useTeamPreview } from '@/session/me';
import { firstScreen } from '@/ui/lazy/lazyScreen';
import { lazySheet } from '@/ui/lazy/lazySheet';
import { useIdleMount } from '@/ui/timing/idleMount';

/** Lazy parts of the dashboard screen, loaded after it has settled. */

export const DashboardPicker = lazySheet(
  () => import('@/dashboards/classicPicker/ClassicDashboardPicker'),
);
export const TeamDashboardPicker = lazySheet(
  () => import('@/dashboards/picker/DashboardPickerSheet'),
);
/**
 * Not among the parts preloaded below, and neither are HomescreenPreview and WidgetLibrarySheet.
 */
export const FeedEmpty = firstScreen(() => import('./FeedEmpty'));
export const HomescreenPreview = lazySheet(
  () => import('@/dashboards/homescreen/HomescreenPreviewSheet'),
);
export const PeriodSheets = lazySheet(() => import('../periods/sheets/PeriodSheets'));
export const WidgetDetailHost = lazySheet(() => import('../detail/WidgetDetailHost'));
export const WidgetLibrarySheet = lazySheet(() => import('../library/WidgetLibrarySheet'));
export const WidgetMenuHost = lazySheet(() => import('../menu/WidgetMenuHost'));

/** Preloads them when idle, after the first widgets are revealed. */
export function usePreloadedParts(settled: boolean) {
  const teamPreview = useTeamPreview();
  const [quiet] = useIdleMount(settled);
  useEffect(() => {
    if (!quiet) return;
    // Only the picker that fits the current preview state is preloaded. Should teamPreview change
    // later, the effect runs again and preloads the other one.
    const picker = teamPreview ? TeamDashboardPicker : DashboardPicker;
    for (const piece of [WidgetDetailHost, PeriodSheets, picker, WidgetMenuHost]) piece.preload();
  }, [quiet, teamPreview]);
}
