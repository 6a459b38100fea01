/*
 * Turns the widgets into cards and hands them to the reorder list, along with the state of
 * ordering, jobs and editor. A widget that awaits a design choice gets a native card; the others
 * get their page inside an error boundary and the detail view's source slot. WidgetFeed keeps its
 * skeleton until the first cards are laid out, so each of those has to report: a page through
 * onInitialLayoutReady, a pending or failed card through skip.
 */
import type { ReactElement } from 'react';
import { View, type RefreshControlProps } from 'react-native';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { useT } from '@/i18n/translate';
import { PelmoraWidgetZoomSource } from '@/platform/system/nativeWidgets';
import { CardBoundary } from '@/ui/failure/CardBoundary';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { DetailSourceSlot } from '../detail/chrome/DetailSourceSlot';
import type { WidgetDetailStore } from '../detail/detailStore';
import { useWidgetFeedReveal } from '../host/reveal/feedHandoff';
import { DashboardWidgetReorderList } from '../reorder/DashboardWidgetReorderList';
import type { WidgetOrdering } from './actions/useWidgetOrdering';
import type { ChangeJobsView, InlineEditorView } from './editor/editorSlots';
import type { OpenedCard } from './features';
import { IslandWithMenu } from './IslandWithMenu';
import { PendingChoiceCard } from './PendingChoiceCard';
import { widgetZoomSourceIdentifier, type SourceFrame } from './sourceFrame';

/**
 * DashboardFeed and WidgetFeed build their own props on this type and spread the rest downwards,
 * so a prop added here reaches the list without being named in either.
 */
export type WidgetListProps = {
  widgets: LiveWidget[];
  ordering: WidgetOrdering;
  /** A widget just added elsewhere, until its entrance animation ends. */
  appearingId: string | null;
  onAppeared: () => void;
  refreshControl: ReactElement<RefreshControlProps>;
  onScroll: (offset: number) => void;
  /** Without it the cards are read-only. */
  onOpen?: (card: OpenedCard) => void;
  /** Missing for someone who may not choose. */
  onChooseDesign?: (widget: LiveWidget) => void;
  detailStore: WidgetDetailStore;
  jobs: ChangeJobsView | null;
  editor: InlineEditorView | null;
  onMenu?: (widget: LiveWidget, frame: SourceFrame) => void;
};

/**
 * Kept apart from WidgetListProps because WidgetFeed supplies onLaidOut itself.
 */
type Props = WidgetListProps & { onLaidOut: (id: string) => void };

export function WidgetList(props: Props) {
  const { widgets, ordering, onMenu, onChooseDesign, onLaidOut, jobs, editor } = props;
  const cards = editor?.cards;
  const t = useT();
  // There may be no reveal when the list is rendered outside the feed's handoff, hence the
  // optional call in skip.
  const reveal = useWidgetFeedReveal();
  // Compares ids, so another object for the same widget is still found. With the ids a, b and c,
  // widget b gives 1; a widget that has left the list gives -1.
  const indexOf = (widget: LiveWidget) => widgets.findIndex(({ id }) => id === widget.id);

  /** Neither the skeleton nor the later cards may wait for a card without a page. */
  function skip(widget: LiveWidget) {
    // Two waits end here. If the second card throws, its id joins those that WidgetFeed has
    // collected, and the queue is advanced with index 1. Reporting an id twice does no harm there,
    // since WidgetFeed only checks that it is included.
    onLaidOut(widget.id);
    reveal?.mountQueue.advance(indexOf(widget));
  }

  // The boundary's reset key is the widget object and not its id, so new data for the same widget
  // counts as a change. The footer with the job placeholders is left out while the user reorders,
  // so that only real widgets are in the list.
  return (
    <DashboardWidgetReorderList
      items={widgets}
      editing={ordering.active}
      appearingItemId={props.appearingId}
      onItemAppeared={props.onAppeared}
      updatingIds={jobs?.updatingIds}
      footer={
        !ordering.active && (
          <View style={{ paddingBottom: editor?.footerSpace }}>{jobs?.placeholders}</View>
        )
      }
      footerHeight={useTabBarClearance() + 8}
      refreshControl={props.refreshControl}
      onScrollOffsetChange={props.onScroll}
      onDraggingChange={ordering.setDragging}
      confirmRemove={ordering.confirmRemoval}
      onRemove={ordering.remove}
      onOrderChange={ordering.commit}
      removeLabel={({ title }) => t('dash.reorderRemoveLabel', { title })}
      moveUpLabel={({ title }) => t('dash.reorderMoveUpLabel', { title })}
      moveDownLabel={({ title }) => t('dash.reorderMoveDownLabel', { title })}
      positionLabel={({ title }, position, total) =>
        t('dash.reorderPositionLabel', { title, position, total })
      }
      dragHint={t('dash.reorderDragHint')}
      renderWidget={(widget) =>
        widget.choice_pending ? (
          <PendingChoiceCard
            title={widget.title}
            onChoose={onChooseDesign && (() => onChooseDesign(widget))}
            onReady={() => skip(widget)}
          />
        ) : (
          <CardBoundary where="widget_card_render" resetKey={widget} onError={() => skip(widget)}>
            <DetailSourceSlot store={props.detailStore} id={widget.id}>
              <PelmoraWidgetZoomSource identifier={widgetZoomSourceIdentifier(widget.id)}>
                <IslandWithMenu
                  widget={widget}
                  index={indexOf(widget)}
                  onOpen={props.onOpen}
                  onMenu={onMenu && ((frame) => onMenu(widget, frame))}
                  editor={cards}
                  onInitialLayoutReady={() => onLaidOut(widget.id)}
                />
              </PelmoraWidgetZoomSource>
              {cards?.renderPins(widget)}
            </DetailSourceSlot>
            {cards?.renderFooter(widget)}
          </CardBoundary>
        )
      }
    />
  );
}
