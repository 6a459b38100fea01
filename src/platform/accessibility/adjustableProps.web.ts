/*
 * Presents the view as a slider from 1 to `total` and turns arrow keys into steps of 1 or -1.
 */
import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';
import type { AdjustableProps } from './adjustableProps.types';

const STEPS: Partial<Record<string, 1 | -1>> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
};

export const adjustableProps: AdjustableProps = ({ label, value, position, total, onStep }) =>
  ({
    role: 'slider',
    tabIndex: 0,
    'aria-label': label,
    'aria-valuemin': 1,
    'aria-valuemax': total,
    'aria-valuenow': position,
    'aria-valuetext': value,
    onKeyDown(event: KeyboardEvent) {
      const step = STEPS[event.key];
      if (!step) return;
      // Keeps the arrow keys from scrolling the page too; other keys have returned already and
      // keep their default.
      event.preventDefault();
      onStep(step);
    },
  }) as unknown as ViewProps;
