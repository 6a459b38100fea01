/*
 * Draws the picker: a search field, the visible dashboards, a foldable section of hidden ones and,
 * for those who manage content, a footer for creating one. It owns just the search text and the
 * fold; choosing, menus and creation are handed to the caller through props. On each render the
 * dashboards are filtered by the search and then split by `hidden`, so both sections follow the
 * same text. `NothingToPick` takes over when neither has a row.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { matchesSearch } from '@/lib/searchText';
import { DisclosureChevron } from '@/ui/controls/DisclosureChevron';
import { SearchField } from '@/ui/controls/SearchField';
import { LazyRows } from '@/ui/lists/LazyRows';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetCreateFooter } from '@/ui/sheet/SheetFooter';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import { sectionTitle } from '@/ui/tokens/textStyles';
import type { Dashboard } from '../dashboard';
import { refreshDashboards } from '../dashboards';
import { NothingToPick } from '../NothingToPick';

export type ClassicPickerSheetProps = {
  /**
   * Turning true also triggers a refresh of the dashboards.
   */
  visible: boolean;
  onClose: () => void;
  /**
   * Passed to the sheet separately from `onClose`, for work that has to wait until the sheet is
   * gone.
   */
  onDismissed?: () => void;
  dashboards: Dashboard[];
  /**
   * False makes an empty list show its loading or error state instead of the texts for an empty
   * one.
   */
  dashboardsReady: boolean;
  /**
   * Compared with each row's id; null or undefined marks no row.
   */
  selectedDashboardId?: string | null;
  canManageContent: boolean;
  onSelectDashboard: (id: string) => void;
  /**
   * Called on a long press of a row, visible or hidden.
   */
  onDashboardMenu: (dashboard: Dashboard) => void;
  onNewDashboard: () => void;
  /** Renders a running change job beside its dashboard. */
  renderChangeJob?: (dashboardId: string) => ReactNode;
  /** Sheets over this one. */
  children?: ReactNode;
};

/** The organisation's dashboards in one list, the hidden ones folded away. */
export function ClassicPickerSheet(props: ClassicPickerSheetProps) {
  const { visible, dashboards, canManageContent, renderChangeJob } = props;
  const t = useT();
  const [search, setSearch] = useState('');
  // Kept apart from the search: when no hidden dashboard matches, the header disappears, and once
  // one matches again the section comes back as it was, open or folded.
  const [hiddenOpen, setHiddenOpen] = useState(false);

  useEffect(() => {
    // Runs when the sheet opens, not on each render. The error is swallowed here, as the list
    // already held can still be used.
    if (visible) refreshDashboards().catch(() => {});
  }, [visible]);

  // Searching comes before the split, so the header counts matches. With five hidden dashboards of
  // which two match, it says 2; if only those two match, the list shows the header and not the
  // empty state.
  const found = dashboards.filter(({ name }) => matchesSearch(name, search));
  const shown = found.filter(({ hidden }) => !hidden);
  const hidden = found.filter((dashboard) => dashboard.hidden);

  // Used for both sections, so hidden dashboards can be chosen and long-pressed like the others,
  // which is how they are shown again.
  const row = (dashboard: Dashboard) => (
    <SheetRow
      key={dashboard.id}
      masked
      label={dashboard.name}
      selected={dashboard.id === props.selectedDashboardId}
      trailing={renderChangeJob?.(dashboard.id)}
      onPress={() => props.onSelectDashboard(dashboard.id)}
      onLongPress={() => props.onDashboardMenu(dashboard)}
    />
  );

  return (
    <Sheet
      card
      name="dashboard_picker"
      title={t('dash.pickerTitle')}
      visible={visible}
      onClose={props.onClose}
      onDismissed={props.onDismissed}
    >
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder={t('dash.searchDash')}
        style={styles.search}
      />
      <SheetScroll contentContainerStyle={styles.list}>
        <LazyRows>{shown.map(row)}</LazyRows>
        {hidden.length > 0 && (
          <HiddenHeader
            count={hidden.length}
            open={hiddenOpen}
            onToggle={() => setHiddenOpen(!hiddenOpen)}
          />
        )}
        {hiddenOpen && (
          <View style={styles.hidden}>
            <LazyRows>{hidden.map(row)}</LazyRows>
          </View>
        )}
        {found.length === 0 && (
          <NothingToPick
            ready={props.dashboardsReady}
            searching={search.trim() !== ''}
            canManageContent={canManageContent}
          />
        )}
      </SheetScroll>
      {canManageContent && (
        <SheetCreateFooter label={t('dash.newDashboard')} onPress={props.onNewDashboard} />
      )}
      {props.children}
    </Sheet>
  );
}

/**
 * `open` belongs to the parent; the header just reports presses and draws the state it is given.
 */
type HiddenHeaderProps = { count: number; open: boolean; onToggle: () => void };

/**
 * Stays in place while the section is open, so the same press folds it again. `aria-expanded`
 * tells screen readers the state that the chevron shows.
 */
function HiddenHeader({ count, open, onToggle }: HiddenHeaderProps) {
  const t = useT();
  return (
    <Pressable
      role="button"
      aria-expanded={open}
      style={styles.header}
      onPress={() => {
        tap();
        onToggle();
      }}
    >
      <AppText style={styles.headerText}>{t('dash.hiddenSection', { n: count })}</AppText>
      <DisclosureChevron open={open} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 20, marginTop: 14, marginBottom: 6 },
  list: { paddingHorizontal: 20, paddingBottom: 20 },
  hidden: { opacity: 0.55 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    marginTop: 8,
  },
  headerText: { ...sectionTitle, color: colors.textSecondary },
});
