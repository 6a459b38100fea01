import type { NativeScrollEvent } from 'react-native';

/** How much content lies below a vertical scroll view's viewport. */
export function distanceToEnd({
  contentSize,
  layoutMeasurement,
  contentOffset,
}: NativeScrollEvent) {
  return contentSize.height - layoutMeasurement.height - contentOffset.y;
}
