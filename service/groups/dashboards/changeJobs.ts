import type { ActiveChangeJob } from '../../../src/api/dashboards/dashboardChanges.ts';
import { route } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';

/** Changes that the AI editor makes to dashboards: the dashboard screen keeps asking for those under way. */
export const changeJobs: Group = ({ world }) => [
  route('GET /orgs/:org/dashboard-change-jobs', (call) => {
    membershipOf(world, call);
    // Nothing here can start one yet.
    return [] satisfies ActiveChangeJob[];
  }),
];
