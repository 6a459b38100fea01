import { createIntent } from '@/lib/state/intent';

/** Intents for the dashboard screen from links, notifications and other tabs. */

export type WidgetResultIntent = { dashboardId: string; widgetId: string };
export type WidgetAgentIntent = { dashboardId: string; operation: string; widgetId: string };

const dashboard = createIntent<string>();
const widgetResult = createIntent<WidgetResultIntent>();
const widgetAgent = createIntent<WidgetAgentIntent>();
const editor = createIntent<string>();

/** By its id, or by its name where only that is known. */
export const requestOpenDashboard = (idOrName: string) => dashboard.post(idOrName);
export const usePendingDashboard = dashboard.usePending;
export const clearPendingDashboard = dashboard.clear;

/** Without a widget id the dashboard alone is opened. */
export const requestOpenWidgetResult = (dashboardId: string, widgetId: string) =>
  widgetResult.post({ dashboardId, widgetId });
export const usePendingWidgetResult = widgetResult.usePending;
export const clearPendingWidgetResult = widgetResult.clear;

/** @public The dashboard screen answers it, but no feature of the phone posts it. */
export const requestResumeWidgetAgent = (intent: WidgetAgentIntent) => widgetAgent.post(intent);
export const usePendingWidgetAgent = widgetAgent.usePending;
export const clearPendingWidgetAgent = widgetAgent.clear;

export const requestOpenDashboardEditor = (dashboardId: string) => editor.post(dashboardId);
export const usePendingDashboardEditor = editor.usePending;
export const clearPendingDashboardEditor = editor.clear;
