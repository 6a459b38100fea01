/*
 * Draws the cards in a scroll view and lets them be dragged, stepped and removed. Three objects
 * live as long as the mounted list: the order holds which cards are shown and whether one is being
 * removed, the stack knows their tops and heights, and the scroll steers the scroll view. New
 * items flow into the order, whose shown value is rendered, and steps and removals go through the
 * order and report the new ids to the caller. The mounted cards are a list of their own, because a
 * card may still be mounted when it is no longer shown.
 */
import {
  cloneElement,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  type ReactElement,
  type ReactNode,
} from 'react';
import { ScrollView, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { useStableCallback } from '@/lib/async/stableCallback';
import { inReadingOrder } from '@/platform/accessibility/readingOrder';
import { GestureRoot } from '@/platform/input/gestureRoot';
import { tap } from '@/ui/tokens/haptics';
import type { CardTexts, TitledCard } from './card/CardControls';
import { ReorderCard } from './card/ReorderCard';
import type { Step } from './card/stepButtons.types';
import { createCardOrder } from './cardOrder';
import { createCardStack } from './cardStack';
import { createListScroll } from './listScroll';
import { useMountedCards } from './mountedCards';
import { useCardDrag } from './useCardDrag';

type Props<T extends TitledCard> = CardTexts<T> & {
  items: readonly T[];
  editing?: boolean;
  renderWidget: (item: T) => ReactNode;
  /** Whether to go on with a removal; a failure means no. */
  confirmRemove?: (item: T) => Promise<boolean>;
  /** Whether the card is gone for good; if not, it comes back. */
  onRemove: (item: T) => Promise<boolean>;
  onOrderChange: (ids: string[]) => void;
  onDraggingChange?: (dragging: boolean) => void;
  onScrollOffsetChange?: (offset: number) => void;
  /** A card that has just been added, until its entrance ends. */
  appearingItemId?: string | null;
  onItemAppeared?: () => void;
  updatingIds?: ReadonlySet<string>;
  refreshControl?: ReactElement<RefreshControlProps>;
  footer?: ReactNode;
  /**
   * Used twice: as the padding below the content, and as the extra room scrolled into view under a
   * stepped card.
   */
  footerHeight?: number;
};

/**
 * A dashboard's cards, in view and edit mode. The list owns the visible order and reports each new one to the
 * caller, who saves it.
 */
export function DashboardWidgetReorderList<T extends TitledCard>(props: Props<T>) {
  const { items, editing = true, appearingItemId = null, footerHeight = 24 } = props;
  // The items count here only for the first render; later ones reach the order through follow.
  const [order] = useState(() => createCardOrder(items));
  const [stack] = useState(createCardStack);
  const [scroll] = useState(createListScroll);
  const drag = useCardDrag(order, stack, scroll, props);
  const armed = useArmed(editing);

  // A layout effect, so that the order has taken in new items before the screen is painted.
  useLayoutEffect(() => order.follow(items), [order, items]);
  const shown = order.shown.useValue();
  const removing = order.removing.useValue();
  const { cards, addedIds } = useMountedCards(shown, items);
  // The stack has to be arranged first, since the empty height handed to the scroll is read from
  // it.
  useLayoutEffect(() => {
    stack.arrange(idsOf(cards), idsOf(shown));
    scroll.leaveEnd(stack.emptyHeight());
  }, [stack, scroll, cards, shown]);

  // The id can be known before its card is in the order. The entrance is timed only once the card
  // is shown, while scrolling to the top starts with the id.
  const isAppearing = shown.some(({ id }) => id === appearingItemId);
  useAppearance(isAppearing ? appearingItemId : null, props.onItemAppeared);
  useEffect(() => {
    if (appearingItemId !== null) scroll.toTop();
  }, [scroll, appearingItemId]);

  // Stable props, so that a drop re-renders only the cards that moved.
  const remove = useStableCallback((item: T) => {
    const { confirmRemove, onRemove, onOrderChange } = props;
    // Without a confirmRemove from the caller, confirm stays undefined.
    void order.remove(item, {
      confirm: confirmRemove && (() => confirmRemove(item)),
      remove: () => onRemove(item),
      onRemoving: tap,
      onOrderChange,
    });
  });

  const step = useStableCallback((item: T, distance: Step) => {
    // Without a new order the card has not moved, so there is no haptic tap, no scrolling and no
    // report.
    const newOrder = order.step(item, distance);
    if (!newOrder) return;
    tap();
    // The top is computed for the new order, because the cards are not yet rendered in it. With a
    // top of 300, a height of 120 and a footer of 24, the stretch from 300 to 444 is brought into
    // view.
    const top = stack.topIn(newOrder, item.id);
    scroll.show(top, top + stack.heightOf(item.id) + footerHeight);
    props.onOrderChange(newOrder);
  });

  const { pickUp, dragTo, release } = drag;
  const actions = { pickUp, dragTo, release, step, remove };
  const { removeLabel, moveUpLabel, moveDownLabel, positionLabel, dragHint } = props;
  const texts = { removeLabel, moveUpLabel, moveDownLabel, positionLabel, dragHint };

  return (
    <GestureRoot>
      <ScrollView
        ref={scroll.ref}
        onLayout={scroll.onLayout}
        onContentSizeChange={scroll.onContentSizeChange}
        onScroll={(event) => {
          scroll.onScroll(event);
          props.onScrollOffsetChange?.(event.nativeEvent.contentOffset.y);
        }}
        scrollEventThrottle={16}
        // Disabled rather than removed: it wraps the list, whose web views would remount.
        refreshControl={
          props.refreshControl && cloneElement(props.refreshControl, { enabled: !editing })
        }
        contentContainerStyle={[styles.content, { paddingBottom: footerHeight }]}
      >
        <View style={inReadingOrder}>
          {cards.map((item) => {
            const { id } = item;
            // Gives -1 for a card that is mounted but no longer shown, which marks it as gone. The
            // search is by identity, so both lists must hold the same item objects.
            const index = shown.indexOf(item);
            return (
              <ReorderCard
                key={id}
                item={item}
                renderWidget={props.renderWidget}
                stack={stack}
                index={index}
                count={shown.length}
                texts={texts}
                actions={actions}
                editing={editing}
                ready={armed && !removing}
                removeDisabled={removing}
                held={drag.heldId === id}
                released={drag.releasedId === id}
                updating={props.updatingIds?.has(id) ?? false}
                arriving={id === appearingItemId && addedIds.includes(id)}
                gone={index < 0}
              />
            );
          })}
        </View>
        {props.footer}
      </ScrollView>
    </GestureRoot>
  );
}

const idsOf = (cards: readonly TitledCard[]) => cards.map(({ id }) => id);

/** The finger that began the editing must not pick up the card under it. */
const ARMED_AFTER_MS = 190;

function useArmed(editing: boolean): boolean {
  // A list that is mounted in edit mode is armed from the start; the delay applies only when
  // editing begins later.
  const [armed, setArmed] = useState(editing);
  // Done while rendering and not in an effect, so that no card is drawn as ready after the editing
  // has ended.
  if (armed && !editing) setArmed(false);
  useEffect(() => {
    if (!editing) return undefined;
    const arm = setTimeout(() => setArmed(true), ARMED_AFTER_MS);
    // Editing that ends within the delay cancels it, otherwise the list would be armed in view
    // mode.
    return () => clearTimeout(arm);
  }, [editing]);
  return armed;
}

/** The duration of a card's entrance. */
const APPEARED_AFTER_MS = 520;

/** Reports the end of each card's entrance once. */
function useAppearance(id: string | null, onAppeared: (() => void) | undefined) {
  // Remembers the last card timed, so that an id which turns null and comes back does not start a
  // second entrance.
  const lastId = useRef<string | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const tell = useStableCallback(() => onAppeared?.());
  useEffect(() => {
    if (id === null || id === lastId.current) return;
    lastId.current = id;
    // A new id restarts the wait: if a second card follows after 300 ms, a single report comes at
    // 820 ms.
    clearTimeout(timer.current);
    timer.current = setTimeout(tell, APPEARED_AFTER_MS);
  }, [id, tell]);
  // Kept apart from the effect above, so that an id turning null leaves the running timer alone
  // and only unmounting stops it.
  useEffect(() => () => clearTimeout(timer.current), []);
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16, paddingTop: 14 } });
