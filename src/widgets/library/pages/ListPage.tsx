/*
 * Shows the library as one virtualised list of headings and tile pairs, under the search and
 * filter header. The rows are derived on each render from the catalogue and the view, both of
 * which the parent passes in. The page tracks its scroll offset, hands it out when a tile is
 * opened and accepts one as `startOffset`, so a list mounted again can return to its old place.
 * That return happens at most once per mount, when enough rows have been laid out.
 */
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { Skeleton, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { SheetFlatList } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { radii } from '@/ui/tokens/shape';
import { sectionTitle } from '@/ui/tokens/textStyles';
import type { LibraryItem } from '../libraryItem';
import {
  libraryRows,
  librarySections,
  type LibraryRow,
  type LibraryView,
} from '../librarySections';
import { useLibraryTexts } from '../libraryTexts';
import type { LibraryCatalog } from '../useLibraryCatalog';
import { ListHeader } from './ListHeader';
import { NoItems } from './NoItems';
import { Tile, TILE_GAP, tileSize } from './Tile';

/**
 * Rows per render batch, and the number rendered at first when there is no offset to restore.
 */
const BATCH = 6;
/** No run of rows is lower than this on average. */
const MIN_ROW_HEIGHT = 120;

type Props = {
  orgId: string;
  catalog: LibraryCatalog;
  view: LibraryView;
  onViewChange: (change: Partial<LibraryView>) => void;
  /**
   * Looked up by item key; the values are not read here.
   */
  added: ReadonlyMap<string, string>;
  /** The scroll offset to mount at. */
  startOffset: number;
  onOpen: (item: LibraryItem, offset: number) => void;
};

export function ListPage({ orgId, catalog, view, onViewChange, added, onOpen, ...props }: Props) {
  const texts = useLibraryTexts();
  const { bottom } = useSafeAreaInsets();
  const size = tileSize(useWindowDimensions().width);
  const list = useRef<FlatList<LibraryRow>>(null);
  // Keeps the value of the first render, so a later change of the prop can't move a mounted list.
  const [startOffset] = useState(props.startOffset);
  // A ref, because the offset changes with each scroll event and must not cause a render. An
  // offset of 0 needs no restoring. Until a scroll event arrives, opening a tile reports
  // `startOffset` itself.
  const scroll = useRef({ offset: startOffset, restored: startOffset === 0 });
  // Stays empty while loading or after a failure, which makes the list show NoRows instead.
  const rows = catalog.status === 'ready' ? libraryRows(librarySections(catalog.items, view)) : [];

  function restoreOffset(_: number, contentHeight: number) {
    // Called on each change of the content's size. For an offset of 900, a height of 800 is passed
    // over and 1500 scrolls. The flag is set so that later growth doesn't pull the user back.
    if (scroll.current.restored || contentHeight <= startOffset) return;
    scroll.current.restored = true;
    list.current?.scrollToOffset({ offset: startOffset, animated: false });
  }

  const open = (item: LibraryItem) => onOpen(item, scroll.current.offset);

  function renderRow({ item: row }: { item: LibraryRow }) {
    // The row union has no tag; having `section` is what marks a heading.
    if ('section' in row) {
      return (
        <Private style={styles.head}>
          <AppText role="heading" style={sectionTitle}>
            {texts.section(row.section)}
          </AppText>
        </Private>
      );
    }
    return (
      <View style={styles.pair}>
        {row.pair.map(
          (item) =>
            item && (
              <Tile
                key={item.key}
                orgId={orgId}
                item={item}
                size={size}
                added={added.has(item.key)}
                onOpen={open}
              />
            ),
        )}
      </View>
    );
  }

  // More rows are rendered at first for a larger offset: 900 gives 6 + ceil(900 / 120) = 14. The
  // header is passed as an element, because an inline component would be a new type on each render
  // and remount the search field while the user types.
  return (
    <SheetFlatList
      ref={list}
      testID="library-list"
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={renderRow}
      ListHeaderComponent={<ListHeader catalog={catalog} view={view} onChange={onViewChange} />}
      ListEmptyComponent={<NoRows catalog={catalog} size={size} />}
      // Rows differ in height, so the list can only scroll to an offset that it has rendered.
      initialNumToRender={BATCH + Math.ceil(startOffset / MIN_ROW_HEIGHT)}
      maxToRenderPerBatch={BATCH}
      windowSize={5}
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, 16) + 24 }]}
      onContentSizeChange={restoreOffset}
      onScroll={({ nativeEvent }) => {
        scroll.current.offset = nativeEvent.contentOffset.y;
      }}
    />
  );
}

function NoRows({ catalog, size }: { catalog: LibraryCatalog; size: ReturnType<typeof tileSize> }) {
  const t = useT();
  // Comes first because the items may be missing just for not having arrived yet.
  if (catalog.status === 'loading') {
    return (
      <SkeletonShell label={t('dash.widgetsLoading')} bodyStyle={styles.skeletons}>
        {[0, 1, 2, 3].map((tile) => (
          <Skeleton key={tile} {...size} borderRadius={radii.control} />
        ))}
      </SkeletonShell>
    );
  }
  // If the catalogue is ready and has items, the search or filter has ruled them all out; both
  // flags are then false and NoItems shows its no-results text.
  return (
    <NoItems
      failed={catalog.status === 'error'}
      empty={catalog.items.length === 0}
      onRetry={catalog.retry}
      style={styles.message}
      noteStyle={styles.note}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 12 },
  head: { paddingTop: 18, paddingBottom: 10 },
  pair: { flexDirection: 'row', alignItems: 'flex-start', gap: TILE_GAP, paddingBottom: 14 },
  skeletons: { flexDirection: 'row', flexWrap: 'wrap', gap: TILE_GAP, paddingTop: 18 },
  message: { gap: 10, marginTop: 18 },
  note: { lineHeight: 21 },
});
