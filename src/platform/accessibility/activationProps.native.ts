/*
 * Makes the view one accessible element whose only action calls `onActivate`.
 */
import type { ActivationProps } from './activationProps.types';

export const activationProps: ActivationProps = (onActivate) => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: onActivate,
});
