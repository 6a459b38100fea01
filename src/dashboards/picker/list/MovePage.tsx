/*
 * Lists the places a dashboard can be moved to: no folder, each folder of its scope, or a new
 * folder. The page saves nothing itself; it reports the choice through onMove or onNewFolder, and
 * the parent signals a running change with busy. FolderTile previews a folder's content in the
 * space where other rows show a single tile.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { DashboardTile } from '@/looks/DashboardTile';
import { tileLook } from '@/looks/look';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { colors, withAlpha } from '@/ui/tokens/colors';
import type { Dashboard } from '../../dashboard';
import { FolderGlyph, FolderPlusGlyph } from '../glyphs';
import { pickerSections, scopeOf, type Folder } from '../sections';
import { PickerRow } from './PickerRow';
import { ScopeHead } from './ScopeHead';

/**
 * onMove gets null for "out of any folder", which matches a folderId of null on the dashboard.
 */
type Props = {
  dashboard: Dashboard;
  dashboards: Dashboard[];
  busy: boolean;
  onMove: (folder: Folder | null) => void;
  onNewFolder: () => void;
};

/** The folders that a dashboard can move to: those of its own scope. */
export function MovePage({ dashboard, dashboards, busy, onMove, onNewFolder }: Props) {
  const t = useT();
  const scope = scopeOf(dashboard);
  // With no section for this scope the result is undefined; the page then shows just the "no
  // folder" and "new folder" rows.
  const section = useLocalized(pickerSections)(dashboards).find((one) => one.scope === scope);
  // Shared by the rows below. highlight is an explicit false, so the current place shows its check
  // mark but its label isn't emphasised, and a running change disables the rows.
  const row = { tall: true, highlight: false, disabled: busy };
  // The group of loose dashboards has a null folder and is skipped in the map, as the first row
  // already stands for it.
  return (
    <SheetScroll contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <ScopeHead scope={scope} dashboardName={dashboard.name} />
      </View>
      <PickerRow
        {...row}
        testID="dash-move-none"
        leading={
          <View style={styles.box}>
            <FolderGlyph dashed />
          </View>
        }
        label={t('dlist.noFolder')}
        selected={dashboard.folderId === null}
        onPress={() => onMove(null)}
      />
      {section?.groups.map(
        ({ folder, dashboards: inside }) =>
          folder && (
            <PickerRow
              key={folder.id}
              {...row}
              masked
              testID={`dash-move-${folder.id}`}
              leading={<FolderTile dashboards={inside} />}
              label={folder.name}
              caption={t('dlist.folderCount', { n: inside.length })}
              selected={folder.id === dashboard.folderId}
              onPress={() => onMove(folder)}
            />
          ),
      )}
      <PickerRow
        {...row}
        accent
        testID="dash-move-new"
        leading={
          <View style={styles.box}>
            <FolderPlusGlyph size={20} />
          </View>
        }
        label={t('dlist.newFolderRow')}
        divider={false}
        onPress={onNewFolder}
      />
    </SheetScroll>
  );
}

/**
 * Two cells and a gap take 2 × 13.5 + 3 = 30 of the tile's 40 points. A third cell would need
 * 46.5, so the row wraps after two and the four cells form a 2 by 2 grid.
 */
const CELL = 13.5;

/** The looks of a folder's first four dashboards. */
function FolderTile({ dashboards }: { dashboards: Dashboard[] }) {
  return (
    <View style={styles.tile}>
      {[0, 1, 2, 3].map((cell) => {
        const dashboard = dashboards[cell];
        // Placeholders keep the grid whole. Without them a single dashboard would be centred in
        // the tile instead of sitting in its top left cell.
        if (!dashboard) return <View key={cell} style={styles.emptyCell} />;
        return (
          <DashboardTile key={cell} look={tileLook(dashboard)} size={CELL} radius={4} inner={9} />
        );
      })}
    </View>
  );
}

/**
 * The 40 points and radius of 12 equal those of the tile in DashboardRow, so labels line up across
 * the pages.
 */
const square = {
  width: 40,
  height: 40,
  borderRadius: 12,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingBottom: 32 },
  head: { marginBottom: 8 },
  box: { ...square, borderWidth: 1.5, borderColor: colors.line },
  tile: {
    ...square,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    gap: 3,
    backgroundColor: '#EEF0F6',
  },
  emptyCell: {
    width: CELL,
    height: CELL,
    borderRadius: 4,
    backgroundColor: withAlpha(colors.text, 0.035),
  },
});
