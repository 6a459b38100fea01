import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { openRoute } from '@/lib/navigation';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { Sheet } from '@/ui/sheet/Sheet';
import { colors } from '@/ui/tokens/colors';
import type { LiveWidgetInsertion } from '../live/changes';
import type { DashboardQuery } from '../periods/dashboardQuery';
import type { LibraryEditor } from './libraryEditor';
import type { LibraryItem } from './libraryItem';
import { ALL_FILTER, shownView, type LibraryView } from './librarySections';
import { ActionBar } from './pages/ActionBar';
import { DetailPage } from './pages/DetailPage';
import { ListPage } from './pages/ListPage';
import { PreviewPage } from './pages/PreviewPage';
import { useLibraryActions } from './useLibraryActions';
import { useLibraryCatalog } from './useLibraryCatalog';
import { useLiveItem } from './useLiveItem';

type Props = {
  editor: LibraryEditor;
  orgId: string;
  dashboardId: string;
  dashboardName: string;
  query: DashboardQuery;
  visibleDashboardIds: ReadonlySet<string>;
  pointIds: readonly string[];
  onAdded: (widget: LiveWidgetInsertion) => void;
  /** A widget added here was removed again. */
  onChanged: () => void;
};

type Place = {
  /** The previewed item; null on the list. */
  item: LibraryItem | null;
  inFull: boolean;
  direction: 'forward' | 'back';
  listOffset: number;
};

const START: Place = { item: null, inFull: false, direction: 'forward', listOffset: 0 };

/** Browses the widgets that could join a dashboard. It shows while the editor's `library` flag is set. */
export default function WidgetLibrarySheet(props: Props) {
  // What was loaded and added for one dashboard means nothing for the next.
  return <Library key={`${props.orgId}/${props.dashboardId}`} {...props} />;
}

function Library(props: Props) {
  const { editor, orgId, query, pointIds } = props;
  const t = useT();
  const visible = editor.ui.useSelector(({ library }) => library);
  const catalog = useLibraryCatalog({ ...props, visible });
  const [view, setView] = useState<LibraryView>({ tab: 'org', filterId: ALL_FILTER, search: '' });
  const [place, setPlace] = useState(START);
  if (!visible && place !== START) setPlace(START);
  const { item } = place;
  const live = useLiveItem(orgId, item, query);
  const inFull = place.inFull ? live.widget : undefined;

  const close = () => editor.setLibrary(false);
  const showList = () =>
    setPlace((old) => ({ ...old, item: null, inFull: false, direction: 'back' }));
  const goBack = inFull ? () => setPlace({ ...place, inFull: false, direction: 'back' }) : showList;

  const actions = useLibraryActions({
    ...props,
    period: query.period,
    onAdded: useStableCallback((widget) => {
      close();
      props.onAdded(widget);
    }),
    onRemoved: useStableCallback(() => {
      showList();
      props.onChanged();
    }),
  });

  function connectSources() {
    close();
    const pointId = pointIds.length === 1 && pointIds[0];
    if (pointId) openRoute('org-object', { orgId, pointId });
    else openRoute('org-data', { orgId });
  }

  const page = item ? (
    <>
      {inFull ? (
        <DetailPage title={item.title} widget={inFull} />
      ) : (
        <PreviewPage
          orgId={orgId}
          item={item}
          live={live}
          onOpenDetail={() => setPlace({ ...place, inFull: true, direction: 'forward' })}
        />
      )}
      <ActionBar item={item} actions={actions} onConnect={connectSources} />
    </>
  ) : (
    <ListPage
      orgId={orgId}
      catalog={catalog}
      view={shownView(catalog.items, view)}
      onViewChange={(change) => setView({ ...view, ...change })}
      added={actions.added}
      startOffset={place.listOffset}
      onOpen={(opened, listOffset) => setPlace({ ...START, item: opened, listOffset })}
    />
  );

  return (
    <Sheet
      card
      name="editor_templates"
      title={t(item ? 'editor.widgetPreviewTitle' : 'editor.templatesTitle')}
      visible={visible}
      onClose={close}
      onBack={item ? goBack : undefined}
      backgroundColor={colors.bg}
      contentPanning={!inFull}
    >
      <PageSheetTransition
        pageKey={inFull ? 'detail' : item ? 'preview' : 'library'}
        direction={place.direction}
      >
        {page}
      </PageSheetTransition>
    </Sheet>
  );
}
