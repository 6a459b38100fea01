import { dashboardChanges } from './dashboardChanges';
import { dashboardRevisions } from './dashboardRevisions';
import { liveWidgets } from './liveWidgets';
import { widgetJobs } from './widgetJobs';
import { widgetVersions } from './widgetVersions';

/** Everything that the service does with widgets. */
export const widgets = {
  ...liveWidgets,
  ...widgetJobs,
  ...widgetVersions,
  ...dashboardChanges,
  ...dashboardRevisions,
};
