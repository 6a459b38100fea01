/*
 * Shows the catalog as one virtualized list of dashboard headings and item cards, with the search
 * field and dashboard chips as its header. The parent owns the view, so typing or picking a chip
 * goes up through onViewChange and comes back as new rows from catalogRows. Scrolling is written
 * to the offset store, and a newly mounted list scrolls back to the value it finds there. NoRows
 * fills the list while it loads, after a failure, or when nothing matches.
 */
import { useRef, useState } from 'react';
import { type FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import type { Store } from '@/lib/state/store';
import { Chip } from '@/ui/controls/Chip';
import { SearchField } from '@/ui/controls/SearchField';
import { Private } from '@/ui/feedback/Private';
import { Skeleton, SkeletonShell } from '@/ui/placeholders/Skeleton';
import { SheetFlatList } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { radii } from '@/ui/tokens/shape';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { NoItems } from '@/widgets/library/pages/NoItems';
import { CatalogCard } from './CatalogCard';
import {
  catalogRows,
  type CatalogRow,
  type CatalogView,
  type EditorCatalogItem,
} from './catalogRows';
import type { CatalogPlace, EditorCatalog } from './useEditorCatalog';

/**
 * Rows rendered per batch, and also the base for the number of rows in the first render.
 */
const BATCH = 8;
/** No run of rows is lower than this on average. */
const MIN_ROW_HEIGHT = 60;

type Props = {
  /**
   * Null while there is no dashboard to add to; no heading then gets the caption for hidden
   * widgets.
   */
  place: CatalogPlace | null;
  catalog: EditorCatalog;
  view: CatalogView;
  /** Outlives the list, which mounts at it. */
  offset: Store<number>;
  /**
   * Ids of the copies by item key. The list only asks whether a key is present.
   */
  added: ReadonlyMap<string, string>;
  onViewChange: (view: CatalogView) => void;
  onOpen: (item: EditorCatalogItem) => void;
};

export function CatalogList({ place, catalog, view, offset, added, onViewChange, onOpen }: Props) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const list = useRef<FlatList<CatalogRow>>(null);
  // The getter is passed as an initialiser, so the store is read once at mount. Later scrolling
  // changes the store but not this value.
  const [startOffset] = useState(offset.get);
  // A list that starts at the top has nothing to restore and counts as done from the beginning.
  const restored = useRef(startOffset === 0);

  function restoreOffset(_: number, contentHeight: number) {
    // Waits until the content is taller than the saved offset, as a shorter list can't scroll that
    // far. With 900 saved, a height of 700 is skipped and 1300 triggers the scroll. The flag then
    // stops later growth from pulling the user back.
    if (restored.current || contentHeight <= startOffset) return;
    restored.current = true;
    list.current?.scrollToOffset({ offset: startOffset, animated: false });
  }

  function renderRow({ item: row }: { item: CatalogRow }) {
    // The two kinds of row are told apart by the presence of `item`; headings carry `source`
    // instead.
    if ('item' in row)
      return (
        <CatalogCard
          orgId={place?.orgId ?? ''}
          item={row.item}
          added={added.has(row.key)}
          onPress={() => onOpen(row.item)}
        />
      );
    // Under the dashboard being edited, the items are its own hidden widgets, hence the extra
    // caption.
    return (
      <Private style={styles.section}>
        <AppText role="heading" style={listGroupTitle}>
          {row.source.name}
        </AppText>
        {row.source.id === place?.dashboardId && (
          <AppText variant="caption">{t('editor.hiddenWidgetsSection')}</AppText>
        )}
      </Private>
    );
  }

  // The first render covers the saved offset plus one batch: 900 gives 8 + ceil(900 / 60) = 23
  // rows, so that restoreOffset finds enough content. The header is passed as an element; an
  // inline component would be a new type on every render, and the search field would be remounted
  // while typing.
  return (
    <SheetFlatList
      ref={list}
      data={catalogRows(catalog.items, catalog.sources, view)}
      keyExtractor={({ key }) => key}
      renderItem={renderRow}
      ListHeaderComponent={<Filters catalog={catalog} view={view} onViewChange={onViewChange} />}
      ListEmptyComponent={<NoRows catalog={catalog} view={view} />}
      initialNumToRender={BATCH + Math.ceil(startOffset / MIN_ROW_HEIGHT)}
      maxToRenderPerBatch={BATCH}
      windowSize={5}
      bounces={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, 16) + 24 }]}
      onContentSizeChange={restoreOffset}
      onScroll={({ nativeEvent }) => offset.set(nativeEvent.contentOffset.y)}
    />
  );
}

/**
 * Both controls spread the current view, so typing keeps the chosen dashboard and choosing a
 * dashboard keeps the search.
 */
function Filters({
  catalog: { sources },
  view,
  onViewChange,
}: Pick<Props, 'catalog' | 'view' | 'onViewChange'>) {
  const t = useT();
  // The chip for all dashboards has a null id, which equals a null filterId and so is selected by
  // default. Without sources there is nothing to choose from, and the chips are left out.
  return (
    <View style={styles.filters}>
      <SearchField
        background="#E9EBF4"
        value={view.search}
        placeholder={t('editor.searchPlaceholder')}
        onChangeText={(search) => onViewChange({ ...view, search })}
      />
      {sources.length > 0 && (
        <>
          <AppText variant="caption">{t('editor.dashboardFilter')}</AppText>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            style={styles.bleed}
          >
            <Private style={styles.chips}>
              {[{ id: null, name: t('editor.allDashboards') }, ...sources].map(({ id, name }) => (
                <Chip
                  key={id ?? ''}
                  label={name}
                  selected={id === view.filterId}
                  onPress={() => onViewChange({ ...view, filterId: id })}
                />
              ))}
            </Private>
          </ScrollView>
        </>
      )}
    </View>
  );
}

/**
 * Loading is checked first, so an empty list isn't reported as a result before the catalog has
 * arrived.
 */
function NoRows({ catalog, view }: Pick<Props, 'catalog' | 'view'>) {
  const t = useT();
  if (catalog.status === 'loading') {
    return (
      <SkeletonShell label={t('dash.widgetsLoading')} bodyStyle={styles.filters}>
        <Skeleton width="100%" height={84} borderRadius={radii.card} />
        <Skeleton width="100%" height={84} borderRadius={radii.card} />
      </SkeletonShell>
    );
  }
  // A search of spaces counts as no search, which separates an empty catalog from a search without
  // a match.
  return (
    <NoItems
      failed={catalog.status === 'error'}
      empty={view.search.trim() === ''}
      onRetry={catalog.retry}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, padding: 16 },
  filters: { gap: 10 },
  bleed: { marginHorizontal: -16 },
  chips: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  section: { gap: 2, marginTop: 8 },
});
