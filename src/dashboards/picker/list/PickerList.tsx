/*
 * Shows the searchable list of dashboards, either grouped by scope and folder or as one flat list.
 * The query, the groups toggled by hand and the row to reveal live in the picker store; the
 * dashboards, the rights and the handlers come from the parent. Holding a row or a folder header
 * builds a menu request with a copy of what was held and passes it to onMenu, and the pick comes
 * back through onDashboardAction or onFolderAction.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useStableCallback } from '@/lib/async/stableCallback';
import { matchesSearch } from '@/lib/searchText';
import { usePoints } from '@/session/points';
import { SearchField } from '@/ui/controls/SearchField';
import { LazyRows } from '@/ui/lists/LazyRows';
import type { HoldMenuRequest } from '@/ui/menu/HoldMenu';
import type { WindowRect } from '@/ui/menu/measureWindowRect';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetCreateFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { colors, searchFill } from '@/ui/tokens/colors';
import type { Dashboard } from '../../dashboard';
import { NothingToPick } from '../../NothingToPick';
import { dashboardPath, pointsCaption } from '../captions';
import { usePickerState, type Picker } from '../pickerStore';
import {
  hasBothScopes,
  initialOpenGroups,
  pickerSections,
  sortedDashboards,
  type Folder,
  type Group,
} from '../sections';
import { DashboardRow } from './DashboardRow';
import { GroupHeader } from './GroupHeader';
import { dashboardMenu, FOLDER_MENU, menuRequest, type MenuId, type PickerRights } from './menus';
import { ScopeHead } from './ScopeHead';
import { useListScroll } from './useListScroll';

type Props = {
  picker: Picker;
  dashboards: Dashboard[];
  dashboardsReady: boolean;
  selectedId?: string | null;
  rights: PickerRights;
  renderChangeJob?: (dashboardId: string) => ReactNode;
  onSelect: (dashboard: Dashboard) => void;
  onDashboardAction: (dashboard: Dashboard, action: MenuId) => void;
  onFolderAction: (folder: Folder, action: MenuId) => void;
  onMenu: (request: HoldMenuRequest) => void;
  onNew: () => void;
};

/** The picker's first page: search, and the dashboards by scope and folder. */
export function PickerList(props: Props) {
  const { picker, dashboards, selectedId, rights, renderChangeJob, onMenu } = props;
  const { canManage, structure } = rights;
  const t = useT();
  const points = usePoints();
  const { query, toggled, revealId } = usePickerState(picker);
  const { scrollProps, scrollToRow } = useListScroll(picker);
  // Both derivations start from the full list: sections feed the grouped view, while found feeds
  // the flat one and also decides whether there is anything to show.
  const sections = useLocalized(pickerSections)(dashboards);
  const found = useLocalized(sortedDashboards)(dashboards).filter(({ name }) =>
    matchesSearch(name, query),
  );
  const pathOf = useLocalized(dashboardPath);
  const pointsOf = useLocalized(pointsCaption);
  const titled = hasBothScopes(dashboards);
  // Only a default: an entry in toggled, once the user has pressed that header, takes precedence
  // over it.
  const openAtFirst = initialOpenGroups(dashboards, selectedId);
  // A query of spaces alone doesn't count as searching, so the groups stay.
  const searching = query.trim() !== '';

  // Search results lose their group headers, so the caption gives the path instead of the points.
  // The scope is part of that path only when both scopes occur. Used for the row and for its
  // lifted copy, which keeps the two alike.
  const rowOf = (dashboard: Dashboard) => ({
    dashboard,
    caption: searching && structure ? pathOf(dashboard, titled) : pointsOf(dashboard, points),
    selected: dashboard.id === selectedId,
    renderTrailing: renderChangeJob,
  });
  // Stable identities for the handlers: a new function at each render would defeat the memo of
  // DashboardRow at every keystroke.
  const select = useStableCallback(props.onSelect);
  // The copy is built at the moment of the hold and gets no handlers, so it can't be pressed or
  // report a placement.
  const holdRow = useStableCallback((dashboard: Dashboard, frame: WindowRect) => {
    const ghost = <DashboardRow {...rowOf(dashboard)} divider={false} />;
    onMenu(
      menuRequest(frame, ghost, dashboardMenu(dashboard, rights), (id) =>
        props.onDashboardAction(dashboard, id),
      ),
    );
  });

  // A row reports its frame only once it is laid out, so LazyRows is asked for enough rows to
  // include the revealed one. At index 4 that is 5; when the row isn't in this list, findIndex
  // gives -1 and the minimum is 0.
  function renderRows(list: Dashboard[]) {
    return (
      <LazyRows atLeast={list.findIndex(({ id }) => id === revealId) + 1}>
        {list.map((dashboard, index) => (
          <DashboardRow
            key={dashboard.id}
            {...rowOf(dashboard)}
            divider={index < list.length - 1}
            onPlaced={dashboard.id === revealId ? scrollToRow : undefined}
            onPress={select}
            onHold={canManage ? holdRow : undefined}
          />
        ))}
      </LazyRows>
    );
  }

  function renderGroup(group: Group, index: number) {
    const { key, folder } = group;
    // ?? rather than ||, so that a group closed by hand (false) stays closed even if it is open by
    // default.
    const open = toggled[key] ?? openAtFirst.includes(key);
    // Takes the folder as an argument because only real folders have a menu; the header of loose
    // dashboards gets no onHold.
    const hold = (held: Folder) => (frame: WindowRect) =>
      onMenu(
        menuRequest(frame, <GroupHeader bare group={group} open={open} />, FOLDER_MENU, (id) =>
          props.onFolderAction(held, id),
        ),
      );
    // A closed group renders no rows, so a row to reveal can be placed only while its group is
    // open. The press stores the opposite of what is shown now, whether that came from toggled or
    // from the default.
    return (
      <Fragment key={key}>
        <GroupHeader
          group={group}
          open={open}
          afterTitle={index === 0}
          onPress={() => picker.setGroupOpen(key, !open)}
          onHold={canManage && folder ? hold(folder) : undefined}
        />
        {open && renderRows(group.dashboards)}
      </Fragment>
    );
  }

  // The empty case comes first, and it covers both an empty list and a search without matches;
  // NothingToPick gets ready and searching to tell them apart.
  function renderContent() {
    if (found.length === 0)
      return (
        <NothingToPick
          ready={props.dashboardsReady}
          searching={searching}
          canManageContent={canManage}
        />
      );
    // Without the structure right the list is flat even when nobody searches.
    if (searching || !structure) return renderRows(found);
    return sections.map(({ scope, groups }) => (
      <Fragment key={scope}>
        {titled && <ScopeHead scope={scope} />}
        {groups.map(renderGroup)}
      </Fragment>
    ));
  }

  // The search field and the create footer sit outside the scroller, so they stay in view. The
  // hint about holding appears only where a hold does something: with the right to manage, outside
  // a search and above no empty list.
  return (
    <>
      <SearchField
        value={query}
        onChangeText={(typed) => picker.change({ query: typed })}
        placeholder={t('dash.searchDash')}
        background={searchFill}
        style={styles.search}
      />
      <SheetScroll {...scrollProps} contentContainerStyle={styles.list}>
        {renderContent()}
        {canManage && !searching && found.length > 0 && (
          <AppText style={styles.hint}>{t('dlist.holdHint')}</AppText>
        )}
      </SheetScroll>
      {canManage && (
        <SheetCreateFooter testID="dash-new" label={t('dash.newDashboard')} onPress={props.onNew} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 20, marginTop: 14, marginBottom: 6 },
  list: { paddingHorizontal: 20, paddingBottom: 20 },
  hint: {
    marginTop: 20,
    paddingHorizontal: 12,
    textAlign: 'center',
    fontSize: 13,
    lineHeight: 18,
    color: colors.textTertiary,
  },
});
