/*
 * Describes the view as adjustable and turns the screen reader's increment and decrement actions
 * into steps of 1 and -1; the value is spoken from `value`, without `position` or `total`.
 */
import type { AdjustableProps } from './adjustableProps.types';

export const adjustableProps: AdjustableProps = ({
  label,
  value,
  nextLabel,
  previousLabel,
  onStep,
}) => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityLabel: label,
  accessibilityValue: value === undefined ? undefined : { text: value },
  accessibilityActions: [
    { name: 'increment', label: nextLabel },
    { name: 'decrement', label: previousLabel },
  ],
  onAccessibilityAction({ nativeEvent: { actionName } }) {
    if (actionName === 'increment') onStep(1);
    if (actionName === 'decrement') onStep(-1);
  },
});
