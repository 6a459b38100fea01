import { useLayoutEffect } from 'react';
import type { ChangeJobsProps } from '@/widgets/feed/editor/editorSlots';
import { useActiveChangeJob, useActiveChangeJobs } from './activeChangeJobs';
import { changeJobIndicator, selectBuildingWidgets } from './buildingWidgets';
import { DashboardChangeJobChip } from './DashboardChangeJobChip';
import { WidgetBuildingFeed } from './WidgetBuildingFeed';

const renderChip = (dashboardId: string) => <DashboardChangeJobChip dashboardId={dashboardId} />;

const UNPLANNED = { title: '' };

/** Polls the organisation's change jobs and tells the dashboard screen what to show of them. */
export default function ChangeJobsWatcher({
  orgId,
  dashboardId,
  period,
  widgetIds,
  polling,
  onChange,
}: ChangeJobsProps) {
  useActiveChangeJobs(orgId, polling);
  const job = useActiveChangeJob(dashboardId);
  // Compared by value: the screen re-renders with every report.
  const feedIds = widgetIds.join();
  useLayoutEffect(() => {
    const { creating, updatingIds } = selectBuildingWidgets(
      job?.items ?? [],
      period,
      feedIds.split(','),
    );
    const indicator = changeJobIndicator(job, period);
    // A dashboard without widgets must not be blank while its first ones are being planned.
    const building = indicator && feedIds === '' && creating.length === 0 ? [UNPLANNED] : creating;
    onChange({
      indicator,
      placeholders: building.length > 0 ? <WidgetBuildingFeed items={building} /> : null,
      updatingIds,
      renderChip,
    });
  }, [job, period, feedIds, onChange]);
  return null;
}
