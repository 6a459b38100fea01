/*
 * Defines the two widget sizes and picks their measurements by screen width.
 */
import { Dimensions } from 'react-native';

export const FAMILIES = ['medium', 'large'] as const;

export type Family = (typeof FAMILIES)[number];

type Size = { width: number; height: number };

/** The sizes of the home screen's widgets, which depend on the phone. */
export function widgetFamiliesForScreenWidth(screenWidth: number): Record<Family, Size> {
  // Limits are inclusive: 375 gives widgets 329 wide, 376 gives 338.
  if (screenWidth <= 375) return sizes(329, 155, 345);
  if (screenWidth <= 393) return sizes(338, 158, 354);
  return screenWidth <= 414 ? sizes(360, 169, 379) : sizes(364, 170, 382);
}

/**
 * Measured once, when the module loads; a later change of the screen's width isn't followed.
 */
export const WIDGET_FAMILIES = widgetFamiliesForScreenWidth(Dimensions.get('screen').width);

function sizes(width: number, medium: number, large: number) {
  return { medium: { width, height: medium }, large: { width, height: large } };
}
