import { useState } from 'react';
import { useDashboards } from '@/dashboards/dashboards';

/** The dashboard with this id or, without one, the first of this name. Once found it is followed through renames. */
export function useEditedDashboard(name: string, dashboardId?: string) {
  const list = useDashboards();
  const [found, setFound] = useState<{ name: string; id: string } | null>(null);
  const id = dashboardId ?? (found?.name === name ? found.id : undefined);
  const dashboard = list.find((one) => (id === undefined ? one.name === name : one.id === id));
  if (dashboard && id === undefined) setFound({ name, id: dashboard.id });
  return dashboard;
}
