import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { announce } from '../../platform/announce';
import { GlidingView } from '../../platform/glidingView';
import { Grip } from '../../platform/grip';
import { absoluteFill, radii } from '../../ui/tokens/shape';
import { Appearing } from './Appearing';
import { MinusBadge } from './MinusBadge';
import { StepButtons } from './stepButtons';
import type { Step } from './stepButtons.types';

/** What a card is called, and what can be done with it, for those who don't see it. */
export type CardWords = {
  title: string;
  remove: string;
  up?: string;
  down?: string;
  drag?: string;
  /** Says a place of the card, counted from 0. */
  position: (index: number) => string;
};

export type CardControlsProps = {
  words: CardWords;
  index: number;
  count: number;
  /** Whether it can be picked up now, and whether somebody has done so. */
  ready: boolean;
  held: boolean;
  removeDisabled: boolean;
  onPickUp: () => void;
  onCarry: (way: number) => void;
  onLetGo: () => void;
  onStep: (step: Step) => void;
  onRemove: () => void;
};

/** What lies over a card while the list is edited. */
export function CardControls(props: CardControlsProps) {
  const { words, index, count, ready, held, removeDisabled, onStep, onRemove, ...drag } = props;
  const [touched, setTouched] = useState(false);
  const isFirst = index === 0;
  const isLast = index === count - 1;

  function step(way: Step) {
    if (way < 0 ? isFirst : isLast) return;
    onStep(way);
    announce(words.position(index + way));
  }

  const actions = [
    { name: 'decrement', label: !isFirst && words.up },
    { name: 'increment', label: !isLast && words.down },
  ].flatMap(({ name, label }) => (label ? { name, label } : []));

  return (
    <>
      <GlidingView ms={touched ? 40 : 100} style={[styles.shade, { opacity: touched ? 1 : 0 }]} />
      <Grip
        {...drag}
        enabled={ready}
        holdMs={130}
        onTouch={setTouched}
        aria-label={words.title}
        aria-valuetext={words.position(index)}
        accessibilityHint={words.drag}
        accessibilityActions={actions}
        onAccessibilityAction={({ nativeEvent }) =>
          step(nativeEvent.actionName === 'decrement' ? -1 : 1)
        }
        style={absoluteFill}
      />
      <StepButtons
        card={words.position(index)}
        labels={words}
        isFirst={isFirst}
        isLast={isLast}
        onStep={step}
      />
      {/* A lifted card is as wide as the screen, and half a badge would be left of it. */}
      <Appearing shown={!held} inMs={80} outMs={100} style={styles.badge}>
        <MinusBadge label={words.remove} disabled={removeDisabled} onPress={onRemove} />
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
