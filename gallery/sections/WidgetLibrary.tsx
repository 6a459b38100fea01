/*
 * Tries the widget library and the variants sheet on one dashboard of the local service. After
 * signing in, the section loads the live widgets and lists their titles. Adding, changing or
 * undoing a widget ends in `feed.refresh`, which brings that list up to date. The library's state
 * goes through an external store, while the variants sheet uses ordinary component state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { liveWidgets } from '@/api/dashboards/liveWidgets';
import { useLoad } from '@/lib/async/useLoad';
import { getReferenceDay } from '@/lib/calendar/referenceDay';
import { createStore } from '@/lib/state/store';
import { Button } from '@/ui/controls/Button';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { AppText } from '@/ui/text/AppText';
import type { AddedWidget, LibraryEditor } from '@/widgets/library/libraryEditor';
import WidgetLibrarySheet from '@/widgets/library/WidgetLibrarySheet';
import { removeWidget } from '@/widgets/live/removeWidget';
import { periodQuery } from '@/widgets/periods/dashboardQuery';
import { firstChoice } from '@/widgets/periods/periodChoice';
import WidgetVariantsSheet from '@/widgets/variants/sheet/WidgetVariantsSheet';
import { signInFromAddress } from '../localSession';

const PLACE = { orgId: 'mindal', dashboardId: 'almaty' };
/**
 * Created once at module level, so the sheet receives the same `Set` object on every render.
 */
const VISIBLE = new Set(['network', 'kitchen', 'delivery', 'almaty']);
const DAY = { period: 'day' } as const;

/**
 * Belongs to the module and not to the component, so its contents outlast an unmount of the
 * section. The cast is needed because a bare `null` would give `added` no room for a widget.
 */
const ui = createStore({ library: false, added: null as AddedWidget | null });
const editor: LibraryEditor = {
  ui,
  // Both setters write a whole new state object, so the current one is spread first. From `{
  // library: true, added: null }`, calling `setAdded(w)` gives `{ library: true, added: w }`;
  // without the spread, `library` would be dropped.
  setLibrary: (library) => ui.set({ ...ui.get(), library }),
  setAdded: (added) => ui.set({ ...ui.get(), added }),
};

/** The library and the variants sheet against the local service; add `&access=…&refresh=…` to the address. */
export default function WidgetLibrarySection() {
  // Subscribes the section to the store, so the Undo button can appear once a widget has been
  // recorded as added.
  const { added } = ui.useValue();
  const [comparing, setComparing] = useState(false);
  // The sign-in is awaited before the request, which needs a session.
  const feed = useLoad('feed', async () => {
    await signInFromAddress();
    return (await liveWidgets.run(PLACE.orgId, PLACE.dashboardId, DAY)).widgets;
  });
  if (!feed.data) return <AppText>{feed.status}</AppText>;
  // Takes the first widget whose choice is still open. With none, the Variants button is not
  // rendered and the sheet gets a null `widgetId`. It is looked up again after each refresh, so a
  // settled widget gives way to the next pending one.
  const pending = feed.data.find((widget) => widget.choice_pending);

  return (
    <View style={{ flex: 1, padding: 16, gap: 12 }}>
      <Button label="Library" onPress={() => editor.setLibrary(true)} />
      {pending && <Button label="Variants" onPress={() => setComparing(true)} />}
      {added && (
        <Button
          label={`Undo ${added.title}`}
          onPress={() =>
            void removeWidget(PLACE.orgId, PLACE.dashboardId, added.widgetId).then(feed.refresh)
          }
        />
      )}
      <AppText testID="feed">{feed.data.map(({ title }) => title).join(', ')}</AppText>
      <WidgetLibrarySheet
        {...PLACE}
        editor={editor}
        dashboardName="Almaty"
        query={{ ...periodQuery(firstChoice(getReferenceDay())), dashboard: 'Almaty', org: '' }}
        visibleDashboardIds={VISIBLE}
        pointIds={[]}
        onAdded={feed.refresh}
        onChanged={feed.refresh}
      />
      <WidgetVariantsSheet
        {...PLACE}
        visible={comparing}
        onClose={() => setComparing(false)}
        widgetId={pending?.id ?? null}
        title={pending?.title}
        query={DAY}
        onChanged={feed.refresh}
      />
      <ToastHost />
    </View>
  );
}
