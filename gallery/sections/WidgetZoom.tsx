/*
 * Shows up to three live widgets as cards and zooms the pressed one into a detail overlay. Loading
 * signs in first and then fetches the widgets; a pressed card passes its frame to `open`, which
 * builds the detail page and stores the result in `target`. That state drives the overlay: null
 * means no card is open, and `onClosed` sets it back to null.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { liveWidgets } from '@/api/dashboards/liveWidgets';
import { useT } from '@/i18n/translate';
import { useLoad } from '@/lib/async/useLoad';
import { PushHeader } from '@/ui/screen/PushHeader';
import type { WidgetDetailTarget } from '@/widgets/detail/detailStore';
import { detailMeasures } from '@/widgets/detail/insets';
import { WidgetDetailOverlay } from '@/widgets/detail/zoom/WidgetDetailOverlay';
import type { OpenedCard } from '@/widgets/feed/features';
import { IslandWithMenu } from '@/widgets/feed/IslandWithMenu';
import { liveWidgetHtml } from '@/widgets/live/liveWidgetHtml';
import { widgetAppearance } from '@/widgets/live/widgetAppearance';
import { signInFromAddress } from '../localSession';

const ignore = () => {};

/** Tap a card to zoom into it; swipe from the left edge to close. Needs `&access=…&refresh=…` in the address. */
export default function WidgetZoomSection() {
  const t = useT();
  const insets = useSafeAreaInsets();
  const fabHidden = useSharedValue(0);
  const [target, setTarget] = useState<WidgetDetailTarget | null>(null);
  // The sign-in is awaited first, so if it throws, no widgets are requested. Until data arrives
  // the list is empty and the screen shows just its header.
  const { data: widgets = [] } = useLoad('feed', async () => {
    await signInFromAddress();
    return (await liveWidgets.run('mindal', 'network', { period: 'day' })).widgets.slice(0, 3);
  });

  function open({ widget, frame, paddingTop, restoreFocus }: OpenedCard) {
    // The page is built anew at each opening, because its measures depend on the insets and on the
    // frame of the card that was pressed.
    const { html } = liveWidgetHtml(widget, {
      presentation: 'detail',
      ...detailMeasures(insets, frame, true),
    });
    const { id, title } = widget;
    const card = { frame, sourcePaddingTop: paddingTop, restoreFocus, snapshotUri: '' };
    // Later spreads win: the card's own frame and the widget's id and title replace any field of
    // the same name from the appearance.
    setTarget({ ...widgetAppearance(widget), ...card, id, title, detailHtml: html });
  }

  // One element used twice: at the top of this screen and as the overlay's `dashboardChrome`, so
  // both show the same header.
  const header = <PushHeader title="Zoom" />;
  // The labels below are built on every render, also while nothing is open, so the name needs a
  // fallback.
  const name = target?.title ?? '';
  return (
    <View style={{ flex: 1 }}>
      {header}
      <ScrollView contentContainerStyle={{ padding: 16, gap: 12 }}>
        {widgets.map((widget, index) => (
          <IslandWithMenu
            key={widget.id}
            widget={widget}
            index={index}
            onOpen={open}
            onInitialLayoutReady={ignore}
          />
        ))}
      </ScrollView>
      <WidgetDetailOverlay
        target={target}
        closeLabel={t('dash.closeWidgetDetails', { name })}
        announcement={t('dash.widgetDetailsAnnouncement', { name })}
        onSourceHandoff={ignore}
        onClosed={() => setTarget(null)}
        onEdit={ignore}
        closeOnEdit
        showAiEditor
        aiEditorLabel={t('dash.aiEditorFab')}
        chatEnabled
        dashboardFabHidden={fabHidden}
        dashboardChrome={header}
      />
    </View>
  );
}
