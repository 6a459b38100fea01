/*
 * Opens a widget's detail from its card in one of two ways. Where the system zoom is supported,
 * the page goes to a route as parameters; elsewhere it is put in a store, which the hook then
 * keeps in step with the feed. pageOf() builds the page for both. Changing the feed closes the
 * stored detail, and so does its widget vanishing or awaiting a design choice.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { track } from '@/analytics/analytics';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { widgetsQueryParams } from '@/api/dashboards/periodParams';
import { openRoute } from '@/lib/navigation';
import { createStore } from '@/lib/state/store';
import {
  accelerateClosingWidgetZoom,
  supportsNativeWidgetSystemZoom,
} from '@/platform/system/nativeWidgets';
import { createWidgetDetailStore } from '../../detail/detailStore';
import { detailMeasures } from '../../detail/insets';
import { liveWidgetHtml } from '../../live/liveWidgetHtml';
import { widgetAppearance } from '../../live/widgetAppearance';
import type { OpenedCard, ShownDashboard } from '../features';
import { widgetZoomSourceIdentifier, type SourceFrame } from '../sourceFrame';

type Feed = {
  shown: ShownDashboard | null;
  feedKey: string;
  live: { widgets: readonly LiveWidget[]; loading: boolean; error: string | null };
  mayManage: boolean;
  mayEdit: boolean;
};

/** What a tap on a card opens: the widget's detail, or its designs while they await a choice. */
export function useWidgetDetail({ shown, feedKey, live, mayManage, mayEdit }: Feed) {
  const insets = useSafeAreaInsets();
  const [store] = useState(createWidgetDetailStore);
  const [feedCovered] = useState(() => createStore(false));

  // A link can switch the organisation or the dashboard under an open detail.
  useEffect(() => store.close, [store, feedKey]);

  // The frame of the tapped card goes into the page's measures, so a rebuilt page is given the
  // same one.
  function pageOf(widget: LiveWidget, frame: SourceFrame) {
    const { html } = liveWidgetHtml(widget, {
      presentation: 'detail',
      ...detailMeasures(insets, frame, mayEdit),
      detailKeepOut: 'apply',
    });
    return { ...widgetAppearance(widget), title: widget.title, detailHtml: html };
  }

  // The detail stays open while its widget is edited. Only a new version replaces the page: fresh figures alone
  // are not worth losing the reader's scroll position.
  const shownVersion = useRef('');
  // An effect event sees the current insets and rights without making them reasons for the effect
  // to run again.
  const followEdits = useEffectEvent((widgets: readonly LiveWidget[]) => {
    const { target } = store.get();
    if (!target) return;
    const widget = widgets.find(({ id }) => id === target.id);
    // Gone from the feed, or waiting for a design to be chosen.
    if (!widget || widget.choice_pending) store.close();
    else if (widget.version_id !== shownVersion.current) {
      // Remembered so that the next refresh leaves the page alone: going from v1 to v2 replaces it
      // once, v2 with new figures doesn't.
      shownVersion.current = widget.version_id;
      store.update(pageOf(widget, target.frame));
    }
  });
  useEffect(() => {
    // A list that lacks the widget closes the detail, so one still loading or failed isn't
    // followed.
    if (!live.loading && !live.error) followEdits(live.widgets);
  }, [live.loading, live.error, live.widgets]);

  async function openDetail(card: OpenedCard, { dashboard, query }: ShownDashboard) {
    const { widget, frame, restoreFocus } = card;
    // The detail takes no touches while it opens, so a second tap still lands on the card.
    if (store.get().target?.id === widget.id) return;
    track('widget_opened', { widget_id: widget.id, dashboard_id: dashboard.id });
    const detail = { ...pageOf(widget, frame), sourcePaddingTop: card.paddingTop };
    if (!supportsNativeWidgetSystemZoom()) {
      // Without this, the first refresh would take the version already on show for a new one and
      // rebuild the page.
      shownVersion.current = widget.version_id;
      store.open({ ...detail, id: widget.id, snapshotUri: '', frame, restoreFocus });
      return;
    }
    await accelerateClosingWidgetZoom();
    // Nothing is put in the store on this path, so isOpen doesn't turn true and followEdits finds
    // no target.
    openRoute('widget-detail', {
      ...detail,
      widgetId: widget.id,
      sourceIdentifier: widgetZoomSourceIdentifier(widget.id),
      sourceWidth: frame.w,
      sourceHeight: frame.h,
      ...(mayEdit && { editorQuery: query, dashboardId: dashboard.id }),
    });
  }

  // Undefined without a dashboard, so there is no handler for a tap to call.
  const onOpen = shown ? (card: OpenedCard) => void openDetail(card, shown) : undefined;
  const onChooseDesign =
    shown && mayManage ? (widget: LiveWidget) => chooseDesign(widget, shown) : undefined;

  const isOpen = store.useSelector(({ target }) => target !== null);
  return { store, feedCovered, isOpen, onOpen, onChooseDesign };
}

/**
 * The period goes along as query parameters, made from the selection on show.
 */
function chooseDesign({ id, title }: LiveWidget, { orgId, dashboard, selection }: ShownDashboard) {
  openRoute('widget-variants', {
    orgId,
    dashboardId: dashboard.id,
    widgetId: id,
    title,
    surface: 'mobile',
    query: widgetsQueryParams(selection),
  });
}
