import { DEFAULT_QUERY } from './defaultQuery';
import { buildDashboardFor, TOP_DISHES_ID, type DemoWidget } from './demoDashboard';

// Survives logout: built from constants.
let templates: DemoWidget[] | undefined;

export function getLiveTemplates(): DemoWidget[] {
  const week = '30 июн – 6 июл';
  templates ??= [
    ...buildDashboardFor({ ...DEFAULT_QUERY, period: 'day' }),
    ...buildDashboardFor({ ...DEFAULT_QUERY, period: 'week', token: week, label: week }),
    ...buildDashboardFor({ ...DEFAULT_QUERY, period: 'month', token: 'Июнь', label: 'Июнь' }),
  ];
  return templates;
}

/** The first version of every widget that the scripted editor creates. */
export function getTopDishesDefault(): DemoWidget {
  const widget = getLiveTemplates().find(({ id }) => id === TOP_DISHES_ID);
  if (!widget) throw new Error('The demo week has no top dishes');
  return widget;
}
