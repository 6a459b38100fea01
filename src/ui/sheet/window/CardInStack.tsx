import { useEffect, useId } from 'react';
import { clamp, useAnimatedReaction, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { cardProgress, setCardOpen } from '../cardStack';

type Props = { name?: string; position: SharedValue<number> };

/** Lets the app root draw the app smaller as the card around comes up. */
export function CardInStack({ name, position }: Props) {
  const card = useId();
  useEffect(() => {
    setCardOpen(card, true, name);
    return () => setCardOpen(card, false);
  }, [card, name]);
  useAnimatedReaction(
    () => clamp(position.get() + 1, 0, 1),
    (progress) => scheduleOnRN(cardProgress.set, progress),
  );
  return null;
}
