import type { MouseEvent } from 'react';
import type { ViewProps } from 'react-native';
import type { ActivationProps } from './activationProps.types';

export const activationProps: ActivationProps = (onActivate) =>
  ({
    // A click that no pointer made has a click count of 0.
    onClick: (event: MouseEvent) => event.detail === 0 && onActivate(),
    // A long press would open the browser's menu and cancel the gesture.
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
  }) as unknown as ViewProps;
