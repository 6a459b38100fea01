import { createStore } from '../lib/store';

/** What links, notifications and other tabs want of the dashboard screen; it takes each once it can answer. */

export type WidgetResultIntent = { dashboardId: string; widgetId: string };
export type WidgetAgentIntent = { dashboardId: string; operation: string; widgetId: string };

const dashboard = createStore<string | null>(null);
const widgetResult = createStore<WidgetResultIntent | null>(null);
const widgetAgent = createStore<WidgetAgentIntent | null>(null);
const editor = createStore<string | null>(null);

/** By its id, or by its name where only that is known. */
export const requestOpenDashboard = (idOrName: string) => dashboard.set(idOrName);
export const usePendingDashboard = dashboard.useValue;
export const clearPendingDashboard = () => dashboard.set(null);

/** Without a widget id the dashboard alone is opened. */
export const requestOpenWidgetResult = (dashboardId: string, widgetId: string) =>
  widgetResult.set({ dashboardId, widgetId });
export const usePendingWidgetResult = widgetResult.useValue;
export const clearPendingWidgetResult = () => widgetResult.set(null);

export const requestResumeWidgetAgent = (intent: WidgetAgentIntent) => widgetAgent.set(intent);
export const usePendingWidgetAgent = widgetAgent.useValue;
export const clearPendingWidgetAgent = () => widgetAgent.set(null);

export const requestOpenDashboardEditor = (dashboardId: string) => editor.set(dashboardId);
export const usePendingDashboardEditor = editor.useValue;
export const clearPendingDashboardEditor = () => editor.set(null);
