const SWIPE_DX = 40;
const SWIPE_VELOCITY = 800;

/** 1 for the next month, -1 for the previous, 0 for a cancelled swipe. */
export function swipedMonths(travel: number, velocity: number): 1 | -1 | 0 {
  'worklet';
  if (travel < -SWIPE_DX || velocity < -SWIPE_VELOCITY) return 1;
  return travel > SWIPE_DX || velocity > SWIPE_VELOCITY ? -1 : 0;
}
