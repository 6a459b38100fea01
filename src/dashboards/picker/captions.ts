import { t } from '@/i18n/translate';
import type { Dashboard } from '../dashboard';
import { SCOPE_LABEL, scopeOf } from './sections';

/** Where the dashboard is filed: "Shared · Cities". */
export function dashboardPath(dashboard: Dashboard, withScope: boolean): string | null {
  const scope = withScope && t(SCOPE_LABEL[scopeOf(dashboard)]);
  return [scope, dashboard.folderName].filter(Boolean).join(' · ') || null;
}

/** The dashboard's points by name or by number; null where that would tell nothing new. */
export function pointsCaption(
  { name, pointIds }: Dashboard,
  points: readonly { id: string; name: string }[],
): string | null {
  if (points.length <= 1 || pointIds.length === 0) return null;
  const [a, b] = pointIds.map((id) => points.find((point) => point.id === id)?.name);
  if (pointIds.length === 2 && a && b) return t('dlist.twoPoints', { a, b });
  if (pointIds.length > 1 || !a) return t('dlist.points', { n: pointIds.length });
  return a.trim().toLowerCase() === name.trim().toLowerCase() ? null : a;
}
