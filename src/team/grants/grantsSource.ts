/*
 * Picks the service or an in-memory demo once, when the module loads. The demo stores only
 * dashboards by user and derives a dashboard's users from that, so the two directions can't
 * disagree.
 */
import { grants } from '@/api/organisation/grants';
import { toggleIds } from '@/lib/idLists';
import { createSessionMap } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';

/** The offline demo's dashboard ids by user id. */
const demo = createSessionMap<string, string[]>();

const demoGrants: typeof grants = {
  ofMember: async (_, user) => demo.get(user) ?? [],
  ofDashboard: async (_, dashboard) =>
    [...demo].filter(([, ids]) => ids.includes(dashboard)).map(([user]) => user),
  async changeForMember(org, user, change) {
    const dashboardIds = change(await demoGrants.ofMember(org, user));
    demo.set(user, dashboardIds);
    return dashboardIds;
  },
  async changeForDashboard(org, dashboard, change) {
    const userIds = change(await demoGrants.ofDashboard(org, dashboard));
    // Known users are visited as well as the new list, because someone missing from `userIds` must
    // lose the dashboard.
    for (const user of [...demo.keys(), ...userIds]) {
      demo.set(user, toggleIds(demo.get(user) ?? [], [dashboard], userIds.includes(user)));
    }
    return userIds;
  },
};

export const grantsSource = apiEnabled ? grants : demoGrants;
