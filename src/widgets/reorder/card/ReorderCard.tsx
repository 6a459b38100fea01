import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inertProps } from '@/platform/accessibility/inertProps';
import { readingIndex } from '@/platform/accessibility/readingOrder';
import { GlidingView } from '@/platform/motion/glidingView';
import { MovingView } from '@/platform/motion/movingView';
import type { Motion } from '@/platform/motion/movingView.types';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { absoluteFill, radii } from '@/ui/tokens/shape';
import { Appearing } from '../Appearing';
import type { CardStack } from '../cardStack';
import { CardControls, type CardControlsProps, type TitledCard } from './CardControls';
import { WidgetUpdatingOverlay } from './WidgetUpdatingOverlay';

type Props<Item> = CardControlsProps<Item> & {
  /** Called again only when it or the item changes: a web view is expensive to render. */
  renderWidget: (item: Item) => ReactNode;
  stack: CardStack;
  editing: boolean;
  /** The card that was dropped last. */
  released: boolean;
  updating: boolean;
  arriving: boolean;
  /** Hidden, but still mounted. */
  gone: boolean;
};

/** A card of the list. Its wrappers are the same in both modes, or its web view would remount. */
export function ReorderCard<Item extends TitledCard>(props: Props<Item>) {
  const { item, index, held, renderWidget, stack, editing, released, updating, gone } = props;
  const { id, title } = item;
  const place = stack.useCardPlace(id);
  const reducedMotion = useReducedMotionSetting();
  return (
    <GlidingView
      ms={reducedMotion ? 0 : place.ms}
      onLayout={({ nativeEvent }) => stack.measured(id, nativeEvent.layout.height)}
      style={[
        styles.place,
        (held || released) && styles.above,
        readingIndex(index),
        { transform: [{ translateY: place.y }] },
      ]}
      {...(gone && inertProps)}
    >
      <GlidingView
        ms={reducedMotion ? 0 : held ? LIFT_MS : SET_DOWN_MS}
        style={{ transform: [{ scale: held ? LIFTED : 1 }] }}
        // Moved as a bitmap: otherwise Android draws the card's web view anew for every frame.
        renderToHardwareTextureAndroid={editing && (held || released)}
      >
        {editing && <GlidingView ms={LIFT_MS} style={[styles.shadow, { opacity: held ? 1 : 0 }]} />}
        <MovingView motion={gone ? GOING : props.arriving && !reducedMotion ? ENTRANCE : null}>
          <View {...(editing && inertProps)}>{renderWidget(item)}</View>
        </MovingView>
        <Appearing shown={updating && !editing && !gone} inMs={240} outMs={200} style={styles.over}>
          <WidgetUpdatingOverlay title={title} />
        </Appearing>
        <Appearing shown={editing && !gone} inMs={80} outMs={100} style={styles.over}>
          {/* Separate props: an object would be new on each render and re-render every card's controls. */}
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

/** A new card's entrance: from above, into the gap that the others make. */
const ENTRANCE = {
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
