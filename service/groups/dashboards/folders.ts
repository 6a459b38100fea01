/*
 * Renames and deletes dashboard folders, and places dashboards in them for the dashboard routes. A
 * folder belongs either to one person, for personal dashboards, or to the whole organisation,
 * marked by a null ownerId. Names are unique within one owner, and a dashboard may only enter a
 * folder of its own kind. Dashboards point to folders by folder_id, so both sides have to change
 * together.
 */
import { randomUUID } from 'node:crypto';
import type { dashboards } from '../../../src/api/dashboards/dashboards.ts';
import { Failure } from '../../http/failure.ts';
import type { Fields } from '../../http/fields.ts';
import { route, type Call, type Reply } from '../../http/routes.ts';
import { LANGUAGES } from '../../language.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import { inLanguage } from '../../world/names.ts';
import type { Dashboard, Organisation, World } from '../../world/records.ts';

export const folders: Group = ({ world }) => [
  route('PATCH /orgs/:org/dashboard-folders/:folder', (call) => {
    const { org, folder } = folderOf(world, call);
    const name = call.body.filled('name');
    // The folder's own id is left out of the search, so changing only the case of its name is no
    // clash.
    if (folderNamed(org, folder.ownerId, name, folder.id)) throw nameTaken();
    folder.name = name;
    return { name } satisfies Reply<typeof dashboards.renameFolder>;
  }),

  route('DELETE /orgs/:org/dashboard-folders/:folder', (call) => {
    const { org, folder } = folderOf(world, call);
    org.folders = org.folders.filter((other) => other !== folder);
    // The dashboards outlive their folder and end up outside any.
    for (const dashboard of org.dashboards) {
      if (dashboard.folder_id === folder.id) dashboard.folder_id = null;
    }
  }),
];

/** Puts a dashboard where the request says: into a folder, into a new one, or out of any. */
export function placeInFolder(
  org: Organisation,
  dashboard: Dashboard,
  body: Fields,
  { shared = !dashboard.personal } = {},
) {
  const newName = body.optional('folder_name');
  const id = body.optional('folder_id');
  // This owner limits both the name check and the folder lookup: null for a shared dashboard, the
  // creator for a personal one.
  const ownerId = shared ? null : dashboard.created_by;
  if (newName) {
    if (folderNamed(org, ownerId, newName)) throw nameTaken();
    const folder = { id: randomUUID(), name: newName.trim(), ownerId };
    org.folders.push(folder);
    dashboard.folder_id = folder.id;
  } else {
    // An id of a folder with another owner is refused just like an unknown one. Without an id the
    // check is skipped and the dashboard leaves its folder.
    if (id && !org.folders.some((folder) => folder.id === id && folder.ownerId === ownerId))
      throw folderGone();
    dashboard.folder_id = id;
  }
  // A folder lives as long as something is in it.
  const used = org.dashboards.map(({ folder_id }) => folder_id).concat(dashboard.folder_id);
  // The dashboard's own folder_id was added to the used ones because a dashboard being created is
  // not in org.dashboards yet; without it, its new folder would be dropped at once.
  org.folders = org.folders.filter((folder) => used.includes(folder.id));
}

function folderOf(world: World, call: Call) {
  const { org } = membershipOf(world, call, 'regular');
  const folder = org.folders.find(({ id }) => id === call.param('folder'));
  // A shared folder has no owner, so the caller stands in and the test passes. Another person's
  // folder looks the same as a missing one.
  if (!folder || (folder.ownerId ?? call.personId) !== call.personId) throw folderGone();
  return { org, folder };
}

function folderNamed(org: Organisation, owner: string | null, typed: string, except?: string) {
  // A name can read differently per language, so the typed one is compared with all of them: "
  // Sales " clashes with a folder that is called "sales" in any language.
  const wanted = typed.trim().toLowerCase();
  return org.folders.some(
    ({ id, name, ownerId }) =>
      id !== except &&
      ownerId === owner &&
      LANGUAGES.some((language) => inLanguage(name, language).toLowerCase() === wanted),
  );
}

const nameTaken = () =>
  new Failure('DASHBOARD_FOLDER_EXISTS', 409, {
    ru: 'Папка с таким названием уже есть.',
    kk: 'Мұндай атаулы қалта бар.',
    ky: 'Мындай аталыштагы папка бар.',
    uz: 'Bunday nomli papka bor.',
    en: 'There is a folder with this name already.',
    tr: 'Bu adda bir klasör zaten var.',
  });

const folderGone = () =>
  new Failure('DASHBOARD_FOLDER_NOT_FOUND', 404, {
    ru: 'Этой папки больше нет.',
    kk: 'Бұл қалта енді жоқ.',
    ky: 'Бул папка эми жок.',
    uz: 'Bu papka endi yoʻq.',
    en: 'This folder is no longer here.',
    tr: 'Bu klasör artık yok.',
  });
