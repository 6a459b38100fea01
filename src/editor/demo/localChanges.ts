import { toggleIds } from '@/lib/idLists';
import { createStore, useStoreSelector } from '@/lib/state/store';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';
import type { DemoWidget } from './demoDashboard';

type Changes = { order?: readonly string[]; removed?: readonly string[] };

// Survives logout: what was done to the demo dashboards belongs to no user.
const changes = createStore<Record<string, Changes>>({});

// Survives logout: pictures of demo widgets only.
const thumbs = createStore<Record<string, string>>({});

/** All days of a dashboard share one key. */
export function orderKey({
  org,
  dashboard,
  period,
}: Pick<DashboardQuery, 'org' | 'dashboard' | 'period'>): string {
  return [org, dashboard, period].join('|');
}

function change(key: string, fields: Changes) {
  changes.set({ ...changes.get(), [key]: { ...changes.get()[key], ...fields } });
}

const removedOf = (key: string) => changes.get()[key]?.removed ?? [];

/** @public The offline demo has no screen that reorders or removes widgets. */
export const setOrder = (key: string, order: readonly string[]) => change(key, { order });

/** @public Like `setOrder`. */
export function removeDemoWidget(key: string, id: string) {
  change(key, { removed: toggleIds(removedOf(key), [id], true) });
}

export function restoreWidget(key: string, id: string) {
  if (removedOf(key).includes(id)) change(key, { removed: toggleIds(removedOf(key), [id], false) });
}

/** The list without its removed widgets; those that the order doesn't name come last. */
function applyChanges(list: readonly DemoWidget[], { order = [], removed = [] }: Changes = {}) {
  const rank = ({ id }: DemoWidget) => (order.includes(id) ? order.indexOf(id) : order.length);
  return list
    .filter(({ id }) => !removed.includes(id))
    .sort((one, other) => rank(one) - rank(other));
}

export function useOrderedWidgets(list: readonly DemoWidget[], query: DashboardQuery) {
  return applyChanges(
    list,
    useStoreSelector(changes, (all) => all[orderKey(query)]),
  );
}

export function setWidgetThumb(id: string, uri: string) {
  thumbs.set({ ...thumbs.get(), [id]: uri });
}

export const useWidgetThumb = (id: string) => useStoreSelector(thumbs, (all) => all[id]);
