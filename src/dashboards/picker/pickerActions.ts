/*
 * Carries out what was picked in the hold menus and on the move page. Quick actions save or ask at
 * once, renaming and new folders go through a prompt in the picker store, and the remaining
 * actions open a page of the picker. After a move the dashboard is revealed in the list before the
 * page is left. Deleting first looks up how many others see the dashboard, within a time limit,
 * and then asks for confirmation.
 */
import { grants } from '@/api/organisation/grants';
import { t } from '@/i18n/translate';
import { sleep } from '@/lib/async/sleep';
import { canManageGrants } from '@/lib/roles';
import { getCurrentOrgId, getCurrentOrgObject } from '@/session/currentOrg';
import { getOrgMembers, refreshOrgMembers } from '@/session/members';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifySaved, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import type { Dashboard } from '../dashboard';
import {
  disbandDashboardFolder,
  moveDashboard,
  removeDashboard,
  renameDashboard,
  renameDashboardFolder,
} from '../dashboardChanges';
import type { MenuId } from './list/menus';
import type { NamePrompt, Page, Picker } from './pickerStore';
import type { Folder } from './sections';
import { viewersCount } from './sharing/shareDraft';

/** The confirmation doesn't wait longer than this to learn who else sees the dashboard. */
const VIEWERS_WAIT_MS = 700;

export function runDashboardAction(
  picker: Picker,
  dashboard: Dashboard,
  action: MenuId,
  isShown: boolean,
) {
  const { id } = dashboard;
  switch (action) {
    case 'rename':
      return askToRename(picker, t('dash.renameAction'), dashboard, (typed) =>
        renameDashboard(id, typed),
      );
    case 'delete':
      // The dashboard on screen can't be deleted from here; a toast asks to pick another one
      // first.
      if (isShown) return showToast(t('dlist.pickOtherFirst'), 'edge', 'warn');
      return void confirmDelete(dashboard);
    // Part of MenuId but offered for folders only. Without this case the default would push a page
    // of that kind.
    case 'disband':
      return;
    // What remains is icon, move, publish and access, and each id is itself the kind of page to
    // open.
    default:
      return picker.push({ kind: action, id });
  }
}

/**
 * Anything other than disband is treated as a rename, which holds as long as FOLDER_MENU offers
 * just these two.
 */
export function runFolderAction(picker: Picker, { id, name }: Folder, action: MenuId) {
  if (action === 'disband')
    void saveWithFeedback(() => disbandDashboardFolder(id), { saved: t('dlist.folderDisbanded') });
  else
    askToRename(picker, t('dlist.folderNameTitle'), { id, name }, (typed) =>
      renameDashboardFolder(id, typed),
    );
}

export async function moveToFolder(
  picker: Picker,
  page: Page,
  dashboard: Dashboard,
  folder: Folder | null,
) {
  // Picking the current place saves nothing and simply closes the page. ?? null brings a missing
  // folder to the same value as a loose dashboard's folderId; undefined would never equal it and
  // would start a needless move.
  if ((folder?.id ?? null) !== dashboard.folderId) {
    // run lets one change through at a time. An empty object, without a folder id, is how a move
    // out of any folder is written.
    const moved = await picker.run(
      () => moveDashboard(dashboard.id, folder ? { folder_id: folder.id } : {}),
      folder ? t('dlist.movedTo', { name: folder.name }) : t('dlist.movedOut'),
    );
    // Without a result the page stays open, so the user can try again.
    if (!moved) return;
    picker.reveal(moved);
  }
  // Names the page instead of going back one step, because the user may have opened another while
  // the move ran.
  picker.leave(page);
}

/**
 * The folder is created by the move itself: it sends a folder_name in place of a folder_id. As
 * this save doesn't go through run, it shows its own notice, and only after a result came back.
 */
export function moveToNewFolder(picker: Picker, page: Page, { id, personal }: Dashboard) {
  askForNewFolder(picker, {
    personal,
    async onSave(name) {
      const moved = await moveDashboard(id, { folder_name: name });
      if (!moved) return;
      notifySaved(t('dlist.movedTo', { name }));
      picker.reveal(moved);
      picker.leave(page);
    },
  });
}

/**
 * personal only chooses the hint; where the folder ends up is up to onSave.
 */
type NewFolder = Pick<NamePrompt, 'onSave'> & { personal?: boolean; initialName?: string | null };

export function askForNewFolder(picker: Picker, { personal, initialName, onSave }: NewFolder) {
  const prompt = {
    title: t('dlist.newFolderTitle'),
    hint: t(personal ? 'dlist.newFolderMine' : 'dlist.newFolderShared'),
    actionLabel: t('dlist.createAction'),
    subjectId: 'newFolder',
    initialName: initialName ?? '',
    onSave,
  };
  picker.change({ prompt });
}

/**
 * Dashboards and folders share this prompt: the current name is filled in, and the saving function
 * makes the difference.
 */
function askToRename(
  picker: Picker,
  title: string,
  { id, name }: { id: string; name: string },
  onSave: NamePrompt['onSave'],
) {
  picker.change({
    prompt: { title, subjectId: id, initialName: name, savedMessage: t('dm.nameSaved'), onSave },
  });
}

async function confirmDelete(dashboard: Dashboard) {
  const { id, name } = dashboard;
  // Remembered before the wait, so that a switch of organisation can be noticed afterwards.
  const orgId = getCurrentOrgId();
  // A failed or late lookup counts as 0 and leads to the plain text without a number. The lookup
  // isn't cancelled after 700 ms; its answer is just ignored.
  const n = await Promise.race([
    countViewers(dashboard).catch(() => 0),
    sleep(VIEWERS_WAIT_MS).then(() => 0),
  ]);
  // The organisation changed while waiting, so the question would be about a dashboard of the
  // previous one.
  if (getCurrentOrgId() !== orgId) return;
  confirmSheet({
    title: t('dlist.deleteTitle'),
    message: n > 0 ? t('dlist.deleteTextShared', { name, n }) : t('dlist.deleteText', { name }),
    actions: [
      {
        label: t('dlist.menuDelete'),
        destructive: true,
        onPress() {
          // A tapped push can switch the organisation under the open confirmation.
          if (getCurrentOrgId() === orgId)
            void saveWithFeedback(() => removeDashboard(id), { saved: t('dm.deleted') });
        },
      },
    ],
  });
}

/**
 * Gives 0 without asking the server when the dashboard is personal, no organisation is open or the
 * role may not manage grants. The text then mentions no viewers, even if a shared dashboard has
 * some.
 */
async function countViewers({ id, personal }: Dashboard): Promise<number> {
  const org = getCurrentOrgObject();
  if (personal || !org || !canManageGrants(org.role)) return 0;
  // Members are fetched only when none are loaded; otherwise the second entry is false, which
  // Promise.all passes through. They are read again below, after any refresh has finished.
  const [granted] = await Promise.all([
    grants.ofDashboard(org.id, id),
    getOrgMembers().length === 0 && refreshOrgMembers(),
  ]);
  return viewersCount(getOrgMembers(), granted);
}
