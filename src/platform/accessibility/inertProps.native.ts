/*
 * Blocks touches, and hides the children from VoiceOver and TalkBack with one prop each.
 */
import type { InertProps } from './inertProps.types';

export const inertProps: InertProps = {
  pointerEvents: 'none',
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
};
