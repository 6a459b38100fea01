/*
 * Connects the inline editor to the widget library sheet of the dashboard on display. The editor
 * decides whether the sheet is wanted, an added widget goes to the caller, and other parts learn
 * of changes through a notice with the dashboard's id.
 */
import type { Dashboard } from '@/dashboards/dashboard';
import type { LibraryEditor } from '../library/libraryEditor';
import { notifyLiveWidgetsChanged, type LiveWidgetInsertion } from '../live/changes';
import type { ShownDashboard } from './features';
import { WidgetLibrarySheet } from './lazyParts';

type Props = {
  editor: LibraryEditor;
  shown: ShownDashboard;
  dashboards: readonly Dashboard[];
  onAdded: (widget: LiveWidgetInsertion) => void;
};

/** The widget library of the shown dashboard; its code loads when the editor first asks for it. */
export function FeedLibrary({
  editor,
  shown: { orgId, dashboard, query },
  dashboards,
  onAdded,
}: Props) {
  // The open state belongs to the editor, so onMissing has to write it back through setLibrary.
  const wanted = editor.ui.useSelector(({ library }) => library);
  return (
    <WidgetLibrarySheet
      wanted={wanted}
      onMissing={() => editor.setLibrary(false)}
      editor={editor}
      orgId={orgId}
      dashboardId={dashboard.id}
      dashboardName={dashboard.name}
      query={query}
      visibleDashboardIds={new Set(dashboards.map(({ id }) => id))}
      pointIds={dashboard.pointIds}
      onAdded={onAdded}
      onChanged={() => notifyLiveWidgetsChanged(dashboard.id)}
    />
  );
}
