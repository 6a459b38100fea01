/*
 * Decides which actions a hold menu offers and turns their ids into a request for it.
 * dashboardMenu picks the ids from the dashboard and the rights, FOLDER_MENU is fixed, and
 * menuRequest adds titles and glyphs from ITEMS.
 */
import { t } from '@/i18n/translate';
import type { HoldMenuRequest } from '@/ui/menu/HoldMenu';
import type { WindowRect } from '@/ui/menu/measureWindowRect';
import type { Dashboard } from '../../dashboard';
import {
  FolderGlyph,
  FolderOffGlyph,
  PencilGlyph,
  SmileGlyph,
  TeamGlyph,
  TrashGlyph,
} from '../glyphs';

/**
 * MenuId is derived from these keys. A new key also reaches the switch in pickerActions, whose
 * default opens a page of that kind.
 */
const ITEMS = {
  icon: { title: 'dlist.menuIcon', glyph: SmileGlyph },
  move: { title: 'dlist.menuMove', glyph: FolderGlyph },
  publish: { title: 'dlist.menuPublish', glyph: TeamGlyph },
  access: { title: 'dlist.menuAccess', glyph: TeamGlyph },
  rename: { title: 'dash.renameAction', glyph: PencilGlyph },
  delete: { title: 'dlist.menuDelete', glyph: TrashGlyph },
  disband: { title: 'dlist.folderDisband', glyph: FolderOffGlyph },
} as const;

export type MenuId = keyof typeof ITEMS;

export type PickerRights = {
  canManage: boolean;
  canGrant: boolean;
  canDeleteShared: boolean;
  /** Scopes and folders in place of one flat list. */
  structure: boolean;
};

export const FOLDER_MENU: MenuId[] = ['rename', 'disband'];

/**
 * The order here is the order on screen. A shared dashboard with headOnly, for someone who may
 * delete shared ones, gives icon, move, rename and delete: access is left out even with canGrant.
 */
export function dashboardMenu({ personal, headOnly }: Dashboard, rights: PickerRights): MenuId[] {
  const offered: (MenuId | false)[] = [
    'icon',
    rights.structure && 'move',
    personal ? 'publish' : rights.canGrant && !headOnly && 'access',
    'rename',
    (personal || rights.canDeleteShared) && 'delete',
  ];
  return offered.filter((id) => id !== false);
}

export function menuRequest(
  anchor: WindowRect,
  ghost: HoldMenuRequest['ghost'],
  ids: MenuId[],
  onPick: (id: MenuId) => void,
): HoldMenuRequest {
  // Titles are translated when the menu is requested, not when the module loads, so they follow
  // the current language.
  return {
    anchor,
    ghost,
    items: ids.map((id) => ({
      id,
      title: t(ITEMS[id].title),
      glyph: ITEMS[id].glyph,
      destructive: id === 'delete',
    })),
    // Matching the picked id against ids gives it back as a MenuId; an id that isn't in this menu
    // calls nothing.
    onPick: (picked) => ids.filter((id) => id === picked).forEach((id) => onPick(id)),
  };
}
