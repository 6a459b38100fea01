/*
 * Lets the user narrow the library by search text, tab and filter chip. It holds no view state of
 * its own: the current choice comes in as `view`, and each control reports its change through
 * `onChange`. The tabs and chips depend on the catalogue's items.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Chip } from '@/ui/controls/Chip';
import { SearchField } from '@/ui/controls/SearchField';
import { Segmented } from '@/ui/controls/Segmented';
import { Private } from '@/ui/feedback/Private';
import { searchFill } from '@/ui/tokens/colors';
import { ALL_FILTER, libraryFilters, type LibraryView } from '../librarySections';
import { useLibraryTexts } from '../libraryTexts';
import type { LibraryCatalog } from '../useLibraryCatalog';

type Props = {
  catalog: LibraryCatalog;
  view: LibraryView;
  /**
   * Gets just the changed fields, so the receiver has to keep the rest of the view.
   */
  onChange: (change: Partial<LibraryView>) => void;
};

/** The search field, and the tabs and filter chips where there is something to choose between. */
export function ListHeader({ catalog: { items, status }, view, onChange }: Props) {
  const t = useT();
  const texts = useLibraryTexts();
  // Built from all the tab's items, not from those found, so the chips stay put while the user
  // types.
  const filters = libraryFilters(items, view.tab);
  // shownView picks a tab with items whenever there are any, so for its tab an item of the other
  // kind means that both have some.
  const hasBothKinds = items.some(({ origin }) => origin !== view.tab);
  // 'All' takes one chip, so more than two means at least two groups; with a single group, both
  // chips would show the same list. Changing the tab resets the filter, since a key such as
  // 'topic:menu' exists in one tab only. The `key` remounts the strip for each tab, so it starts
  // unscrolled.
  return (
    <View style={styles.header}>
      <SearchField
        background={searchFill}
        value={view.search}
        placeholder={t('editor.searchPlaceholder')}
        onChangeText={(search) => onChange({ search })}
      />
      {hasBothKinds && (
        <Segmented
          value={view.tab}
          options={[
            { value: 'org', label: t('dashEditor.lib.tabOrg') },
            { value: 'system', label: t('dashEditor.lib.tabSystem') },
          ]}
          onChange={(tab) => onChange({ tab, filterId: ALL_FILTER })}
        />
      )}
      {status !== 'loading' && filters.length > 2 && (
        <ScrollView
          key={view.tab}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.bleed}
        >
          <Private style={styles.chips}>
            {filters.map((filter) => (
              <Chip
                key={filter.id}
                label={texts.filter(filter, view.tab === 'system')}
                selected={filter.id === view.filterId}
                onPress={() => onChange({ filterId: filter.id })}
              />
            ))}
          </Private>
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The strip's margin of -16 cancels the list's side padding and the chips add 16 back inside it,
 * so they line up at rest but scroll to the edge.
 */
const styles = StyleSheet.create({
  header: { gap: 12 },
  bleed: { marginHorizontal: -16 },
  chips: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
});
