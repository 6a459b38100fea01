/*
 * Keeps the lists that open shared dashboards to people, from two sides: the people of one
 * dashboard, and the dashboards of one person. Both sides read and write the same `grants` array
 * of person ids on the dashboard record, so a change made through one shows up in the other. The
 * routes pass a 'master_user' check in `dashboardOf` or `membershipOf` before they touch a list.
 */
import { Failure, notFound } from '../../http/failure.ts';
import { route, type Call } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { dashboardOf, membershipOf } from '../../world/access.ts';
import type { World } from '../../world/records.ts';

/** Who may see which shared dashboard. Directors see all of them without a grant. */
export const grants: Group = ({ world }) => [
  route(
    'GET /orgs/:org/dashboards/:dash/grants',
    (call) => dashboardOf(world, call, 'master_user').dashboard.grants,
  ),

  route('PUT /orgs/:org/dashboards/:dash/grants', (call) => {
    const { org, dashboard } = dashboardOf(world, call, 'master_user');
    // Both refusals come before the body is read, so the stored list stays as it was.
    if (dashboard.personal) {
      throw new Failure('DASHBOARD_PERSONAL', 409, {
        ru: 'Это личный дашборд, сначала сделайте его общим.',
        kk: 'Бұл жеке дашборд, алдымен оны ортақ етіңіз.',
        ky: 'Бул жеке дашборд, адегенде аны жалпы кылыңыз.',
        uz: 'Bu shaxsiy dashbord, avval uni umumiy qiling.',
        en: 'This dashboard is personal. Share it first.',
        tr: 'Bu kişisel bir pano. Önce paylaşın.',
      });
    }
    if (dashboard.head_only) {
      throw new Failure('DASHBOARD_DIRECTOR_ONLY', 409, {
        ru: 'Этот дашборд видят только директора.',
        kk: 'Бұл дашбордты тек директорлар көреді.',
        ky: 'Бул дашбордду директорлор гана көрөт.',
        uz: 'Bu dashbordni faqat direktorlar koʻradi.',
        en: 'Only directors can see this dashboard.',
        tr: 'Bu panoyu yalnızca yöneticiler görür.',
      });
    }
    const wanted = call.body.texts('user_ids');
    // Ids of people outside the organisation are dropped without an error, so the reply can be
    // shorter than the request: with members a and b, asking for a and x stores a alone.
    dashboard.grants = wanted.filter((id) => org.members.some(({ personId }) => personId === id));
    return dashboard.grants;
  }),

  route('GET /orgs/:org/members/:user/dashboards', (call) => {
    const { shared, user } = sharedWith(world, call);
    return shared.filter((dashboard) => dashboard.grants.includes(user)).map(({ id }) => id);
  }),

  route('PUT /orgs/:org/members/:user/dashboards', (call) => {
    const { shared, user } = sharedWith(world, call);
    const wanted = call.body.texts('dashboard_ids');
    for (const dashboard of shared) {
      // The request replaces the person's whole set: a shared dashboard that it leaves out loses
      // the grant. Removing the id before appending it keeps it from being listed twice, so a, b
      // becomes b, a when a is granted again.
      const others = dashboard.grants.filter((id) => id !== user);
      dashboard.grants = wanted.includes(dashboard.id) ? [...others, user] : others;
    }
    return shared.filter((dashboard) => dashboard.grants.includes(user)).map(({ id }) => id);
  }),
];

/**
 * Personal and head-only dashboards are filtered out here, so the per-person routes neither report
 * nor change them, even when a request names one.
 */
function sharedWith(world: World, call: Call) {
  const { org } = membershipOf(world, call, 'master_user');
  const user = call.param('user');
  if (!org.members.some(({ personId }) => personId === user)) throw notFound('MEMBER_NOT_FOUND');
  const shared = org.dashboards.filter(({ personal, head_only }) => !personal && !head_only);
  return { shared, user };
}
