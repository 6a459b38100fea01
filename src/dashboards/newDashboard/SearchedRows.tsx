/*
 * Shows a search field above a list of named rows, where pressing a row picks it at once. The
 * caller owns the search text and gets each change back through onSearch, while the filtering by
 * name happens here on render.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { matchesSearch } from '@/lib/searchText';
import { SearchField } from '@/ui/controls/SearchField';
import { SheetFlatList } from '@/ui/sheet/sheetContent';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { emptyStateStyles } from '@/ui/tokens/textStyles';

type Props<Item> = {
  hint?: string;
  placeholder: string;
  search: string;
  onSearch: (text: string) => void;
  /** A row that leads elsewhere. */
  first?: ReactNode;
  /**
   * The whole list, not yet filtered: its length tells an empty list from a search without
   * matches.
   */
  items: Item[];
  /** Shown instead of the rows when the list is empty. */
  empty: ReactNode;
  onPick: (item: Item) => void;
};

/** A searchable single-choice list. */
export function SearchedRows<Item extends { id: string; name: string }>(props: Props<Item>) {
  const { hint, placeholder, search, onSearch, first, items, empty, onPick } = props;
  const t = useT();
  // With three items and no match the common line appears; with no items the caller's placeholder
  // does, whatever is typed. The leading row is the list's header, so it stays reachable in both
  // cases.
  return (
    <>
      {hint && <AppText style={styles.hint}>{hint}</AppText>}
      <SearchField
        value={search}
        onChangeText={onSearch}
        placeholder={placeholder}
        style={styles.search}
      />
      <SheetFlatList
        contentContainerStyle={styles.list}
        data={items.filter(({ name }) => matchesSearch(name, search))}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <SheetRow masked label={item.name} onPress={() => onPick(item)} />
        )}
        ListHeaderComponent={<>{first}</>}
        ListEmptyComponent={
          <View>{items.length === 0 ? empty : <EmptyLine>{t('dlist.nothing')}</EmptyLine>}</View>
        }
      />
    </>
  );
}

/**
 * Shared with callers, so that their own messages look like the one for a search without matches.
 */
export function EmptyLine({ children }: { children: string }) {
  return <AppText style={styles.empty}>{children}</AppText>;
}

const styles = StyleSheet.create({
  hint: {
    marginHorizontal: 20,
    marginTop: 14,
    fontSize: 14,
    lineHeight: 20,
    color: colors.textSecondary,
  },
  search: { marginHorizontal: 20, marginTop: 14, marginBottom: 6 },
  list: { paddingHorizontal: 20, paddingBottom: 20 },
  empty: { ...emptyStateStyles.subtitle, paddingVertical: 32 },
});
