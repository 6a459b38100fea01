/*
 * Lays a shade, a grip, the step buttons and the remove badge over a card. Dragging goes from the
 * grip straight to the card's callbacks. The step buttons and the grip's accessibility actions
 * meet in one step function, which refuses to go past either end and announces the new place. The
 * only state kept here is whether the grip is touched, which darkens the card.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { announce } from '@/platform/accessibility/announce';
import { Grip } from '@/platform/input/grip';
import { GlidingView } from '@/platform/motion/glidingView';
import { absoluteFill, radii } from '@/ui/tokens/shape';
import { Appearing } from '../Appearing';
import { MinusBadge } from './MinusBadge';
import { StepButtons } from './stepButtons';
import type { Step } from './stepButtons.types';

export type TitledCard = { id: string; title: string };

/** A card's accessibility labels. */
export type CardTexts<Item> = {
  removeLabel: (item: Item) => string;
  /**
   * Without this text, or the one for moving down, a screen reader is not offered that action.
   */
  moveUpLabel?: (item: Item) => string;
  moveDownLabel?: (item: Item) => string;
  /** The position is counted from 1. */
  positionLabel?: (item: Item, position: number, total: number) => string;
  dragHint?: string;
};

/** A card's callbacks. */
export type CardActions<Item> = {
  pickUp: (item: Item) => void;
  /**
   * Names no card, and neither does release: both continue what pickUp began.
   */
  dragTo: (distance: number) => void;
  release: () => void;
  step: (item: Item, step: Step) => void;
  remove: (item: Item) => void;
};

export type CardControlsProps<Item> = {
  item: Item;
  /**
   * Counted from 0, among the shown cards.
   */
  index: number;
  count: number;
  texts: CardTexts<Item>;
  actions: CardActions<Item>;
  /** Whether it can be picked up now, and whether it is being dragged. */
  ready: boolean;
  held: boolean;
  removeDisabled: boolean;
};

/** The controls over a card in edit mode. */
export function CardControls<Item extends TitledCard>(props: CardControlsProps<Item>) {
  const { item, index, count, texts, actions } = props;
  const [touched, setTouched] = useState(false);
  const isFirst = index === 0;
  const isLast = index === count - 1;
  const up = texts.moveUpLabel?.(item);
  const down = texts.moveDownLabel?.(item);
  // Turns a place counted from 0 into the spoken one: place 1 of 3 is passed on as 2 and 3.
  // Without a positionLabel the title is said instead.
  const position = (place: number) => texts.positionLabel?.(item, place + 1, count) ?? item.title;

  function step(distance: Step) {
    // Guards both ends even though the matching action is not offered there, as an action event
    // can still arrive. At an end only the step outwards is refused.
    if (distance < 0 ? isFirst : isLast) return;
    actions.step(item, distance);
    // The index is still the one from before the step, so the distance is added: from index 0 a
    // step of 1 announces place 1, spoken as 2.
    announce(position(index + distance));
  }

  // An end or a missing text leaves no label, and the entry is dropped. The first of three cards
  // offers only increment, and a single card offers nothing.
  const offered = [
    { name: 'decrement', label: !isFirst && up },
    { name: 'increment', label: !isLast && down },
  ].flatMap(({ name, label }) => (label ? { name, label } : []));

  return (
    <>
      <GlidingView ms={touched ? 40 : 100} style={[styles.shade, { opacity: touched ? 1 : 0 }]} />
      <Grip
        enabled={props.ready}
        holdMs={130}
        onTouch={setTouched}
        onPickUp={() => actions.pickUp(item)}
        onDrag={actions.dragTo}
        onRelease={actions.release}
        aria-label={item.title}
        aria-valuetext={position(index)}
        accessibilityHint={texts.dragHint}
        accessibilityActions={offered}
        onAccessibilityAction={({ nativeEvent }) =>
          step(nativeEvent.actionName === 'decrement' ? -1 : 1)
        }
        style={absoluteFill}
      />
      <StepButtons
        card={position(index)}
        labels={{ up, down }}
        isFirst={isFirst}
        isLast={isLast}
        onStep={step}
      />
      {/* A lifted card is as wide as the screen, and half a badge would be left of it. */}
      <Appearing shown={!props.held} inMs={80} outMs={100} style={styles.badge}>
        <MinusBadge
          label={texts.removeLabel(item)}
          disabled={props.removeDisabled}
          onPress={() => actions.remove(item)}
        />
      </Appearing>
    </>
  );
}

const styles = StyleSheet.create({
  shade: {
    ...absoluteFill,
    borderRadius: radii.card,
    backgroundColor: 'rgba(15, 20, 35, 0.19)',
    pointerEvents: 'none',
  },
  // Its middle lies 5 px inside the card's corner.
  badge: { position: 'absolute', top: -7, left: -7 },
});
