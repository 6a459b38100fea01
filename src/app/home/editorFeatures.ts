/*
 * Connects the dashboard screen to the AI editor without importing its code up front: the two
 * components load on demand, and the two actions merely open a route.
 */
import { openRoute } from '@/lib/navigation';
import { lazySheet } from '@/ui/lazy/lazySheet';
import type { DashboardFeatures } from '@/widgets/feed/features';

/** The AI editor's slots of the dashboard screen. */
export const editorFeatures: DashboardFeatures = {
  ChangeJobs: lazySheet(() => import('@/editor/activeJobs/ChangeJobsWatcher')),
  InlineEditor: lazySheet(() => import('@/editor/inline/InlineEditor')),
  createWithAi: () => openRoute('dash-ai'),
  openEditor: ({ focusWidgetId }, { dashboard, query }) =>
    openRoute('ai-editor', { query, dashboardId: dashboard.id, focusWidgetId }),
};
