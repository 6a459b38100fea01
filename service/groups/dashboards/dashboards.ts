/*
 * Serves the routes that list, find, create, change, publish and delete dashboards. A route first
 * resolves the caller's access through the helpers in access.ts, then changes the in-memory
 * records directly, and most answer with dashboardReply, which shapes a record for the client in
 * the caller's language. Folder placement is handed to placeInFolder, which can throw, so the
 * order of steps around it matters. Copying a dashboard runs a second access check, against the
 * source.
 */
import type { DashboardRecord } from '../../../src/api/dashboards/dashboards.ts';
import { badRequest, Failure, notAllowed, notFound } from '../../http/failure.ts';
import type { Fields } from '../../http/fields.ts';
import { route, type Call } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { dashboardOf, hasRole, mayOpen, membershipOf } from '../../world/access.ts';
import { copyWidgets, createDashboard } from '../../world/dashboard.ts';
import { inLanguage } from '../../world/names.ts';
import type { Dashboard, Organisation, World } from '../../world/records.ts';
import { placeInFolder } from './folders.ts';

export const dashboards: Group = ({ world, clock }) => [
  route('GET /orgs/:org/dashboards', (call) => {
    const { org, member } = membershipOf(world, call);
    return org.dashboards
      .filter((dashboard) => mayOpen(dashboard, member))
      .map((dashboard) => dashboardReply(world, org, dashboard, call));
  }),

  route('GET /dashboards/:dash/location', (call) => {
    // The address carries no organisation, so this looks for one where the caller is a member and
    // may open the dashboard. A dashboard that exists but is closed to the caller gets the same
    // 404 as an unknown id.
    const org = world.organisations.find(({ dashboards: list, members }) => {
      const member = members.find(({ personId }) => personId === call.personId);
      return member && list.some((one) => one.id === call.param('dash') && mayOpen(one, member));
    });
    if (!org) throw notFound('DASHBOARD_NOT_FOUND');
    return { org_id: org.id };
  }),

  route('POST /orgs/:org/dashboards', (call) => {
    const { org } = membershipOf(world, call, 'regular');
    const { body } = call;
    const dashboard = createDashboard({
      name: body.filled('name'),
      created_at: clock.iso(),
      created_by: call.personId,
      point_ids: pointsOf(org, body),
      personal: body.has('personal') && body.flag('personal'),
      grants: body.has('grant_user_ids') ? body.texts('grant_user_ids') : [],
      ...lookOf(body),
    });
    if (body.has('appearance')) dashboard.accent = body.record('appearance').text('accent');
    // Only the period mode and the widgets come from the source; name, points, look and grants are
    // those of the request.
    if (body.has('source_dashboard_id')) {
      const source = sourceOf(world, org, call);
      dashboard.period_mode = source.period_mode;
      dashboard.widgets = copyWidgets(source);
    }
    // Placement comes before the dashboard joins the list, so a taken folder name or a missing
    // folder throws while the organisation is still without the new dashboard.
    placeInFolder(org, dashboard, body);
    org.dashboards.unshift(dashboard);
    return dashboardReply(world, org, dashboard, call);
  }),

  route('PATCH /orgs/:org/dashboards/:dash', (call) => {
    const { org, dashboard } = dashboardOf(world, call, 'regular');
    const { body } = call;
    if (body.has('name')) dashboard.name = body.filled('name');
    if (body.has('point_ids')) dashboard.point_ids = pointsOf(org, body);
    // The presence of color decides for the whole look: icon, letters and color are then replaced
    // together, including those that the body leaves out.
    if (body.has('color')) Object.assign(dashboard, lookOf(body));
    return dashboardReply(world, org, dashboard, call);
  }),

  route('PUT /orgs/:org/dashboards/:dash/hidden', (call) => {
    dashboardOf(world, call, 'regular').dashboard.hidden = call.body.flag('hidden');
  }),

  route('PUT /orgs/:org/dashboards/:dash/folder', (call) => {
    const { org, dashboard } = dashboardOf(world, call, 'regular');
    placeInFolder(org, dashboard, call.body);
    return dashboardReply(world, org, dashboard, call);
  }),

  route('POST /orgs/:org/dashboards/:dash/publish', (call) => {
    const { org, dashboard } = dashboardOf(world, call, 'regular');
    if (!dashboard.personal) {
      throw new Failure('DASHBOARD_ALREADY_SHARED', 409, {
        ru: 'Этот дашборд уже общий.',
        kk: 'Бұл дашборд ортақ болып тұр.',
        ky: 'Бул дашборд мурунтан эле жалпы.',
        uz: 'Bu dashbord allaqachon umumiy.',
        en: 'This dashboard is shared already.',
        tr: 'Bu pano zaten paylaşılıyor.',
      });
    }
    const grants = call.body.texts('user_ids');
    // The dashboard is still personal at this point, so shared has to be passed; the default would
    // search the creator's own folders and refuse a shared one. Clearing personal comes last, so a
    // refused folder leaves the dashboard unpublished.
    placeInFolder(org, dashboard, call.body, { shared: true });
    Object.assign(dashboard, { personal: false, grants });
    return dashboardReply(world, org, dashboard, call);
  }),

  route('DELETE /orgs/:org/dashboards/:dash', (call) => {
    const { org, member, dashboard } = dashboardOf(world, call, 'regular');
    // A personal dashboard needs no more than the access checked above, while a shared one also
    // takes the master_user role.
    if (!dashboard.personal && !hasRole(member, 'master_user')) throw notAllowed();
    org.dashboards = org.dashboards.filter((other) => other !== dashboard);
  }),
];

/** The dashboard to copy, which may belong to another organisation of the caller. */
function sourceOf(world: World, org: Organisation, call: Call): Dashboard {
  // Access helpers read the ids from path parameters, so the call is passed on with org and dash
  // swapped for the source's. The caller's rights are thereby checked in the source organisation,
  // not just in the target.
  const home = call.body.optional('source_org_id') ?? org.id;
  const params = new Map([
    ['org', home],
    ['dash', call.body.text('source_dashboard_id')],
  ]);
  return dashboardOf(world, { ...call, param: (name) => params.get(name) ?? '' }).dashboard;
}

function pointsOf(org: Organisation, body: Fields): string[] {
  const ids = body.texts('point_ids');
  const known = ids.every((id) => org.points.some((point) => point.id === id));
  // The length needs its own test because every() is true for an empty list: [] would otherwise
  // pass as known.
  if (ids.length === 0 || !known) throw badRequest('point_ids');
  return ids;
}

function lookOf(body: Fields) {
  return {
    icon: body.optional('icon'),
    letters: body.optional('letters'),
    color: body.optional('color'),
  };
}

function dashboardReply(world: World, org: Organisation, dashboard: Dashboard, call: Call) {
  // Grants and widgets are held back from the reply. Everything else in the record is spread into
  // it, so a field added to Dashboard reaches clients unless it is taken out here too.
  const { name, grants: _grants, widgets: _widgets, ...rest } = dashboard;
  const creator = world.people.find(({ id }) => id === dashboard.created_by);
  // The name given in the organisation wins over the person's own. A creator who is no longer a
  // member keeps a name through world.people, but the role becomes null.
  const member = org.members.find(({ personId }) => personId === dashboard.created_by);
  const folder = org.folders.find(({ id }) => id === dashboard.folder_id);
  return {
    ...rest,
    name: inLanguage(name, call.language),
    created_by_name: member?.name ?? creator?.name ?? null,
    created_by_role: member?.role ?? null,
    folder_name: folder ? inLanguage(folder.name, call.language) : null,
  } satisfies DashboardRecord;
}
