/*
 * Registers a card as open while it is mounted and passes its position on as progress. It draws
 * nothing.
 */
import { useEffect, useId } from 'react';
import { clamp, useAnimatedReaction, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { cardProgress, setCardOpen } from './cardStack';

type Props = { name?: string; position: SharedValue<number> };

/** Scales the app down as the enclosing card opens. */
export function CardInStack({ name, position }: Props) {
  const card = useId();
  useEffect(() => {
    setCardOpen(card, true, name);
    return () => setCardOpen(card, false);
  }, [card, name]);
  // Position -1 gives progress 0, -0.25 gives 0.75 and 0 gives 1; positions beyond that range are
  // clamped.
  useAnimatedReaction(
    () => clamp(position.get() + 1, 0, 1),
    (progress) => scheduleOnRN(cardProgress.set, progress),
  );
  return null;
}
