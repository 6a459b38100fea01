/*
 * Runs the catalog sheet as three pages: the list, the preview of an item and the item's widget in
 * full. One `shown` state decides the page and the direction of the transition, while the search,
 * the filter and the scroll offset are kept apart from it and survive a change of page. Items come
 * from useEditorCatalog, the live widget from useLiveItem, and adding or removing from
 * useCatalogActions. After a removal the sheet returns to the list.
 */
import { useEffect, useState } from 'react';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { openRoute } from '@/lib/navigation';
import { createStore } from '@/lib/state/store';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { Sheet } from '@/ui/sheet/Sheet';
import { colors } from '@/ui/tokens/colors';
import { ActionBar } from '@/widgets/library/pages/ActionBar';
import { DetailPage } from '@/widgets/library/pages/DetailPage';
import { useLiveItem } from '@/widgets/library/useLiveItem';
import type { DashboardQuery } from '@/widgets/periods/dashboardQuery';
import { CatalogList } from './CatalogList';
import { CatalogPreview } from './CatalogPreview';
import type { CatalogView, EditorCatalogItem } from './catalogRows';
import { useCatalogActions } from './useCatalogActions';
import { useEditorCatalog, type CatalogPlace } from './useEditorCatalog';

type Props = {
  visible: boolean;
  place: CatalogPlace | null;
  query: DashboardQuery;
  onClose: () => void;
  onAdded: () => void;
};

/**
 * A null item means the list. `inFull` is only a wish, granted once the live widget is there, and
 * `direction` is how the page being shown moves in.
 */
type Shown = { item: EditorCatalogItem | null; inFull: boolean; direction: 'forward' | 'back' };

/**
 * Compared by identity below, so the reset has to use this very object; a copy would differ from
 * it on every render and set the state without end.
 */
const LIST: Shown = { item: null, inFull: false, direction: 'back' };

/** The editor screen's widget library: the list, a preview, and the widget in full. */
export function CatalogSheet({ visible, place, query, onClose, onAdded }: Props) {
  const t = useT();
  const catalog = useEditorCatalog(place);
  const [view, setView] = useState<CatalogView>({ search: '', filterId: null });
  // Clears the filter when its dashboard is no longer among the sources; otherwise the list would
  // stay empty with no chip selected. Setting state during render makes React render again at
  // once, and the condition is false by then.
  if (view.filterId !== null && !catalog.sources.some(({ id }) => id === view.filterId))
    setView({ ...view, filterId: null });
  // A store rather than plain state, so that scrolling doesn't render the whole sheet. It lives
  // here because the list unmounts while a preview is open.
  const [listOffset] = useState(() => createStore(0));
  const [shown, setShown] = useState(LIST);
  // A hidden sheet goes back to its list, so it doesn't reopen on the last item.
  if (!visible && shown !== LIST) setShown(LIST);

  // The chat may have hidden a widget since the screen opened.
  const refresh = useStableCallback(() => void catalog.refresh().catch(() => {}));
  // Runs when the sheet becomes visible. A failed refresh is swallowed, as nobody waits for its
  // result.
  useEffect(() => {
    if (visible) refresh();
  }, [visible, refresh]);

  const { item } = shown;
  const orgId = place?.orgId ?? '';
  const live = useLiveItem(orgId, item, query);
  // Undefined until the live widget exists; the preview is shown in that case even if the full
  // view was asked for.
  const inFull = shown.inFull ? live.widget : undefined;
  const actions = useCatalogActions({ place, query, onAdded, onRemoved: () => setShown(LIST) });

  // Back goes one page at a time: from the full view to the preview of the same item, then to the
  // list, which has no back button. Both steps take the direction `back` from LIST.
  return (
    <Sheet
      card
      name="editor_templates"
      title={t(item ? 'editor.widgetPreviewTitle' : 'editor.templatesTitle')}
      visible={visible}
      backgroundColor={colors.bg}
      contentPanning={!inFull}
      onClose={onClose}
      onBack={item ? () => setShown(inFull ? { ...LIST, item } : LIST) : undefined}
    >
      <PageSheetTransition
        pageKey={inFull ? 'detail' : item ? 'preview' : 'library'}
        direction={shown.direction}
      >
        {item ? (
          <>
            {inFull ? (
              <DetailPage title={item.title} widget={inFull} />
            ) : (
              <CatalogPreview
                orgId={orgId}
                item={item}
                live={live}
                onOpenDetail={() => setShown({ item, inFull: true, direction: 'forward' })}
              />
            )}
            <ActionBar
              item={item}
              actions={actions}
              onConnect={() => {
                onClose();
                openRoute('org-data', { orgId });
              }}
            />
          </>
        ) : (
          <CatalogList
            place={place}
            catalog={catalog}
            view={view}
            offset={listOffset}
            added={actions.added}
            onViewChange={setView}
            onOpen={(opened) => setShown({ item: opened, inFull: false, direction: 'forward' })}
          />
        )}
      </PageSheetTransition>
    </Sheet>
  );
}
