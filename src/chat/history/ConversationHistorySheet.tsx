/*
 * Lays out a tall sheet with a search field, a scrolling body and a button for a new conversation
 * fixed below it. It keeps no state of its own: query, loading flag and row count come in as props
 * and decide whether the body holds a skeleton, the rows or one of two empty views. A detail, when
 * there is one, takes the place of the whole list inside the same sheet.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/ui/controls/Button';
import { SearchField } from '@/ui/controls/SearchField';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import type { SheetProps } from '@/ui/sheet/sheetProps';
import { AppText } from '@/ui/text/AppText';
import { emptyCenterGrow } from '@/ui/tokens/textStyles';
import { HistorySkeleton } from './HistorySkeleton';

type Props = Pick<SheetProps, 'name' | 'visible' | 'title' | 'onBack' | 'onClose'> & {
  query: string;
  onQueryChange: (query: string) => void;
  searchPlaceholder: string;
  loading: boolean;
  /** The number of rows in `children`. */
  count: number;
  /**
   * Shown when a search finds nothing, while `empty` is for no rows without a search. The query is
   * compared untrimmed, so a single space already counts as a search.
   */
  emptySearchText: string;
  empty: ReactNode;
  newLabel: string;
  onNew: () => void;
  /** Covers the list, which keeps its state meanwhile. */
  detail?: ReactNode;
  /** Above the rows while nothing is searched. */
  header?: ReactNode;
  children: ReactNode;
};

export function ConversationHistorySheet(props: Props) {
  const { name, visible, title, onBack, onClose, query, loading, detail } = props;
  // The footer pads by the larger of this inset and 12: an inset of 34 gives 34, and 0 still gives
  // 12.
  const { bottom } = useSafeAreaInsets();
  // A count of 0 means nothing until loading ends, so no empty view appears beside the skeleton.
  const isEmpty = !loading && props.count === 0;
  return (
    <Sheet tall name={name} visible={visible} title={title} onBack={onBack} onClose={onClose}>
      <View style={[styles.list, detail != null && styles.hidden]}>
        <SearchField
          value={query}
          onChangeText={props.onQueryChange}
          placeholder={props.searchPlaceholder}
          style={styles.search}
        />
        <SheetScroll scrollEnabled={!loading} contentContainerStyle={styles.rows}>
          {query === '' && props.header}
          {loading ? <HistorySkeleton /> : props.children}
          {isEmpty && query !== '' && (
            <AppText variant="caption" style={styles.noMatch}>
              {props.emptySearchText}
            </AppText>
          )}
          {isEmpty && query === '' && <View style={emptyCenterGrow}>{props.empty}</View>}
        </SheetScroll>
        <View style={[styles.footer, { paddingBottom: Math.max(bottom, 12) }]}>
          <Button variant="ghost" label={props.newLabel} onPress={props.onNew} />
        </View>
      </View>
      {detail}
    </Sheet>
  );
}

/**
 * `rows` grows to the height of the scroll view, which gives the empty view room to fill when
 * there are no rows.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  hidden: { display: 'none' },
  search: { marginHorizontal: 20, marginTop: 14, marginBottom: 6 },
  rows: { flexGrow: 1, paddingHorizontal: 20 },
  noMatch: { paddingVertical: 32, textAlign: 'center', fontSize: 14 },
  footer: { paddingTop: 10, paddingHorizontal: 20 },
});
