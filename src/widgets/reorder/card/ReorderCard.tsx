import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GlidingView } from '../../../platform/motion/glidingView';
import { inertProps } from '../../../platform/accessibility/inertProps';
import { MovingView } from '../../../platform/motion/movingView';
import type { Motion } from '../../../platform/motion/movingView.types';
import { readingPlace } from '../../../platform/accessibility/readingOrder';
import { useReducedMotionSetting } from '../../../ui/motion/reducedMotion';
import { absoluteFill, radii } from '../../../ui/tokens/shape';
import { Appearing } from '../Appearing';
import { CardControls, type CardControlsProps, type TitledCard } from './CardControls';
import type { CardStack } from '../cardStack';
import { WidgetUpdatingOverlay } from './WidgetUpdatingOverlay';

type Props<Item> = CardControlsProps<Item> & {
  /** Asked again only when it or the card has changed: a page is heavy to draw. */
  renderWidget: (item: Item) => ReactNode;
  stack: CardStack;
  editing: boolean;
  /** The last one that was in somebody's hand. */
  released: boolean;
  updating: boolean;
  arriving: boolean;
  /** Off the screen, though still in the tree. */
  gone: boolean;
};

/** A card of the list. Its wrappers are the same in both modes: in others its page would load afresh. */
export function ReorderCard<Item extends TitledCard>(props: Props<Item>) {
  const { item, index, held, renderWidget, stack, editing, released, updating, gone } = props;
  const { id, title } = item;
  const place = stack.useCardPlace(id);
  const still = useReducedMotionSetting();
  return (
    <GlidingView
      ms={still ? 0 : place.ms}
      onLayout={({ nativeEvent }) => stack.measured(id, nativeEvent.layout.height)}
      style={[
        styles.place,
        (held || released) && styles.above,
        readingPlace(index),
        { transform: [{ translateY: place.y }] },
      ]}
      {...(gone && inertProps)}
    >
      <GlidingView
        ms={still ? 0 : held ? LIFT_MS : SET_DOWN_MS}
        style={{ transform: [{ scale: held ? LIFTED : 1 }] }}
      >
        {editing && <GlidingView ms={LIFT_MS} style={[styles.shadow, { opacity: held ? 1 : 0 }]} />}
        <MovingView motion={gone ? GOING : props.arriving && !still ? COMING : null}>
          <View {...(editing && inertProps)}>{renderWidget(item)}</View>
        </MovingView>
        <Appearing shown={updating && !editing && !gone} inMs={240} outMs={200} style={styles.over}>
          <WidgetUpdatingOverlay title={title} />
        </Appearing>
        <Appearing shown={editing && !gone} inMs={80} outMs={100} style={styles.over}>
          {/* One by one: a bundle of them would be new each time, and draw the controls of every card. */}
          <CardControls
            item={item}
            index={index}
            count={props.count}
            texts={props.texts}
            actions={props.actions}
            ready={props.ready}
            held={held}
            removeDisabled={props.removeDisabled}
          />
        </Appearing>
      </GlidingView>
    </GlidingView>
  );
}

/** How a card comes that has just been added: from above, into the room that the others make. */
const COMING = {
  frames: [
    { at: 0, opacity: 0, y: -42 },
    { at: 1, opacity: 1, y: 0 },
  ],
  ms: 460,
  curve: 'out',
} satisfies Motion;

const GOING = {
  frames: [
    { at: 0, opacity: 1 },
    { at: 1, opacity: 0 },
  ],
  ms: 150,
} satisfies Motion;

const LIFTED = 1.1;
const LIFT_MS = 220;
const SET_DOWN_MS = 100;

const styles = StyleSheet.create({
  place: { paddingBottom: 12, zIndex: 1 },
  above: { zIndex: 20 },
  shadow: {
    ...absoluteFill,
    borderRadius: radii.card,
    boxShadow: '0 6px 24px rgba(16, 25, 56, 0.2)',
  },
  over: absoluteFill,
});
