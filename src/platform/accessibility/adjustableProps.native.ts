import type { AdjustableProps } from './adjustableProps.types';

export const adjustableProps: AdjustableProps = ({ label, nextLabel, previousLabel, onStep }) => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityLabel: label,
  accessibilityActions: [
    { name: 'increment', label: nextLabel },
    { name: 'decrement', label: previousLabel },
  ],
  onAccessibilityAction({ nativeEvent: { actionName } }) {
    if (actionName === 'increment') onStep(1);
    if (actionName === 'decrement') onStep(-1);
  },
});
