import type { ActiveChangeJob } from '../../../src/api/dashboards/dashboardChanges.ts';
import { route } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';

/** The AI editor's dashboard changes; the dashboard screen polls the active ones. */
export const changeJobs: Group = ({ world }) => [
  route('GET /orgs/:org/dashboard-change-jobs', (call) => {
    membershipOf(world, call);
    // Nothing here can start one yet.
    return [] satisfies ActiveChangeJob[];
  }),
];
